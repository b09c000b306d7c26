/*
 * Sends a ray from the main camera through the mouse to tint the arrow's model, and through
 * touches that end in this frame to pass subWay to CallBack.
 */
#include "game/Features/RealTimeOperations/Markers/Arrow.h"

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Input/Input.h"
#include "engine/Physics/Physics.h"

namespace vantor::realtimeoperations {

static constexpr float ArrowReach = 100;

void Arrow::OnUpdate() {
  const auto& input = Input::GetFrame();
  if (const auto model = GetObject().GetBelow<Model>()) model->Tint = IsAt(input.MousePosition) ? hoverColor : mainColor;
  const auto isReleasedOnIt = [&](const RawTouch& touch) { return touch.Phase == TouchPhase::Ended && IsAt(touch.Position); };
  if (CallBack && std::ranges::any_of(input.Touches, isReleasedOnIt)) CallBack(subWay);
}

bool Arrow::IsAt(glm::vec2 screenPoint) const {
  const auto camera = Camera::GetMain();
  // Without a main camera nothing is hit, so the arrow keeps mainColor and ignores touches.
  const auto hit = camera ? Physics::CastRay(camera->RayThrough(screenPoint), ArrowReach) : std::nullopt;
  return hit && &hit->GetObject() == &GetObject();
}

}  // namespace vantor::realtimeoperations
