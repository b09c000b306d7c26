#include "game/Features/RealTimeOperations/Session/TapTarget.h"

#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Physics/Physics.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

using Hits = std::vector<ColliderHit>;

// A wide finger meets things sooner than a thin one. So that both can be compared, the distances are those of the points that it touches.
Hits CastTap(const Camera& camera, glm::vec2 screenPoint, float radius) {
  constexpr float reach = 1500;
  const auto view = camera.RayThrough(screenPoint);
  const Ray path{view.At(radius), view.Direction};
  const auto layers = LayerMask({Layer::Selectable, Layer::Building, Layer::Car, Layer::Squad, Layer::Vegetation});
  const QueryFilter filter{.Layers = layers, .Triggers = false};
  auto hits = radius > 0 ? Physics::CastSphereAll(radius, path, reach, filter) : Physics::CastRayAll(path, reach, filter);
  for (auto& hit : hits) hit.Distance = glm::dot(hit.Point - view.Origin, view.Direction);
  return hits;
}

// Keeps the hits with the highest rank.
template <class Rank>
void KeepBest(Hits& hits, Rank getRank) {
  Hits best;
  decltype(getRank(hits.front())) highest{};
  for (const auto& hit : hits) {
    const auto rank = getRank(hit);
    if (rank > highest) best.clear();
    highest = std::max(highest, rank);
    if (rank == highest) best.push_back(hit);
  }
  hits = std::move(best);
}

bool IsHighlightedTarget(const ColliderHit& hit) {
  const auto object = hit.GetObject().Get<VantorGameObject>();
  return object && PendingOrder::Current().IsTarget(*object);
}

// The nearest one that is drawn there. Some reach far beyond their colliders, like the boom of a barrier.
Ptr<VantorGameObject> FindHighlightedTarget(const Ray& ray) {
  Ptr<VantorGameObject> found;
  float nearest = std::numeric_limits<float>::max();
  for (const auto& target : PendingOrder::Current().GetTargets()) {
    if (!target || As<Human>(target)) continue;  // people fit their colliders in every pose
    for (const auto& model : target->Renderers) {
      const auto distance = model && model->IsActive() ? model->Intersect(ray) : std::nullopt;
      if (!distance || *distance >= nearest) continue;
      nearest = *distance;
      found = target;
    }
  }
  return found;
}

// The unit that a tap can select, or null.
Ptr<VantorMobileObject> FindUnit(const ColliderHit& hit) {
  const auto object = hit.GetObject().Get<VantorMobileObject>();
  return object && object->HasRingMenu() ? object : nullptr;
}

// Units near the finger take precedence over other objects, ordered by how urgently they need an order.
enum class TapPriority { NoUnit, ParkedVehicle, NothingToDo, IsBusy, AwaitsOrder, ReadyToLeave };

TapPriority GetTapPriority(const ColliderHit& hit) {
  const auto unit = FindUnit(hit);
  if (!unit) return TapPriority::NoUnit;
  const auto order = GameSession::Instance().GameCommandManager->GetAvailableCommands(unit)->FindOrder();
  if (!order) return As<Car>(unit) ? TapPriority::ParkedVehicle : TapPriority::NothingToDo;
  const bool sendsAway = order->Type == CommandType::CMD_SEND_ARRESTED || order->Type == CommandType::CMD_SENDPATIENT;
  const bool hasRoomLeft = unit->GetSquadType() == SquadType::SQUAD_SEKT && !unit->StatusIcon->ShowGangsterLoaded;
  return sendsAway && !hasRoomLeft ? TapPriority::ReadyToLeave : unit->AwaitsOrder() ? TapPriority::AwaitsOrder : TapPriority::IsBusy;
}

// The unit right under the finger is meant, whatever those beside and behind it are waiting for. A parked vehicle has nothing to do,
// though, and its crew is small: there the finger may have missed somebody who stands in front.
void KeepUnitUnderFinger(Hits& hits, Hits underFinger) {
  constexpr float sameDepth = .3f;  // people may stand in one another
  std::erase_if(underFinger, [](const ColliderHit& hit) { return !FindUnit(hit); });
  if (underFinger.empty()) return;
  const float deepest = underFinger.front().Distance + sameDepth;
  const bool isParked = GetTapPriority(underFinger.front()) == TapPriority::ParkedVehicle;
  KeepBest(hits, [&](const ColliderHit& hit) {
    if (isParked && hit.Distance <= deepest && As<Human>(FindUnit(hit))) return true;
    return std::ranges::any_of(underFinger, [&](const auto& each) { return each.Collider == hit.Collider && each.Distance <= deepest; });
  });
}

// The hits come nearest first.
void KeepFrontHouse(Hits& hits) {
  const int buildings = LayerNumber(Layer::Building);
  const auto houses = std::ranges::stable_partition(hits, [&](const ColliderHit& hit) { return hit.GetObject().GetLayer() != buildings; });
  if (!houses.empty()) hits.erase(houses.begin() + 1, houses.end());
}

// What burns with its parent's fire is a part of the parent.
Ptr<VantorGameObject> FindGameObject(const SceneObject& part) {
  const auto object = part.GetInParents<VantorGameObject>();
  const auto burnable = As<BurnableObject>(object);
  return burnable && burnable->BurnableParent ? burnable->BurnableParent.Lock() : object;
}

}  // namespace

Ptr<VantorGameObject> TapTarget::Find(glm::vec2 screenPoint) {
  const auto camera = Camera::GetMain();
  if (!camera) return nullptr;
  constexpr float selectionRadius = 1, ringWidth = 1.4f;
  auto hits = CastTap(*camera, screenPoint, selectionRadius);
  const auto isTargetOrUnit = [](const ColliderHit& hit) { return IsHighlightedTarget(hit) || FindUnit(hit); };
  if (std::ranges::none_of(hits, isTargetOrUnit)) {
    if (const auto target = FindHighlightedTarget(camera->RayThrough(screenPoint))) return FindGameObject(target->GetObject());
    auto hitsOfRings = CastTap(*camera, screenPoint, ringWidth);  // the ring around a target belongs to it
    if (std::ranges::any_of(hitsOfRings, IsHighlightedTarget)) hits = std::move(hitsOfRings);
  }
  if (hits.empty()) return nullptr;
  KeepBest(hits, IsHighlightedTarget);
  KeepUnitUnderFinger(hits, CastTap(*camera, screenPoint, 0));
  KeepBest(hits, GetTapPriority);
  KeepFrontHouse(hits);

  const auto distanceOnScreen = [&](const ColliderHit& hit) {
    const auto bounds = hit.Collider->GetBounds();
    const auto centre = camera->ToScreen((bounds.Min + bounds.Max) / 2.f);
    return centre ? glm::distance(glm::vec2(*centre), screenPoint) : std::numeric_limits<float>::max();
  };
  return FindGameObject(std::ranges::min(hits, {}, distanceOnScreen).GetObject());
}

}  // namespace vantor::realtimeoperations
