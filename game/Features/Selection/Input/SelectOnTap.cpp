#include "game/Features/Selection/Input/SelectOnTap.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Widgets/LastTap.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/EducationCenter/Components/EducationCenter.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Selection/Input/SelectionCommand.h"
#include "game/Features/StreetBuilder/Contexts/TempStreetContext.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Input/Block.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::selection {

using input::BlockEvent;
using operations::RealTimeOperationEvent;
using streetbuilder::StreetBuildingEvent;
using streetbuilder::StreetDestroyBuilderEvent;
using streetbuilder::StreetMode;
using supervisors::SupervisorsEvent;
using ui::MenuBarUIEvent;

void SelectOnTap::Init() {
  Listen(SelectionAction::Tap, &SelectOnTap::OnTap);
  Listen(SelectionEvent::EnableSelection, &SelectOnTap::OnEnableSelection);
  Listen(BlockEvent::BlockAllGestures, &SelectOnTap::OnBlockAllGestures);
  Listen(StreetBuildingEvent::ShowBuildingContext, &SelectOnTap::OnStreetDrawn);
  Listen(StreetBuildingEvent::HideBuildingContext, &SelectOnTap::OnStreetMenuHidden);
  Listen(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, &SelectOnTap::OnMadeChangesToMarkedObjects);
  Listen(RealTimeOperationEvent::SetHQUIInteractable, &SelectOnTap::OnSetHQUIInteractable);
}

static constexpr float reach = 1000;

std::optional<ColliderHit> SelectOnTap::CastRay(glm::vec2 point, std::initializer_list<std::string_view> layers) {
  const auto camera = Camera::GetMain();
  if (!camera) return std::nullopt;
  return Physics::CastRay(camera->RayThrough(point), reach, {Layers::Mask(layers)});
}

Ptr<constructions::ConstructionContext> SelectOnTap::FindConstruction(const std::optional<ColliderHit>& hit) {
  const auto holder = hit ? ContextHolder::Find(hit->GetObject()) : nullptr;
  return holder ? As<ConstructionContext>(holder->GetContext()) : nullptr;
}

Ptr<constructions::ConstructionContext> SelectOnTap::FindStreet(glm::vec2 point) {
  const auto camera = Camera::GetMain();
  if (!camera) return nullptr;
  for (const auto& hit : Physics::CastRayAll(camera->RayThrough(point), reach, {Layers::Mask({"Selectable"})})) {
    const auto construction = FindConstruction(hit);
    if (construction && TypeIdComparator::IsStreet(construction->TypeId.Get())) return construction;
  }
  return nullptr;
}

// --- Tap

// Boxes also hold the air above a yard or between trees. It hides nothing, so what stands behind gets the tap.
static std::optional<float> FindSurfaceBelow(const SceneObject& object, const Ray& ray) {
  std::optional<float> nearest;
  for (const auto& model : object.GetAllBelow<Model>())
    if (const auto distance = model->Intersect(ray); distance && *distance < nearest.value_or(reach)) nearest = distance;
  return nearest;
}

// What waits at a sign is shown over it, and before all that stands behind.
static bool IsOnNews(const SceneObject& sign, glm::vec2 point) {
  return std::ranges::any_of(sign.GetAllBelow<WorldWidget>(), [&](const auto& news) { return news->Covers(point); });
}

// If the finger misses everything, the nearest box will do. A supply crate goes first: it stands between depots.
std::optional<ColliderHit> SelectOnTap::FindTapped(glm::vec2 point) {
  const auto camera = Camera::GetMain();
  if (!camera) return std::nullopt;
  const auto ray = camera->RayThrough(point);
  const auto hits = Physics::CastRayAll(ray, reach, {Layers::Mask({"Selectable"})});
  std::optional<ColliderHit> seen;
  float nearest = reach;
  for (const auto& hit : hits) {
    if (hit.GetObject().Name == "SupplyCrate") return hit;
    const auto distance = IsOnNews(hit.GetObject(), point) ? hit.Distance : FindSurfaceBelow(hit.GetObject(), ray);
    if (!distance || *distance >= nearest) continue;
    nearest = *distance;
    seen = hit;
  }
  return seen || hits.empty() ? seen : hits.front();
}

void SelectOnTap::OnTap(const Ptr<Gesture>& gesture) {
  if (!isEnabled || isBlocked || positioning::Placing::IsOn() || LastTap::IsRepeated()) return;
  if (StreetMode::IsRemoving) return TapStreet(gesture->StartPosition);
  const auto hit = FindTapped(gesture->StartPosition);
  if (StreetMode::IsDrawing) {
    if (isStreetDrawn || (!hit && FindFreeGround(gesture->StartPosition))) return;
    EventManager->QueueEvent(MenuBarUIEvent::CloseStreetMode);
  }
  if (hit && OpenSign(hit->GetObject())) return;
  const auto construction = FindConstruction(hit);
  if (construction && UseConstruction(*construction)) return;
  if (const auto command = hit ? hit->GetObject().GetInParents<SelectionCommand>() : nullptr) command->OnSelect();
  if (construction && !construction->IsSelectable) return;

  auto data = New<ChangeSelectionData>();
  data->EntityId = construction ? construction->EntityId.Get() : -1;
  if (hit) data->Transform = &hit->GetObject();
  EventManager->FireImmediately(SelectionAction::ChangeSelection, data);
  input::Block::HoldFor(.5f, EventManager, BlockEvent::BlockMultiplyButtonInput);
}

bool SelectOnTap::OpenSign(const SceneObject& object) {
  if (object.Get<educationcenter::EducationCenter>()) {
    EventManager->QueueEvent(educationcenter::EducationCenterEvent::Open);
  } else if (visiting::Visit::IsOn || !isHqUiInteractable) {
    return false;
  } else if (object.Get<MapSign>()) {
    EventManager->QueueEvent(MenuBarUIEvent::MapSignClicked);
  } else if (object.Get<AutoMissionSign>()) {
    EventManager->QueueEvent(MenuBarUIEvent::OpenAutoMissionsOverview);
    EventManager->QueueEvent(automissions::AutoMissionEvent::AutoMissionSelect);
  } else {
    return false;
  }
  return true;
}

bool SelectOnTap::UseConstruction(ConstructionContext& construction) {
  if (TypeIdComparator::IsStreet(construction.TypeId.Get()) || construction.UpgradeFromServerApprove) return true;
  if (construction.HasReward && !construction.ShowRewards && construction.IsCreditsRewardCollectable) {
    construction.OnCollectRewards();
    return true;
  }
  if (!construction.WasUpgraded || construction.NotConnectedToExit) return false;
  construction.OnUpgradeIconClicked();
  return true;
}

// --- Streets

void SelectOnTap::OnLongPress(const Ptr<Gesture>& gesture) {
  if (StreetMode::IsDrawing) return StartStreetFrom(*gesture);
  if (StreetMode::IsRemoving) MarkStreet(gesture->StartPosition);
}

bool SelectOnTap::MarkStreet(glm::vec2 point) {
  const auto street = TutorialState::Allows(Gate::StreetRemoval) ? FindStreet(point) : nullptr;
  if (street) EventManager->QueueEvent(StreetDestroyBuilderEvent::StartStreetSelection, street->EntityId.Get());
  return street != nullptr;
}

// A tap on the land beside the streets ends their removal.
void SelectOnTap::TapStreet(glm::vec2 point) {
  const bool isMarked = MarkStreet(point);
  EventManager->QueueEvent(StreetDestroyBuilderEvent::DragFinish);
  if (isMarked || !canCloseDestroyMenu) return;
  const auto construction = FindConstruction(FindTapped(point));
  if (construction && !TypeIdComparator::IsConstructionArea(construction->TypeId.Get()))
    EventManager->QueueEvent(SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("Hud.RemoveRoads.OnlyRoads"));
  else
    EventManager->QueueEvent(StreetDestroyBuilderEvent::EndStreetDestruction);
}

std::optional<ColliderHit> SelectOnTap::FindFreeGround(glm::vec2 point) {
  return CastRay(point, {"Terrain_Blocked"}) ? std::nullopt : CastRay(point, {"Terrain_Base"});
}

void SelectOnTap::StartStreetFrom(const Gesture& gesture) {
  if (!TutorialState::Allows(Gate::Streets)) {
    static const glm::vec3 ends[]{{-34, 0, 46}, {-34, 0, 94}};
    const auto hit = CastRay(gesture.StartPosition, {"Terrain_Blocked", "Terrain_Base"});
    if (!hit) return;
    for (const auto& end : ends) {
      const auto distance = glm::abs(end - hit->Point);
      if (distance.x <= 10 && distance.z <= 10) return EventManager->QueueEvent(StreetBuildingEvent::SetHandle, end);
    }
    return;
  }
  const auto hit = CastRay(gesture.StartPosition, {"Selectable"});
  const auto holder = hit ? ContextHolder::Find(hit->GetObject()) : nullptr;
  if (const auto piece = holder ? As<streetbuilder::TempStreetContext>(holder->GetContext()) : nullptr)
    return EventManager->QueueEvent(StreetBuildingEvent::SelectHandel, piece->EntityId.Get());
  const auto ground = FindFreeGround(gesture.StartPosition);
  if (!ground || isStreetDrawn) return;
  EventManager->QueueEvent(RealTimeOperationEvent::CloseRingMenu);
  EventManager->QueueEvent(building::BuildingContextMenuEvent::OnBuildAbort);
  EventManager->QueueEvent(StreetBuildingEvent::SetHandle, ground->Point);
}

}  // namespace vantor::selection
