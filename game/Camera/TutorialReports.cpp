/*
 * Turns camera movements into events queued for the tutorial, as long as one is active and a game
 * exists; otherwise FindListeners returns null and both reports do nothing.
 */
#include "game/Camera/TutorialReports.h"

#include "game/Core/Game.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::camera {

using tutorial::TutorialEvent;

static Ptr<core::EventManager> FindListeners() {
  const auto game = core::Game::Current.Lock();
  return TutorialState::IsTutorialActive && game ? game->EventManager : nullptr;
}

void TutorialReports::Scrolled(glm::vec3 movement) {
  // Sends the squared length, so a movement of (3, 0, 4) is reported as 25.
  if (const auto events = FindListeners()) events->QueueEvent(TutorialEvent::CameraWasScrolled, glm::dot(movement, movement));
}

void TutorialReports::Zoomed(float change, bool isWidest, bool isNarrowest) {
  const auto events = FindListeners();
  if (!events) return;
  events->QueueEvent(TutorialEvent::CameraWasZoomed, change);
  if (isWidest) events->QueueEvent(TutorialEvent::CameraIsZoomedToMax);
  if (isNarrowest) events->QueueEvent(TutorialEvent::CameraIsZoomedToMin);
}

}  // namespace vantor::camera
