/*
 * Keeps a list of the enabled cameras and turns a camera's fields and its object's pose into plain
 * view data. The list holds bare pointers that GetMain follows, so each OnEnable needs its
 * OnDisable before the camera goes away.
 */
#include "engine/Graphics/Camera.h"

#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

static std::vector<Camera*>& GetActive() {
  static std::vector<Camera*> active;
  return active;
}

void Camera::OnEnable() { GetActive().push_back(this); }
void Camera::OnDisable() { std::erase(GetActive(), this); }

// Among several tagged cameras, the one enabled first wins.
Ptr<Camera> Camera::GetMain() {
  for (auto* camera : GetActive())
    if (camera->GetObject().Tag == "MainCamera") return camera;
  return nullptr;
}

CameraView Camera::GetView() const {
  return {GetObject().GetPosition(),
          GetObject().GetRotation(),
          FieldOfView,
          OrthographicHeight,
          Near,
          Far,
          Viewport,
          Layers,
          ClearColour,
          Depth};
}

Projection Camera::GetProjection() const { return {GetView(), Widgets::GetScreenSize()}; }

float Camera::GetAspect() const {
  // Half the width of a 1600 by 800 screen is 800 by 800, an aspect of 1.
  const auto size = Widgets::GetScreenSize() * glm::vec2(Viewport.z, Viewport.w);
  return size.x / size.y;
}

}  // namespace vantor::engine
