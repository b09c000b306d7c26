#include "engine/Graphics/Camera.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

Ptr<Camera> Camera::GetMain() {
  for (const auto& object : World::FindTagged("MainCamera"))
    if (auto camera = object->Get<Camera>(); camera && camera->IsActive()) return camera;
  return nullptr;
}

CameraView Camera::GetView() const {
  return {GetObject().GetPosition(), GetObject().GetRotation(), FieldOfView, OrthographicHeight, Near, Far, Viewport, Layers, ClearColour};
}

Projection Camera::GetProjection() const { return {GetView(), Widgets::GetScreenSize()}; }

float Camera::GetAspect() const {
  const auto size = Widgets::GetScreenSize() * glm::vec2(Viewport.z, Viewport.w);
  return size.x / size.y;
}

}  // namespace vantor::engine
