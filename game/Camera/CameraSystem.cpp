#include "game/Camera/CameraSystem.h"

#include "engine/Physics/Collider.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::camera {

using hints::HintEvent;
using positioning::PositioningEvent;
using streetbuilder::StreetBuildingEvent;

void CameraSystem::Init() {
  Listen(PositioningEvent::PositioningObjectSelected, &CameraSystem::StopPanning);
  Listen(PositioningEvent::PositioningObjectDeselected, &CameraSystem::AllowPanning);
  Listen(StreetBuildingEvent::HandelSelected, &CameraSystem::StopPanning);
  Listen(StreetBuildingEvent::HandelDeselected, &CameraSystem::AllowPanning);
  Listen(HintEvent::HintDismissed, &CameraSystem::OnHintDismissed);
  Listen(PositioningEvent::PositioningForced, &CameraSystem::OnFocus);
  if (IsHq) EventManager->QueueEvent(shell::SceneEvent::GameSceneLoaded, "GameScene");
}

void CameraSystem::SetCameraMovement(bool allowed) {
  if (CameraControl) CameraControl->SetEnabled(allowed);
}

void CameraSystem::OnFocus(const core::GameEvent& event) {
  Focus(event.CastEventDataAllowNull<Ptr<SceneObject>>(), event.CastEventDataAllowNull<int>());
}

void CameraSystem::OnHintDismissed(const Ptr<hints::HintDismissedData>& hint) { Focus(hint->HintTargetObject, hint->HintTarget); }

// A building's position is its corner, so its box tells where it is seen.
static glm::vec3 FindMiddle(const SceneObject& object) {
  const auto position = object.GetPosition();
  const auto box = object.GetBelow<Collider>();
  const auto middle = box ? box->GetBounds().Centre() : position;
  return {middle.x, position.y, middle.z};
}

void CameraSystem::Focus(const Ptr<SceneObject>& object, int entityId) {
  const auto map = shell::EntityGameObjectMap::Instance.Lock();
  const auto shown = object || entityId < 1 || !map ? object : map->Find(entityId);
  if (shown) FocusWorldPosition(FindMiddle(*shown));
}

void CameraSystem::FocusWorldPosition(glm::vec3 target) {
  if (Camera) Camera->EaseToPosition(CameraUtils::GetCameraPositionByLookAtPosition(*Camera, target));
}

}  // namespace vantor::camera
