/*
 * Provides the state and commands of a menu of cheats. Update refreshes the tutorial flag and the
 * captions of the outcomes, whose times come from the running operation. Commands that raise an
 * event pass it to Send, which queues it and then closes the menu. Finishing an operation requires
 * one that is running, while visits require that there is none. The operation is looked up anew
 * for each use and not kept between calls.
 */
#include "game/Diagnostics/CheatMenuContext.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Core/StartOptions.h"
#include "game/Diagnostics/ChooseBackendContext.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Features/Leaderboards/Utils/LeagueForecast.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeEventStartStopSystem.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::diagnostics {

using operations::MissionOutcome;

// In seconds. Stands in for every outcome while no operation is running.
static constexpr int timeWithoutMedal = 5;

// Null if the entity id is not above 0, or if the entity has no operation data.
static Ptr<operations::OperationData> FindRunningOperation() {
  const auto game = shell::GameBehaviour::Instance->GetGame();
  const int entityId = game->SystemManager.GetSystem<operations::RealTimeEventStartStopSystem>()->GetRunningEventEntityId();
  const auto operation = entityId > 0 ? game->EntityManager->GetComponent<operations::OperationDataComponent>(entityId) : nullptr;
  return operation ? operation->Data : nullptr;
}

// Data is deduced from the arguments alone: std::type_identity_t keeps the event out of the
// deduction, so it only has to convert to the matching type.
template <class... Data>
void CheatMenuContext::Send(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
  GetEventManager()->QueueEvent(event, std::move(data)...);
  Close();
}

CheatMenuContext::CheatMenuContext() {
  HasUpdate = true;
  // Read once, so a server that is set after the menu was created goes unnoticed.
  HasServer = !StartOptions::Current().Server.empty();
}

void CheatMenuContext::Update(float) {
  IsTutorialActive = bool(tutorial::TutorialState::IsTutorialActive);
  const auto operation = FindRunningOperation();
  // Indexed by the outcome's number, like the times in GetBonusTime. A new MissionOutcome needs an
  // entry at the same place in both arrays, or the index runs past their ends.
  Property<std::string>* captions[] = {&Defeat, &Victory, &Bronze, &Silver, &Gold, &Platin, &Diamond};
  for (const auto outcome : ValuesOf<MissionOutcome>())
    *captions[static_cast<int>(outcome)] = ToName(outcome) + " (<" + std::to_string(GetBonusTime(outcome, operation)) + "s)";
}

int CheatMenuContext::GetBonusTime(MissionOutcome outcome, const Ptr<operations::OperationData>& operation) {
  if (!operation) return timeWithoutMedal;
  const int times[] = {timeWithoutMedal,         timeWithoutMedal,           operation->BonusTimeBronze, operation->BonusTimeSilver,
                       operation->BonusTimeGold, operation->BonusTimePlatin, operation->BonusTimeDiamond};
  return times[static_cast<int>(outcome)];
}

// The number must belong to a MissionOutcome, since it becomes an index. Without a running
// operation nothing is sent and the menu stays open.
void CheatMenuContext::FinishOperation(int outcome) {
  const auto operation = FindRunningOperation();
  if (!operation) return;
  const auto data = New<operations::FinishRealTimeOperationData>();
  data->Result = New<backend::realtimeoperations::ServerOperationResult>();
  data->Result->Outcome = static_cast<MissionOutcome>(outcome);
  // One second under the limit in the caption: if gold requires less than 40 seconds, 39 are
  // reported. Outcomes without a medal get 5 - 1 = 4.
  data->Result->UsedTime = static_cast<float>(GetBonusTime(data->Result->Outcome, operation) - 1);
  Send(operations::RealTimeOperationAction::FinishRealTimeOperation, data);
}

// Visits begin and end at the HQ.
void CheatMenuContext::VisitPlayer() {
  const auto id = ParseNumber<int>(VisitPlayerId.Get());
  // If the text is not a number, nothing is sent and the menu stays open for another try.
  if (!id || FindRunningOperation()) return;
  Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(*id));
}

void CheatMenuContext::LeavePlayer() {
  if (!FindRunningOperation()) Send(visiting::VisitPlayerAction::LeavePlayer);
}

void CheatMenuContext::Cheat(const std::string& name) { Send(core::FrameworkEvent::Cheat, name); }
void CheatMenuContext::CloneUser() { Send(CheatAction::CloneUser); }

// The earlier style is not remembered: any style other than None becomes None, and the next call
// sets All. Unlike the commands that send an event, this one leaves the menu open, so it can be
// repeated at once.
void CheatMenuContext::ToggleProgressBars() {
  using options::OptionsStorage, options::StatusBarStyle;
  OptionsStorage::SetStatusBarStyle(OptionsStorage::IsStatusBarStyleNone() ? StatusBarStyle::All : StatusBarStyle::None);
}

void CheatMenuContext::ForecastLeagues() {
  leaderboards::LeagueForecast::QueueWindows();
  Close();
}

void CheatMenuContext::ChooseBackend() {
  shell::WindowManager::Instance->OpenWindow(ChooseBackendContext::WindowId, New<ChooseBackendContext>());
  Close();
}

}  // namespace vantor::diagnostics
