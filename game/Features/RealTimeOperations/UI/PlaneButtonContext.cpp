#include "game/Features/RealTimeOperations/UI/PlaneButtonContext.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

FIELDS_OF(PlaneButtonContext, BASE(GameContext), Active, Glow, Cooldown, OnPressed)

void PlaneButtonContext::SetEventListeners() {
  using Self = PlaneButtonContext;
  Listen(RealTimeOperationEvent::OperationStarted, &Self::OnOperationStarted);
  Listen(RealTimeOperationEvent::SetSpecialCommandButtonActive, &Self::OnSetActive);
  Listen(RealTimeOperationEvent::ResetSpecialCommandButtonCooldown, &Self::OnResetCooldown);
  Listen(RealTimeOperationEvent::AirplaneFireTargets, &Self::OnTargetAnnounced);
}

void PlaneButtonContext::OnResetCooldown(float seconds) {
  cooldownDuration = cooldownTimeLeft = seconds;
  Cooldown = seconds > 0 ? 1 : 0;
}

void PlaneButtonContext::OnTargetAnnounced(const Ptr<FireComponent>& fire) {
  std::erase_if(targets, [&](const auto& target) { return !target || target.Get() == fire.Get(); });
  targets.push_back(fire);
}

void PlaneButtonContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (cooldownTimeLeft > 0) {
    cooldownTimeLeft = std::max(cooldownTimeLeft - seconds, 0.f);
    Cooldown = cooldownTimeLeft / cooldownDuration;
  }
  Glow = std::ranges::any_of(targets, [](const auto& fire) { return fire && fire->IsBurning(); });
}

void PlaneButtonContext::OnPressed() {
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning() || !Active || Cooldown > 0) return;
  EventManager->QueueEvent(RealTimeOperationEvent::SpecialCommandButtonClicked);
}

}  // namespace vantor::realtimeoperations
