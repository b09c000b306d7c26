#include "game/Shell/GameContext.h"

#include "engine/Scene/Behaviour.h"
#include "engine/Scene/Time.h"

namespace vantor::shell {

void GameContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) {
  EventManager = eventManager;
  EntityManager = entityManager;
  if (isInitialized) return;
  if (eventManager) {
    isInitialized = true;
    SetEventListeners();
  }
  for (size_t i = 0; i < SubContexts.size(); ++i) Ptr(SubContexts[i])->Init(eventManager, entityManager);
}

void GameContext::DeInit() {
  for (const auto& child : std::exchange(SubContexts, {})) child->DeInit();
  if (EventManager) EventManager->RemoveListeners(this);
}

void GameContext::Update(float seconds) {
  for (size_t i = 0; i < SubContexts.size(); ++i) {
    const auto child = SubContexts[i];
    Protect(*child, [&] { child->Advance(seconds); });
  }
}

void GameContext::Advance(float seconds) {
  if (UpdateDisabled || updatedInFrame == Time::FrameCount()) return;
  updatedInFrame = Time::FrameCount();
  Update(seconds);
}

}  // namespace vantor::shell
