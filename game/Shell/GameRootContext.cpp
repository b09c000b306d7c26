#include "game/Shell/GameRootContext.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Input/BlockContext.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/OperationBriefing.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::shell {

using operations::RealTimeOperationEvent;

FIELDS_OF(GameRootContext, BASE(HudContext), Map, Streets, SupplyCrate, Currency, EducationCenter, DailyScore, InfoScreen, RescueBase,
          RealTime, Help)

// The children receive events and updates in this order.
GameRootContext::GameRootContext() {
  SubContexts = {UI, Player};
  Map = AddSubContext<constructions::MapContext>();
  Streets = AddSubContext<streetbuilder::StreetsContext>();
  SupplyCrate = AddSubContext<supplycrate::SupplyCrateContext>();
  Currency = AddSubContext<currency::CurrencyContext>();
  SubContexts.insert(SubContexts.end(), {Hint, Block, Supervisors, HintArrow});
  EducationCenter = AddSubContext<educationcenter::EducationCenterContext>();
  DailyScore = AddSubContext<dailyscore::DailyScoreContext>();
  InfoScreen = AddSubContext<infoscreen::InfoScreenContext>();
  RescueBase = AddSubContext<rescuebase::RescueBaseContext>(this, Map);
  RealTime = AddSubContext<realtimeoperations::RealTimeContext>(this);
  Help = AddSubContext<help::HelpContext>(Map);
  Map->Player = Player;
}

GameRootContext::~GameRootContext() = default;

void GameRootContext::SetEventListeners() {
  Listen(operations::RealTimeServerEvent::Initialized, &GameRootContext::OnServerEventDataLoaded);
  Listen(RealTimeOperationEvent::OperationSelected, &GameRootContext::OnOperationSelected);
  Listen(RealTimeOperationEvent::OperationPreStart, &GameRootContext::OnOperationPreStart);
  Listen(RealTimeOperationEvent::OperationStarted, &GameRootContext::OnOperationStarted);
  Listen(RealTimeOperationEvent::OperationFinished, &GameRootContext::OnOperationFinished);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &GameRootContext::OnPlayerBalanceUpdated);
  Listen(HardwareButtonEvents::Back, &GameRootContext::OnHardwareButtonBack);
}

static SceneManager& Scenes() {
  if (!SceneManager::Instance) throw InvalidOperationError("Scene changing only available if started from root scene.");
  return *SceneManager::Instance;
}
static LoadingScreenManager& Screen() { return *Scenes().LoadingScreenManager; }

void GameRootContext::OnServerEventDataLoaded(const Ptr<operations::RealTimeServerEventData>& data) { ServerEventData = data; }

void GameRootContext::OnOperationSelected(int operationEntityId) {
  const auto briefing = MakeOperationBriefing(*this, operationEntityId);
  briefing->ShowButtonPanel = true;
  briefing->ShowFalseAlarmButton = TutorialState::Allows(Gate::FalseAlarm);
  briefing->ShowBackButton = TutorialState::Allows(Gate::BriefingExit);
  Screen().LoadingScreen->LoadingTouchHandlerActive = false;
  Screen().SetupForSelectingRealTimeEvent(*briefing);
  Screen().ShowLoadingScreen();
}

void GameRootContext::OnOperationPreStart(int operationEntityId) {
  Screen().SetupForStartingRealTimeEvent(*MakeOperationBriefing(*this, operationEntityId));
}

void GameRootContext::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data) {
  OnOperationPreStart(data->OperationEntityId);
  Screen().LoadingScreen->LoadingTouchHandlerActive = true;
  Scenes().ChangeScene(SceneManager::RealTimeSceneId, HideLoadingScreen::Manually);
}

// Keeps the briefing's balance current, for example after a false alarm was paid.
void GameRootContext::OnPlayerBalanceUpdated(int playerEntityId) {
  if (!Screen().LoadingScreen) return;
  const auto balance = EntityManager->GetComponent<currency::CurrencyComponent>(playerEntityId);
  if (!balance) return Logger(this).LogError("No currency component found in entity {0}", playerEntityId);
  auto& briefing = *Screen().LoadingScreen->StartEvent;
  briefing.Credits = balance->Credits;
  briefing.EMeralds = balance->EMeralds;
  briefing.TYP = balance->TYP;
  briefing.REP = balance->REP;
}

void GameRootContext::OnOperationFinished() { Scenes().ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually); }

void GameRootContext::OnHardwareButtonBack() { World::Quit(); }

}  // namespace vantor::shell
