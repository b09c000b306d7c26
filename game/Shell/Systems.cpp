#include "game/Shell/Systems.h"

namespace vantor::shell {

// The start order, which is also the order of updates, listeners and shutdown.
static const char* const startOrder[] = {
    "MusicSystem",
    "SoundEffectSystem",
    "GameCenterLoginSystem",
    "GooglePlayLoginSystem",
    "LoginSystem",
    "RegistrationSystem",
    "SocialInterfaceSystem",
    "ServerTimeSystem",
    "FullScreenUiCameraSystem",
    "ResetHqCameraPositionSystem",
    "CheatSystem",
    "AchievementSystem",
    "AdvertisingSystem",
    "AnalyticsSystem",
    "AutoMissionSystem",
    "BackendSettingsSystem",
    "BenchmarkSystem",
    "BuildSystem",
    "CompensationSystem",
    "ConditionSystem",
    "ConstructionAreaSystem",
    "ConstructionSystem",
    "GridSystem",
    "RoutingSystem",
    "StatueUpdateSystem",
    "CurrencySystem",
    "DailyScoreSystem",
    "DecoBoostSystem",
    "DeepLinkSystem",
    "DemolitionSystem",
    "DeviceSupportSystem",
    "EducationCenterSystem",
    "FriendsSystem",
    "InvitedFriendsSystem",
    "HqLevelSystem",
    "HarborSystem",
    "HedgeBuilderSystem",
    "HelpSystem",
    "HourglassSystem",
    "InfoScreenSystem",
    "InventorySystem",
    "LeaderboardTimerSystem",
    "PlayerLadderSystem",
    "PlayerLeagueResetSystem",
    "PlayerLeagueSystem",
    "SyndicateLadderSystem",
    "SyndicateLeagueResetSystem",
    "SyndicateLeagueSystem",
    "LevelUpInfoSystem",
    "LockSystem",
    "NotificationSystem",
    "HighlightNewAreaSystem",
    "OfflineEventTimerSystem",
    "OperationReplaySystem",
    "RealTimeEventMusicSystem",
    "RealTimeEventPoolSystem",
    "RealTimeEventStartStopSystem",
    "RealTimeOperationSystem",
    "RealTimeServerSystem",
    "RunningOperationSystem",
    "PerformanceSystem",
    "PlayerStatusSystem",
    "PositioningSystem",
    "ResearchSystem",
    "ScalingSystem",
    "SelectionSystem",
    "ShopSystem",
    "StreetBuilderSystem",
    "StreetDestroySystem",
    "SupplyCrateSystem",
    "SyndicateSystem",
    "SyndicatesSearchSystem",
    "SyndycateInvitedPlayersSystem",
    "SyndicateLogSystem",
    "SyndicateUnitsSystem",
    "TriggerOperationSystem",
    "FixedRTESystem",
    "OneTimeHintSystem",
    "TutorialSystem",
    "UnitSystem",
    "UnlockedFeaturesSystem",
    "UpgradeSystem",
    "VisitPlayerSystem",
    "WaitingForServerSystem",
    "LoadingSelectEventSystem",
    "LoadingSystem",
    "VersionCheckSystem",
};

static auto& Factories() {
  static std::map<std::string, Ptr<core::GameSystem> (*)()> factories;
  return factories;
}

void Systems::Register(const std::string& name, Factory factory) {
  if (std::ranges::find(startOrder, name) == std::end(startOrder)) throw ArgumentError(name + " has no place in the start order.", "name");
  Factories()[name] = factory;
}

std::vector<Ptr<core::GameSystem>> Systems::CreateAll() {
  std::vector<Ptr<core::GameSystem>> systems;
  for (const auto* name : startOrder) {
    const auto found = Factories().find(name);
    if (found == Factories().end()) throw KeyNotFoundError(std::string("No feature has registered ") + name + ".");
    systems.push_back(found->second());
  }
  return systems;
}

}  // namespace vantor::shell
