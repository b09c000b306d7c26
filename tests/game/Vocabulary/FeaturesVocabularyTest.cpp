#include "game/Backend/Auth/PlatformSignatures.h"
#include "game/Backend/Version/Events/VersioningEvents.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Constructions/Components/RoutingComponents.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Friends/Data/FriendItem.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Help/Components/HelpComponents.h"
#include "game/Features/Help/Contexts/HelpTopicContexts.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/InfoScreen/Data/ScreenType.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Data/InventoryItemCategory.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Leaderboards/Data/LeaderboardModes.h"
#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Notifications/Data/INotificationProvider.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Data/LockReason.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/SupplyCrate/Data/SupplyCrateData.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Syndicate/Data/SyndicateUnitItem.h"
#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateQueries.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Tutorial/Events/TutorialStepEvent.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor {

TEST(FeaturesVocabularyTest, ComponentsAreFilledFromTables) {
  const auto levels = New<List<int>>(std::initializer_list<int>{11, 12});
  const AttributeTable table{{"LevelsComponent.Levels", levels}, {"LevelsComponent.Level", 1}, {"UpgradeLevelComponent.AttributeSortIndex", 4}};

  achievements::LevelsComponent achievement;
  InitFromAttributeTable(achievement, table);
  EXPECT_EQ(achievement.GetLevelEntityId(), 12);

  research::UpgradeLevelComponent upgrade;
  InitFromAttributeTable(upgrade, table);
  EXPECT_EQ(upgrade.SortIndex, 4);
}

TEST(FeaturesVocabularyTest, EveryHintOfTheTutorialHasAText) {
  for (auto id : ValuesOf<tutorial::HintId>()) EXPECT_FALSE(tutorial::GetHint(id).HintText.empty()) << ToName(id);
  EXPECT_FALSE(tutorial::FindHint(tutorial::OneTimeHintId::OneTimeHint_RescueHelicopter));
}

}  // namespace vantor
