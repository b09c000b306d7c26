#include "game/Camera/CameraSystem.h"

#include "game/Camera/CameraUtils.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::camera {

using constructions::MapContext;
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

void CameraSystem::Focus(const Ptr<SceneObject>& object, int entityId) {
  if (object) return FocusWorldPosition(object->GetPosition());
  const auto map = shell::FindModel<MapContext>();
  const auto construction = map ? map->GetConstruction(entityId) : nullptr;
  if (construction) FocusWorldPosition(MapContext::CalculateBuildingWorldPosition(*construction));
}

void CameraSystem::FocusWorldPosition(glm::vec3 target) {
  if (Camera) Camera->EaseToPosition(CameraUtils::GetCameraPositionByLookAtPosition(*Camera, target));
}

}  // namespace vantor::camera
