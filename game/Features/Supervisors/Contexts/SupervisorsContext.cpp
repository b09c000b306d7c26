/*
 * Shows the chief's words with a large or a small figure and puts him away again. The hint
 * handlers set the text first and then call Show, the one place that switches the figure, the
 * pause and the silence. Update runs two countdowns, one until a large hint can be skipped and one
 * until a small hint leaves, and both report through events that this context also listens to.
 */
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"

#include "engine/Scene/Time.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Supervisors/Data/Chief.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/SceneManager.h"
#include "game/Toolbox/XmasSetters.h"

namespace vantor::supervisors {

using operations::RealTimeOperationEvent;

static constexpr float waitUntilSkipTime = 1, autoSkipTime = 10;

void SupervisorsContext::SetEventListeners() {
  XmasSupervisor = toolbox::IsXmas();
  Listen(SupervisorsEvent::ShowHint, &SupervisorsContext::OnShowHint);
  Listen(SupervisorsEvent::ShowHintSmall, &SupervisorsContext::OnShowHintSmall);
  Listen(SupervisorsEvent::ShowHintSmallWithAutoSkip, &SupervisorsContext::OnShowHintSmallWithAutoSkip);
  Listen(SupervisorsEvent::DismissHint, &SupervisorsContext::OnDismissHint);
  Listen(SupervisorsEvent::EnableSkipHint, &SupervisorsContext::OnEnableSkipHint);
  Listen(SupervisorsEvent::FirstStartAfterUpdate, &SupervisorsContext::OnFirstStartAfterUpdate);
  Listen(RealTimeOperationEvent::OperationStarted, &SupervisorsContext::OnOperationStarted);
  Listen(RealTimeOperationEvent::OperationFinished, &SupervisorsContext::OnOperationFinished);
}

void SupervisorsContext::OnShowHint(const core::GameEvent& event) {
  SetText(event);
  Show(true, false);
  SkipEnabled = false;
  secondsUntilSkip = waitUntilSkipTime;
}

void SupervisorsContext::Update(float seconds) {
  GameContext::Update(seconds);
  // True only in the update in which the time runs out: 0.3 left and 0.5 passed gives -0.2, and
  // from then on the first test fails. At 0 no countdown runs.
  const auto isOver = [](float& remaining, float passed) { return remaining > 0 && (remaining -= passed) <= 0; };
  const bool isCovered = shell::SceneManager::Instance->LoadingScreenManager->IsShown();
  // Play may be paused, so this takes unscaled time; behind the loading screen none passes, since
  // the hint can't be read there.
  if (isOver(secondsUntilSkip, isCovered ? 0 : Time::UnscaledFrameTime())) EventManager->QueueEvent(SupervisorsEvent::EnableSkipHint);
  if (isOver(secondsUntilEnd, seconds)) EventManager->QueueEvent(SupervisorsEvent::DismissHint);
}

void SupervisorsContext::OnShowHintSmall(const core::GameEvent& event) {
  SetText(event);
  Show(false, true);
}

void SupervisorsContext::OnShowHintSmallWithAutoSkip(const core::GameEvent& event) {
  OnShowHintSmall(event);
  // Set after the call, because Show puts this countdown back to 0.
  secondsUntilEnd = autoSkipTime;
}

// With a text, only that one is dismissed.
void SupervisorsContext::OnDismissHint(const core::GameEvent& event) {
  const auto text = event.EventData.AsOr<std::string>({});
  if (text.empty() || text == HintText.Get()) Show(false, false);
}

// Sending the text lets listeners tell whose words were put away.
void SupervisorsContext::OnClickSupervisorSmall() { EventManager->QueueEvent(SupervisorsEvent::DismissHint, HintText.Get()); }

void SupervisorsContext::SetText(const core::GameEvent& event) {
  // Without a text the previous one stays.
  if (!event.EventData.IsNone()) HintText = event.CastEventData<std::string>();
}

void SupervisorsContext::Show(bool big, bool small) {
  Chief::IsTalking = big || small;
  CanBePutAway = TutorialState::Allows(Gate::Advice);
  ShowActiveSupervisors = big;
  ShowActiveSupervisorsSmall = small;
  secondsUntilEnd = 0;
  // Letting go of both first means that a small hint, or none, ends what a large one began.
  pause.reset();
  silence.reset();
  if (big) silence.emplace();
  if (big && RTERunning) pause.emplace();
  EventManager->QueueEvent(SupervisorsEvent::HideUIOnSupervisorBig, big);
}

void SupervisorsContext::OnClickSupervisorBig() {
  if (SkipEnabled) EventManager->QueueEvent(SupervisorsEvent::SupervisorBigClicked);
}

void SupervisorsContext::OnOperationStarted() {
  RTERunning = true;
  XmasSupervisor = false;
}

void SupervisorsContext::OnOperationFinished() {
  RTERunning = false;
  XmasSupervisor = toolbox::IsXmas();
}

}  // namespace vantor::supervisors
