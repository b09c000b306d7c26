#include "game/Camera/TutorialReports.h"

#include "game/Core/EventManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::camera {

using tutorial::TutorialEvent;

static Ptr<core::EventManager> FindListeners() {
  const auto& session = realtimeoperations::GameSession::Instance();
  const bool isListening = TutorialState::IsTutorialActive && session.IsRealTimeOperationRunning() && session.Operation;
  return isListening ? session.Operation->GetEventManager() : nullptr;
}

void TutorialReports::Scrolled(glm::vec3 movement) {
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
