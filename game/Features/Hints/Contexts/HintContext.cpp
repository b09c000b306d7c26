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
  std::erase_if(blocks, [this](const Block& block) { return block.Until <= timeElapsed; });
  const auto isThisHint = [&](const Block& block) { return block.Text == hint->HintText && block.Target == hint->HintTargetObject; };
  if (std::ranges::any_of(blocks, isThisHint)) return;
  if (hint->HintBlockedTime > 0) blocks.push_back({hint->HintText, hint->HintTargetObject, timeElapsed + hint->HintBlockedTime});
  hintQueue.insert(std::ranges::find(hintQueue, true, [](const auto& waiting) { return waiting->WasShown; }), hint);
}

void HintContext::Update(float seconds) {
  GameContext::Update(seconds);
  timeElapsed += seconds;
  if (hintQueue.empty() || (HintActive && timeElapsed - shownAt <= MinimumHintTime)) return;
  const auto next = hintQueue.front();
  hintQueue.pop_front();
  if (HintActive) {  // its danger lasts
    shownHint->HintTargetObject = HintTargetObject;
    hintQueue.push_back(shownHint);
  }
  shownHint = next;
  ShowHint(*next);
  if (!std::exchange(next->WasShown, true)) EventManager->QueueEvent(operations::RealTimeOperationEvent::ObjectiveNeedsAttention);
}

void HintContext::ShowHint(const ShowHintData& hint) {
  HintActive = true;
  HintIcon = hint.HintIcon;
  HintText = hint.HintText;
  HintInsertValue = hint.HintInsertValue;
  HintTarget = hint.HintTarget;
  HintTargetObject = hint.HintTargetObject;
  HintHasTarget = hint.HintTargetObject || hint.HintTarget > 0;
  shownAt = timeElapsed;
}

void HintContext::OnUpdateHintTargets(const Ptr<HintTargetsData>& update) {
  const auto& text = update->HintText;
  const auto& targets = update->Targets;
  if (targets.empty()) {
    std::erase_if(hintQueue, [&](const auto& hint) { return hint->HintText == text; });
    if (HintText.Get() == text) HintActive = false;
    return;
  }
  const auto isOutdated = [&](const std::string& hintText, const Ref<SceneObject>& target) {
    return hintText == text && std::ranges::find(targets, target) == targets.end();
  };
  for (const auto& hint : hintQueue)
    if (isOutdated(hint->HintText, hint->HintTargetObject)) hint->HintTargetObject = targets.front();
  if (isOutdated(HintText, HintTargetObject)) HintTargetObject = targets.front();
}

void HintContext::OnDismissHint() { EventManager->QueueEvent(HintEvent::DismissHint); }

void HintContext::OnDismissHintAll() {
  HintActive = false;
  HintHasTarget = false;
  HighlightHintBox = false;
  const auto dismissed = New<HintDismissedData>();
  dismissed->HintTarget = HintTarget;
  dismissed->HintTargetObject = HintTargetObject;
  EventManager->QueueEvent(HintEvent::HintDismissed, dismissed);
}

void HintContext::ClearHintList() {
  HintActive = false;
  hintQueue.clear();
}

}  // namespace vantor::hints
