#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

#include "engine/Graphics/Model.h"
#include "engine/Physics/Collider.h"
#include "engine/Physics/Physics.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

VantorGameObject::VantorGameObject() : StatusIcon(New<ui::StatusIcons>()) {}
VantorGameObject::~VantorGameObject() = default;

void VantorGameObject::OnWake() {
  VantorBaseObject::OnWake();
  if (!GameSession::IsInRealTimeOperationMap()) return;
  StatusIcon->Init(&GetObject());
  StatusIcon->RingMenuAsked.Add(this, &VantorGameObject::OnRingMenuAsked);
}

void VantorGameObject::OnDisable() {
  VantorBaseObject::OnDisable();
  BecameVisible = false;
  RemoveBars();
}

void VantorGameObject::EntityUpdate() {
  constexpr int framesBetweenViewChecks = 4;  // the objects take turns
  if ((Time::FrameCount() + ID) % framesBetweenViewChecks == 0) BecameVisible = IsSeen();
  ProcessActions(Time::FrameTime());
  StatusIcon->HasRingMenu = HasRingMenu();
  ClearEnergyList();
}

bool VantorGameObject::IsSeen() const {
  const auto& view = Widgets::GetView();
  if (!view) return false;
  if (Renderers.empty()) return view->Sees(GetPosition(), 0);
  return std::ranges::any_of(Renderers, [&](const Ref<Model>& model) {
    return model && model->IsActive() && model->GetMesh() && view->Sees(model->GetMesh()->Bounds, model->GetObject().GetMatrix());
  });
}

void VantorGameObject::OnRingMenuAsked() {
  if (const auto unit = As<VantorMobileObject>(Ptr(this))) SelectionManagement::TapBadge(unit);
}

std::string VantorGameObject::GetHelpIcon() const { return Prototype ? Prototype->GetHelpIcon() : ""; }

bool VantorGameObject::CreateComponentUse() {
  if (ComponentUse) return false;
  ComponentUse = New<realtimeoperations::ComponentUse>(this);
  return true;
}

glm::vec3 VantorGameObject::GetTop() const {
  const auto box = Get<BoxCollider>();
  if (!box) return GetPosition();
  const auto bounds = box->GetBounds();
  return {(bounds.Min.x + bounds.Max.x) / 2, bounds.Max.y, (bounds.Min.z + bounds.Max.z) / 2};
}

float VantorGameObject::GetDistanceFrom(glm::vec3 point) const {
  const auto box = Get<BoxCollider>();
  return glm::distance(point, box ? box->GetBounds().ClosestPoint(point) : GetPosition());
}

bool VantorGameObject::IsInSightFrom(glm::vec3 ground) const {
  constexpr glm::vec3 eyeLevel(0, 1.5f, 0);
  const auto box = Get<BoxCollider>();
  const auto from = ground + eyeLevel, way = (box ? box->GetBounds().Centre() : GetPosition() + eyeLevel) - from;
  const auto layers = LayerMask({Layer::Building, Layer::Vegetation});
  const auto hit = Physics::CastRay({from, glm::normalize(way)}, glm::length(way), {.Layers = layers, .Triggers = false});
  return !hit || hit->GetObject().GetInParents<VantorGameObject>() == this;
}

void VantorGameObject::ReceiveEnergy(VantorEnergyType type, float value) { energyList.at(static_cast<size_t>(type)) += value; }

float VantorGameObject::GetWaterEnergy() const { return energyList[static_cast<size_t>(VantorEnergyType::VantorIT_WATERGUN)]; }

void VantorGameObject::ProcessActions(float timeElapsed) {
  const auto action = GetCurrentAction();
  if (!action) return;
  switch (action->OnUpdateAction(timeElapsed)) {
    case ActionResult::AR_CONTINUE:
    case ActionResult::AR_CANCEL:
      return;
    case ActionResult::AR_DONE:
      return actionStack.EraseAction(action);
    case ActionResult::AR_CLEARLIST:
      return actionStack.Clear();
    case ActionResult::AR_DELETEOWNER:
      actionStack.Clear();
      return DestroySelf();
    default:
      Logger(this).LogError("Unknown action result!");
  }
}

// Cancelling may clear the queue again, which then only empties it.
void VantorGameObject::ClearActions() {
  if (!inClearActions && HasAnyActions()) {
    const std::vector actions(actionStack.begin(), actionStack.end());
    inClearActions = true;
    Protect(*this, [&] { actions.front()->CancelAction(); });
    inClearActions = false;
    for (const auto& action : actions) action->DeleteAction();
  }
  actionStack.Clear();
}

}  // namespace vantor::realtimeoperations
