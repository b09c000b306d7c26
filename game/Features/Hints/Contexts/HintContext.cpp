/*
 * Shows one hint at a time and keeps the others in a queue. OnShowHint filters and queues, and
 * Update moves the front hint into the properties once the current one has had its minimum time. A
 * hint that is displaced while still active goes to the back, so undismissed hints take turns.
 * Time here is play time, which stands still while Update gets no seconds.
 */
#include "game/Features/Hints/Contexts/HintContext.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::hints {

void HintContext::SetEventListeners() {
  Listen(HintAction::ShowHint, &HintContext::OnShowHint);
  Listen(HintAction::UpdateHintTargets, &HintContext::OnUpdateHintTargets);
  Listen(HintAction::ClearHintList, &HintContext::ClearHintList);
  Listen(HintEvent::DismissHint, &HintContext::OnDismissHintAll);
  Listen(HintEvent::HighlightHintBox, &HintContext::OnHighlightHintBox);
  Listen(HintEvent::UnhighlightHintBox, &HintContext::OnUnhighlightHintBox);
}

void HintContext::OnShowHint(const Ptr<ShowHintData>& hint) {
  if (!TutorialState::Allows(Gate::Advice) || hint->HintText.empty()) return;
  // Blocks that have run out go first, or they would still reject the hint below. A hint blocked
  // for 30 at time 100 is accepted again from 130 on.
  std::erase_if(blocks, [this](const Block& block) { return block.Until <= timeElapsed; });
  const auto isThisHint = [&](const Block& block) { return block.Text == hint->HintText && block.Target == hint->HintTargetObject; };
  if (std::ranges::any_of(blocks, isThisHint)) return;
  if (hint->HintBlockedTime > 0) blocks.push_back({hint->HintText, hint->HintTargetObject, timeElapsed + hint->HintBlockedTime});
  // New hints go behind other new ones but ahead of those already shown, which are only repeats.
  hintQueue.insert(std::ranges::find(hintQueue, true, [](const auto& waiting) { return waiting->WasShown; }), hint);
}

void HintContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (seconds <= 0) return;  // play rests for a ring menu or a window, which a new hint would lie under
  timeElapsed += seconds;
  if (timeElapsed - shownAt > TimeToRead) HintIsNews = false;
  if (hintQueue.empty() || (HintActive && timeElapsed - shownAt <= MinimumHintTime)) return;
  const auto next = hintQueue.front();
  hintQueue.pop_front();
  // Has to come before shownHint is replaced, or the displaced hint would be lost.
  if (HintActive) hintQueue.push_back(shownHint);  // its danger lasts
  shownHint = next;
  ShowHint(*next);
  // WasShown is set only after ShowHint, which reads it to tell news from a repeat. The call for
  // attention thus goes out once per hint.
  if (!std::exchange(next->WasShown, true)) EventManager->QueueEvent(operations::RealTimeOperationEvent::ObjectiveNeedsAttention);
}

void HintContext::ShowHint(const ShowHintData& hint) {
  HintActive = true;
  HintIsNews = !hint.WasShown;
  HintIcon = hint.HintIcon;
  HintText = hint.HintText;
  HintInsertValue = hint.HintInsertValue;
  HintTarget = hint.HintTarget;
  HintTargetObject = hint.HintTargetObject;
  HintHasTarget = hint.HintTargetObject || hint.HintTarget > 0;
  shownAt = timeElapsed;
}

// Whoever is safe passes his hint on to somebody to whom none leads yet.
void HintContext::OnUpdateHintTargets(const Ptr<HintTargetsData>& update) {
  // A copy, because the loop below erases from hintQueue.
  std::vector hints(hintQueue.begin(), hintQueue.end());
  if (HintActive) hints.push_back(shownHint);
  std::erase_if(hints, [&](const auto& hint) { return hint->HintText != update->HintText; });

  auto others = update->Targets;
  // Leaves the targets that no hint of this text leads to. With hints for A and B and new targets
  // B and C, C remains and A's hint moves to it; with B alone, A's hint is dropped.
  for (const auto& hint : hints) std::erase(others, hint->HintTargetObject);
  for (const auto& hint : hints) {
    if (std::ranges::count(update->Targets, hint->HintTargetObject) > 0) continue;
    if (!others.empty()) {
      hint->HintTargetObject = others.back();
      others.pop_back();
    } else if (hint == shownHint) {
      HintActive = false;
    } else {
      std::erase(hintQueue, hint);
    }
  }
  // The property is a copy made by ShowHint, so a changed target has to be carried over.
  if (HintActive) HintTargetObject = shownHint->HintTargetObject;
}

// Goes through the event, which comes back to OnDismissHintAll, so that both ways of dismissing
// end in the same place.
void HintContext::OnDismissHint() { EventManager->QueueEvent(HintEvent::DismissHint); }

void HintContext::OnDismissHintAll() {
  HintActive = false;
  HintHasTarget = false;
  HighlightHintBox = false;
  const auto dismissed = New<HintDismissedData>();
  // The target properties are still those of the dismissed hint, as only the flags were reset.
  dismissed->HintTarget = HintTarget;
  dismissed->HintTargetObject = HintTargetObject;
  EventManager->QueueEvent(HintEvent::HintDismissed, dismissed);
}

void HintContext::ClearHintList() {
  HintActive = false;
  // The blocks stay, so a hint cleared here is still rejected until its time is up.
  hintQueue.clear();
}

}  // namespace vantor::hints
