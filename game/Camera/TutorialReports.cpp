#include "game/Camera/TutorialReports.h"

#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::camera {

static Ptr<realtimeoperations::RealTimeContext> FindTutorialOperationScreen() {
  if (!TutorialState::IsTutorialActive) return nullptr;
  const auto& session = realtimeoperations::GameSession::Instance();
  return session.IsRealTimeOperationRunning() ? session.RealTimeGameContext.Lock() : nullptr;
}

void TutorialReports::Scrolled(glm::vec3 movement) {
  if (const auto screen = FindTutorialOperationScreen()) screen->OnCameraScroll(glm::dot(movement, movement));
}

void TutorialReports::Zoomed(float change, bool isWidest, bool isNarrowest) {
  const auto screen = FindTutorialOperationScreen();
  if (!screen) return;
  screen->OnCameraZoom(change);
  if (isWidest) screen->OnCameraZoomMax();
  if (isNarrowest) screen->OnCameraZoomMin();
}

}  // namespace vantor::camera
