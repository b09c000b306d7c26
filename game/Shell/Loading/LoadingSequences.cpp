#include "game/Shell/Loading/LoadingSequences.h"

#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Compensation/Events/CompensationEvent.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/DailyScore/Events/DailyScoreEvents.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Scalings/Events/ScalingEvents.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Events/VersioningEvents.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/Startup/StartFailure.h"

namespace vantor::shell {

LoadingSequenceGameInit::LoadingSequenceGameInit()
    : LoadingSequence({
          {DeepLinkEvents::AttachDeepLinkListener, DeepLinkEvents::DeepLinkListenerAttached, "Evaluating app link URL..."},
          {DeviceSupportEvents::CheckDevice, DeviceSupportEvents::DeviceChecked, "Checking device support..."},
          {VersioningAction::VerifyClientVersion, VersioningEvent::ClientVersionVerified, "Verifying client version..."},
          {backend::auth::AuthAction::Authenticate, backend::auth::AuthEvent::Authenticated, "Authenticating..."},
          {LoadingEvent::LoadPlayerRegistry, LoadingEvent::PlayerRegistryLoaded, "Loading player registry..."},
          {tutorial::TutorialSystemEvent::LoadTutorialStatus, tutorial::TutorialSystemEvent::TutorialStatusLoaded,
           "Loading tutorial status..."},
          {tutorial::OneTimeHintEvents::LoadOneTimeHintStatus, tutorial::OneTimeHintEvents::OneTimeHintStatusLoaded,
           "Loading tutorial status..."},
          {tutorial::FixedRTESystemEvent::LoadFixedRTEStatus, tutorial::FixedRTESystemEvent::FixedRTEStatusLoaded,
           "Loading fixed rte status"},
      }) {}

void LoadingSequenceGameInit::Finish() {
  LoadingSystem::IsGameLoaded = true;
  EventManager->QueueEvent(LoadingEvent::GameLoaded);
}

LoadingSequenceRescueBase::LoadingSequenceRescueBase()
    : LoadingSequence({
          {hqlevel::HqLevelEvent::InitHqLevel, hqlevel::HqLevelEvent::HqLevelInitialized, "Loading hq level values ..."},
          {BackendSettingsAction::InitBackendSettingsLevel, BackendSettingsAction::BackendSettingsInitialized,
           "Loading settings from BO values ..."},
          {decoboost::DecoBoostEvent::Init, decoboost::DecoBoostEvent::Initialized, "Loading Deco Boost values ..."},
          {scalings::ScalingSystemAction::Init, scalings::ScalingSystemAction::Initialized, "Loading scaling values ..."},
          {constructions::ConstructionAction::StartSceneLoading, constructions::ConstructionEvent::SceneLoadedFromRoot,
           "Loading game scene..."},
          {constructions::ConstructionAction::InitMap, constructions::ConstructionEvent::MapInitialized, "Fetching map dimensions..."},
          {constructions::ConstructionAction::InitConstructionTypes, constructions::ConstructionEvent::ConstructionTypesInitialized,
           "Loading construction types..."},
          {constructionareas::ConstructionAreaAction::Init, constructionareas::ConstructionAreaEvent::Initialized,
           "Getting construction areas..."},
          {research::ResearchAction::Init, research::ResearchEvent::Initialized, "Loading research data..."},
          {player::PlayerAction::Init, player::PlayerEvent::Initialized, "Loading player data..."},
          {constructions::ConstructionAction::InitConstructions, constructions::ConstructionEvent::ConstructionsInitialized,
           "Loading constructions..."},
          {currency::CurrencyAction::InitBalance, currency::CurrencyEvent::BalanceInitialized, "Getting current balance..."},
          {automissions::AutoMissionAction::Init, automissions::AutoMissionEvent::Initialized, "Fetching auto missions..."},
          {shop::ShopAction::Init, shop::ShopEvent::Initialized, "Loading shop items..."},
          {inventory::InventoryAction::Init, inventory::InventoryEvent::ItemsInitialized, "Loading inventory..."},
          {trigger::TriggerOperationAction::Init, trigger::TriggerOperationEvent::Initialized, "Loading RTE triggers..."},
          {operations::RealTimeOperationAction::Init, operations::RealTimeOperationEvent::Initialized, "Loading real-time operations..."},
          {operations::OfflineTimerEvent::Init, operations::OfflineTimerEvent::Initialized, "Loading event timer cooldown..."},
          {achievements::AchievementAction::Init, achievements::AchievementEvent::Initialized, "Loading achievements..."},
          {help::HelpAction::InitHelp, help::HelpEvent::HelpInitialized, "Loading help content..."},
          {supplycrate::SupplyCrateEvent::Init, supplycrate::SupplyCrateEvent::Initialized, "Initializing supply crates..."},
          {friends::FriendsAction::Init, friends::FriendsEvent::Initialized, "Loading friends..."},
          {leaderboards::PlayerLadderEvent::Init, leaderboards::PlayerLadderEvent::Initialized, "Loading leaderboards..."},
          {leaderboards::PlayerLeagueEvent::Init, leaderboards::PlayerLeagueEvent::Initialized, "Loading player leagues..."},
          {syndicate::SyndicateAction::InitSyndicates, syndicate::SyndicateEvent::SyndicatesInitialized, "Loading syndicate..."},
          {leaderboards::SyndicateLeagueResetEvent::Init, leaderboards::SyndicateLeagueResetEvent::Initialized,
           "Loading syndicate league reset system..."},
          {leaderboards::SyndicateLeagueEvent::Init, leaderboards::SyndicateLeagueEvent::Initialized, "Loading syndicate leagues..."},
          {advertising::AdvertisingEvent::Init, advertising::AdvertisingEvent::Initialized, "Loading advertising settings..."},
          {compensation::CompensationEvent::Init, compensation::CompensationEvent::Initialized, "Loading compensation message..."},
          {dailyscore::DailyScoreEvent::DailyScoreAppStartCheck, dailyscore::DailyScoreEvent::DailyScoreAppStartChecked,
           "Checking daily score..."},
      }) {}

void LoadingSequenceRescueBase::Init(const Ptr<core::EventManager>& eventManager) {
  RemoveSkippedSteps();
  LoadingSequence::Init(eventManager);
}

void LoadingSequenceRescueBase::Finish() {
  LoadingSystem::IsHQLoaded = true;
  StartFailure::Reason.clear();
  StartFailure::IsServersFault = false;
  Console::Print("The HQ is loaded.");
  EventManager->QueueEvent(LoadingEvent::HQLoaded);
}

LoadingSequenceTutorial::LoadingSequenceTutorial()
    : LoadingSequence({
          {tutorial::TutorialSystemEvent::TutorialInit, LoadingEvent::TutorialLoadingFinish, ""},
          {tutorial::TutorialSystemEvent::RequestTutorialEvent, tutorial::TutorialSystemEvent::TutorialEventLoaded, ""},
      }) {}

void LoadingSequenceTutorial::Finish() {
  EventManager->QueueEvent(LoadingEvent::TutorialLoaded);
  EventManager->QueueEvent(tutorial::TutorialSystemEvent::StartTutorialScene);
}

LoadingSequenceRealTimeEvent::LoadingSequenceRealTimeEvent()
    : LoadingSequence({
          {operations::RealTimeOperationEvent::LoadInitPhaseZero, operations::RealTimeOperationEvent::OperationInitialized,
           "Loading Phase 0..."},
          {operations::RealTimeOperationEvent::LoadInitPhaseOne, operations::RealTimeOperationEvent::SceneLoaded, "Loading Phase 1..."},
          {operations::RealTimeOperationEvent::LoadInitPhaseTwo, operations::RealTimeOperationEvent::HideUnusedEventTarget,
           "Loading Phase 2..."},
          {operations::RealTimeOperationEvent::LoadInitPhaseThree, operations::RealTimeOperationEvent::InitPath, "Loading Phase 3..."},
          {operations::RealTimeOperationEvent::LoadInitPhaseFour, operations::RealTimeOperationEvent::ObjectivesLoaded,
           "Loading Phase 4..."},
          {operations::RealTimeOperationEvent::LoadRTETriggerScript, operations::RealTimeOperationEvent::RTETriggerScriptLoaded,
           "Loading RTE trigger..."},
          {operations::RealTimeOperationEvent::LoadInitPhaseFive, operations::RealTimeOperationEvent::InitCamera, "Loading Phase 5..."},
          {operations::RealTimeOperationEvent::LoadRealTimeUI, operations::RealTimeOperationEvent::UIInitialized, "Loading RTE UI..."},
          {LoadingEvent::WaitSomeFrames, LoadingEvent::WaitedSomeFrames, "Wait..."},
      }) {}

void LoadingSequenceRealTimeEvent::Finish() {
  LoadingSystem::IsRTELoaded = true;
  EventManager->QueueEvent(LoadingEvent::RTELoaded);
}

LoadingSequenceBackToHQ::LoadingSequenceBackToHQ()
    : LoadingSequence({
          {constructions::ConstructionAction::StartSceneLoadingFromEvent, constructions::ConstructionEvent::SceneLoaded, "Load HQ..."},
      }) {}

// The HQ can do without the operation's points until the server has counted them.
void LoadingSequenceBackToHQ::Finish() {
  EventManager->QueueEvent(leaderboards::PlayerLeagueEvent::Init);
  EventManager->QueueEvent(leaderboards::SyndicateLeagueEvent::Init);
  EventManager->FireDelayed(1, LoadingEvent::BackToHQLoaded);
  EventManager->QueueEvent(tutorial::TutorialEvent::HQWasLoaded);
  EventManager->QueueEvent(LoadingEvent::SystemsInitialized);
}

}  // namespace vantor::shell
