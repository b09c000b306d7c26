#include "game/Input/BlockContext.h"

#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::input {

using shell::WindowManager;

static constexpr std::pair<BlockEvent, Property<bool> BlockContext::*> blocks[] = {
    {BlockEvent::BlockHintField, &BlockContext::HintBlockActive},
    {BlockEvent::BlockTutorialStart, &BlockContext::TutorialStartBlockActive},
    // These stay set until their own event clears them.
    {BlockEvent::BlockEverything, &BlockContext::BlockEverything},
    {BlockEvent::BlockAutomission, &BlockContext::BlockAutomission},
    {BlockEvent::BlockAutomissionAcceptButton, &BlockContext::BlockAutomissionAcceptButton},
};
static constexpr size_t endingTogether = 2;

void BlockContext::SetEventListeners() {
  for (const auto& [event, flag] : blocks) Listen(event, &BlockContext::OnBlock);
  Listen(BlockEvent::BlockWholeField, &BlockContext::OnBlockWholeField);
  Listen(BlockEvent::DisableBlocking, &BlockContext::OnDisableBlocking);
  Listen(shell::SceneEvent::SceneLoaded, &BlockContext::OnDisableBlocking);
}

void BlockContext::OnBlock(const core::GameEvent& event) {
  for (const auto& [type, flag] : blocks)
    if (event.EventType == type) this->*flag = event.CastEventData<bool>();
}

void BlockContext::OnBlockWholeField(bool block) {
  isWholeFieldBlocked = block;
  UpdateWholeBlock();
}

void BlockContext::OnDisableBlocking() {
  for (const auto& [event, flag] : std::span(blocks).first(endingTogether)) this->*flag = false;
  OnBlockWholeField(false);
}

void BlockContext::Update(float seconds) {
  GameContext::Update(seconds);
  UpdateWholeBlock();
}

void BlockContext::UpdateWholeBlock() {
  const auto windows = WindowManager::Instance.Lock();
  WholeBlockActive = isWholeFieldBlocked || (windows && !std::ranges::all_of(windows->GetWindows(), &shell::Window::Loaded));
}

void BlockContext::ClickOnTutorialStartBlocked() {
  EventManager->QueueEvent(BlockEvent::DisableBlocking);
  EventManager->QueueEvent(tutorial::TutorialEvent::DisableBlockingTutorialStep2);
  EventManager->QueueEvent(tutorial::TutorialEvent::DisableBlockingTutorialStep3);
}

}  // namespace vantor::input
