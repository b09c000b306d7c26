#include "game/Features/Operations/Systems/OperationReplaySystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::operations {

using realtimeoperations::OperationLoadingContext;

void OperationReplaySystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(RealTimeOperationAction::StartAgain, &OperationReplaySystem::OnStartAgain);
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &OperationReplaySystem::OnBehindResult);
  Listen(RealTimeOperationEvent::OperationStarted, &OperationReplaySystem::OnOperationStarted);
  Listen(tutorial::TutorialEvent::HQWasOpened, &OperationReplaySystem::OnBackInHq);
  Listen(realtimeoperations::LoadingSelectEventEvent::Back, &OperationReplaySystem::OnBackInHq);  // also after a refusal
  auto& screen = OperationLoadingContext::Get();
  screen.Replay.Add(this, &OperationReplaySystem::OnReplay);
  screen.REPReplay.Add(this, &OperationReplaySystem::OnPaidReplay);
}

// Gives the running operation up first.
void OperationReplaySystem::OnStartAgain() {
  startsAgain = true;
  EventManager->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
}

// The HQ is loaded, and the result's buttons can be pressed.
void OperationReplaySystem::OnBehindResult() {
  if (std::exchange(startsAgain, false) && OperationLoadingContext::Get().ShowReplayButton) OnReplay();
}

void OperationReplaySystem::OnReplay() {
  shell::SceneManager::Instance->LoadingScreenManager->ShowLoadingAgain();
  EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, OperationLoadingContext::Get().FinishEvent->OperationId);
}

void OperationReplaySystem::OnPaidReplay() {
  const auto& screen = OperationLoadingContext::Get();
  const auto& result = *screen.FinishEvent.Get();
  if (!TutorialState::Allows(Gate::Replay)) return Logger(this).LogWarning("We cannot repeat events inside tutorial");
  if (screen.RepeatNumber > OperationLoadingContext::MaxRepeat)
    return Logger(this).LogWarning("We cannot repeat an event more then {0} times", OperationLoadingContext::MaxRepeat);
  if (result.PlayerTotalREP < result.REPCost)
    return WindowUtils::ShowInformationDialog("Insufficient.REP.Title", "Insufficient.REP.NextTime");
  unpaidPrice = result.REPCost;
  OnReplay();
}

void OperationReplaySystem::OnOperationStarted() {
  if (unpaidPrice == 0) return;
  auto& screen = OperationLoadingContext::Get();
  auto& map = *RealTimeOperationSystem::Instance;
  const auto event = EventLookup::FindEventByServerId(screen.FinishEvent->OperationId, map.Areas);
  map.PutBack(event->GetOperationId(), event->GetData().Difficulty);  // until it is won, whatever interrupts it
  EventManager->FireImmediately(shop::ShopAction::BuyRepeatWithREP, std::exchange(unpaidPrice, 0));
  screen.SetRepeatNumber(screen.RepeatNumber + 1);
}

void OperationReplaySystem::OnBackInHq() {
  unpaidPrice = 0;
  OperationLoadingContext::Get().SetRepeatNumber(1);
}

}  // namespace vantor::operations
