#include "game/Shell/Loading/LoadingSequences.h"

#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Version/Events/VersioningEvents.h"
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
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/Startup/StartFailure.h"

namespace vantor::shell {

using namespace achievements;
using namespace advertising;
using namespace automissions;
using namespace backend::auth;
using namespace backend::version;
using namespace compensation;
using namespace constructionareas;
using namespace constructions;
using namespace currency;
using namespace dailyscore;
using namespace decoboost;
using namespace friends;
using namespace help;
using namespace hqlevel;
using namespace inventory;
using namespace leaderboards;
using namespace operations;
using namespace player;
using namespace research;
using namespace scalings;
using namespace shop;
using namespace supplycrate;
using namespace syndicate;
using namespace trigger;
using namespace tutorial;

LoadingSequenceGameInit::LoadingSequenceGameInit()
    : LoadingSequence({
          {DeepLinkEvents::AttachDeepLinkListener, DeepLinkEvents::DeepLinkListenerAttached, "Evaluating app link URL..."},
          {DeviceSupportEvents::CheckDevice, DeviceSupportEvents::DeviceChecked, "Checking device support..."},
          {VersioningAction::VerifyClientVersion, VersioningEvent::ClientVersionVerified, "Verifying client version..."},
          {AuthAction::Authenticate, AuthEvent::Authenticated, "Authenticating..."},
          {LoadingEvent::LoadPlayerRegistry, LoadingEvent::PlayerRegistryLoaded, "Loading player registry..."},
          {TutorialSystemEvent::LoadTutorialStatus, TutorialSystemEvent::TutorialStatusLoaded, "Loading tutorial status..."},
          {OneTimeHintEvents::LoadOneTimeHintStatus, OneTimeHintEvents::OneTimeHintStatusLoaded, "Loading tutorial status..."},
          {FixedRTESystemEvent::LoadFixedRTEStatus, FixedRTESystemEvent::FixedRTEStatusLoaded, "Loading fixed rte status"},
      }) {}

void LoadingSequenceGameInit::Finish() {
  LoadingSystem::IsGameLoaded = true;
  EventManager->QueueEvent(LoadingEvent::GameLoaded);
}

LoadingSequenceRescueBase::LoadingSequenceRescueBase()
    : LoadingSequence({
          {HqLevelEvent::InitHqLevel, HqLevelEvent::HqLevelInitialized, "Loading hq level values ..."},
          {BackendSettingsAction::InitBackendSettingsLevel, BackendSettingsAction::BackendSettingsInitialized,
           "Loading settings from BO values ..."},
          {DecoBoostEvent::Init, DecoBoostEvent::Initialized, "Loading Deco Boost values ..."},
          {ScalingSystemAction::Init, ScalingSystemAction::Initialized, "Loading scaling values ..."},
          {ConstructionAction::StartSceneLoading, ConstructionEvent::SceneLoadedFromRoot, "Loading game scene..."},
          {ConstructionAction::InitMap, ConstructionEvent::MapInitialized, "Fetching map dimensions..."},
          {ConstructionAction::InitConstructionTypes, ConstructionEvent::ConstructionTypesInitialized, "Loading construction types..."},
          {ConstructionAreaAction::Init, ConstructionAreaEvent::Initialized, "Getting construction areas..."},
          {ResearchAction::Init, ResearchEvent::Initialized, "Loading research data..."},
          {PlayerAction::Init, PlayerEvent::Initialized, "Loading player data..."},
          {ConstructionAction::InitConstructions, ConstructionEvent::ConstructionsInitialized, "Loading constructions..."},
          {CurrencyAction::InitBalance, CurrencyEvent::BalanceInitialized, "Getting current balance..."},
          {AutoMissionAction::Init, AutoMissionEvent::Initialized, "Fetching auto missions..."},
          {ShopAction::Init, ShopEvent::Initialized, "Loading shop items..."},
          {InventoryAction::Init, InventoryEvent::ItemsInitialized, "Loading inventory..."},
          {TriggerOperationAction::Init, TriggerOperationEvent::Initialized, "Loading RTE triggers..."},
          {RealTimeOperationAction::Init, RealTimeOperationEvent::Initialized, "Loading real-time operations..."},
          {OfflineTimerEvent::Init, OfflineTimerEvent::Initialized, "Loading event timer cooldown..."},
          {AchievementAction::Init, AchievementEvent::Initialized, "Loading achievements..."},
          {HelpAction::InitHelp, HelpEvent::HelpInitialized, "Loading help content..."},
          {SupplyCrateEvent::Init, SupplyCrateEvent::Initialized, "Initializing supply crates..."},
          {FriendsAction::Init, FriendsEvent::Initialized, "Loading friends..."},
          {PlayerLadderEvent::Init, PlayerLadderEvent::Initialized, "Loading leaderboards..."},
          {PlayerLeagueEvent::Init, PlayerLeagueEvent::Initialized, "Loading player leagues..."},
          {SyndicateAction::InitSyndicates, SyndicateEvent::SyndicatesInitialized, "Loading syndicate..."},
          {SyndicateLeagueResetEvent::Init, SyndicateLeagueResetEvent::Initialized, "Loading syndicate league reset system..."},
          {SyndicateLeagueEvent::Init, SyndicateLeagueEvent::Initialized, "Loading syndicate leagues..."},
          {AdvertisingEvent::Init, AdvertisingEvent::Initialized, "Loading advertising settings..."},
          {CompensationEvent::Init, CompensationEvent::Initialized, "Loading compensation message..."},
          {DailyScoreEvent::DailyScoreAppStartCheck, DailyScoreEvent::DailyScoreAppStartChecked, "Checking daily score..."},
      }) {}

void LoadingSequenceRescueBase::Init(const Ptr<core::EventManager>& eventManager) {
  RemoveSkippedSteps();
  LoadingSequence::Init(eventManager);
}

void LoadingSequenceRescueBase::Finish() {
  LoadingSystem::IsHQLoaded = true;
  StartFailure::Reason.clear();
  Console::Print("The HQ is loaded.");
  EventManager->QueueEvent(LoadingEvent::HQLoaded);
}

LoadingSequenceTutorial::LoadingSequenceTutorial()
    : LoadingSequence({
          {TutorialSystemEvent::TutorialInit, LoadingEvent::TutorialLoadingFinish, ""},
          {TutorialSystemEvent::RequestTutorialEvent, TutorialSystemEvent::TutorialEventLoaded, ""},
      }) {}

void LoadingSequenceTutorial::Finish() {
  EventManager->QueueEvent(LoadingEvent::TutorialLoaded);
  EventManager->QueueEvent(TutorialSystemEvent::StartTutorialScene);
}

LoadingSequenceRealTimeEvent::LoadingSequenceRealTimeEvent()
    : LoadingSequence({
          {RealTimeOperationEvent::LoadInitPhaseZero, RealTimeOperationEvent::OperationInitialized, "Loading Phase 0..."},
          {RealTimeOperationEvent::LoadInitPhaseOne, RealTimeOperationEvent::SceneLoaded, "Loading Phase 1..."},
          {RealTimeOperationEvent::LoadInitPhaseTwo, RealTimeOperationEvent::HideUnusedEventTarget, "Loading Phase 2..."},
          {RealTimeOperationEvent::LoadInitPhaseThree, RealTimeOperationEvent::InitPath, "Loading Phase 3..."},
          {RealTimeOperationEvent::LoadInitPhaseFour, RealTimeOperationEvent::ObjectivesLoaded, "Loading Phase 4..."},
          {RealTimeOperationEvent::LoadRTETriggerScript, RealTimeOperationEvent::RTETriggerScriptLoaded, "Loading RTE trigger..."},
          {RealTimeOperationEvent::LoadInitPhaseFive, RealTimeOperationEvent::InitCamera, "Loading Phase 5..."},
          {RealTimeOperationEvent::LoadRealTimeUI, RealTimeOperationEvent::UIInitialized, "Loading RTE UI..."},
          {LoadingEvent::WaitSomeFrames, LoadingEvent::WaitedSomeFrames, "Wait..."},
      }) {}

void LoadingSequenceRealTimeEvent::Finish() {
  LoadingSystem::IsRTELoaded = true;
  EventManager->QueueEvent(LoadingEvent::RTELoaded);
}

LoadingSequenceBackToHQ::LoadingSequenceBackToHQ()
    : LoadingSequence({
          {ConstructionAction::StartSceneLoadingFromEvent, ConstructionEvent::SceneLoaded, "Load HQ..."},
          {PlayerLeagueEvent::Init, PlayerLeagueEvent::Initialized, "Initialize Player League..."},
          {SyndicateLeagueEvent::Init, SyndicateLeagueEvent::Initialized, "Initialize Syndicate League..."},
      }) {}

void LoadingSequenceBackToHQ::Finish() {
  EventManager->FireDelayed(1, LoadingEvent::BackToHQLoaded);
  EventManager->QueueEvent(TutorialEvent::HQWasLoaded);
  EventManager->QueueEvent(LoadingEvent::SystemsInitialized);
}

}  // namespace vantor::shell
