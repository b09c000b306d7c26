#include "game/Features/Operations/Systems/OperationReplaySystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Loading/LoadingScreenManager.h"

namespace vantor::operations {

using shell::LoadingScreenContext;

void OperationReplaySystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(RealTimeOperationEvent::OperationStarted, &OperationReplaySystem::OnOperationStarted);
  Listen(tutorial::TutorialEvent::HQWasOpened, &OperationReplaySystem::OnBackInHq);
  Listen(realtimeoperations::LoadingSelectEventEvent::Back, &OperationReplaySystem::OnBackInHq);  // also after a refusal
  LoadingScreenManager->LoadingScreen->Replay.Add(this, &OperationReplaySystem::OnReplay);
  LoadingScreenManager->LoadingScreen->REPReplay.Add(this, &OperationReplaySystem::OnPaidReplay);
}

void OperationReplaySystem::OnReplay() {
  LoadingScreenManager->ShowLoadingAgain();
  diagnostics::CheatCallInPresets::RequiredUnits.clear();  // the briefing names them again
  EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, LoadingScreenManager->LoadingScreen->FinishEvent->OperationId);
}

void OperationReplaySystem::OnPaidReplay() {
  const auto& screen = *LoadingScreenManager->LoadingScreen;
  const auto& result = *screen.FinishEvent;
  if (!TutorialState::Allows(Gate::Replay)) return Logger(this).LogWarning("We cannot repeat events inside tutorial");
  if (screen.RepeatNumber > LoadingScreenContext::MaxRepeat)
    return Logger(this).LogWarning("We cannot repeat an event more then {0} times", LoadingScreenContext::MaxRepeat);
  if (result.PlayerTotalREP < result.REPCost)
    return Logger(this).LogWarning("Not enough REP ({0}/{1}) to repeat an event", result.PlayerTotalREP.Get(), result.REPCost.Get());
  unpaidPrice = result.REPCost;
  OnReplay();
}

void OperationReplaySystem::OnOperationStarted() {
  if (unpaidPrice == 0) return;
  EventManager->FireImmediately(shop::ShopAction::BuyRepeatWithREP, std::exchange(unpaidPrice, 0));
  auto& screen = *LoadingScreenManager->LoadingScreen;
  screen.SetRepeatNumber(screen.RepeatNumber + 1);
}

void OperationReplaySystem::OnBackInHq() {
  unpaidPrice = 0;
  LoadingScreenManager->LoadingScreen->SetRepeatNumber(1);
}

}  // namespace vantor::operations
