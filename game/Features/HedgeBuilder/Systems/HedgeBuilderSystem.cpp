#include "game/Features/HedgeBuilder/Systems/HedgeBuilderSystem.h"

#include "game/Core/Direction.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::hedgebuilder {

using constructions::ConstructionEvent;
using core::Direction;
using visiting::VisitPlayerEvent;

HedgeBuilderSystem::HedgeBuilderSystem() = default;
HedgeBuilderSystem::~HedgeBuilderSystem() = default;

void HedgeBuilderSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ConstructionEvent::ConstructionContextAdded, &HedgeBuilderSystem::OnAddedConstruction);
  Listen(ConstructionEvent::ConstructionRemoved, &HedgeBuilderSystem::OnConstructionRemoved);
  Listen(ConstructionEvent::UpdateConstruction, &HedgeBuilderSystem::Replace);
  Listen(positioning::PositioningEvent::PositioningEnded, &HedgeBuilderSystem::OnPositioningEnded);
  Listen(VisitPlayerEvent::VisitingPlayer, &HedgeBuilderSystem::ResetHedgeSystem);
  Listen(VisitPlayerEvent::LeavingPlayer, &HedgeBuilderSystem::ResetHedgeSystem);
  Logger(this).LogInfo("hedge system initialized");
}

void HedgeBuilderSystem::ResetHedgeSystem() {
  hedgeByPos.clear();
  tempHedgeConstruction = nullptr;
}

// --- Where hedges stand

void HedgeBuilderSystem::OnAddedConstruction(const Hedge& construction) {
  if (!TypeIdComparator::IsHedge(construction->TypeId.Get())) return;
  if (construction->IsTemporary())
    tempHedgeConstruction = construction;
  else
    Place(construction);
}

void HedgeBuilderSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) { TakeAway(data->EntityId); }

void HedgeBuilderSystem::OnPositioningEnded(const Ptr<positioning::PositioningEndedData>& data) { Replace(data->EntityId); }

void HedgeBuilderSystem::Replace(int entityId) {
  if (const auto hedge = TakeAway(entityId)) Place(hedge);
}

void HedgeBuilderSystem::Place(const Hedge& hedge) {
  hedgeByPos[hedge->Position] = hedge;
  UpdateShapesAround(hedge->Position);
}

HedgeBuilderSystem::Hedge HedgeBuilderSystem::TakeAway(int entityId) {
  if (tempHedgeConstruction && tempHedgeConstruction->EntityId == entityId) return std::exchange(tempHedgeConstruction, nullptr);
  const auto found = std::ranges::find_if(hedgeByPos, [=](const auto& entry) { return entry.second->EntityId == entityId; });
  if (found == hedgeByPos.end()) return nullptr;
  const auto [position, hedge] = *found;
  hedgeByPos.erase(found);
  UpdateShapesAround(position);
  return hedge;
}

// --- Their shapes

void HedgeBuilderSystem::UpdateShapesAround(Vector2I position) const {
  UpdateShape(position);
  for (const auto side : Direction::CardinalDirections) UpdateShape(Direction::MoveLocation(position, side));
}

void HedgeBuilderSystem::UpdateShape(Vector2I position) const {
  struct Look {
    const char* Shape;
    GridRotation Rotation;
  };
  static constexpr Look looks[]{// indexed by the sides with a neighbour, as a DirectionType
                                {"SINGLE", GridRotation::North},  {"ONESIDED", GridRotation::East},  {"ONESIDED", GridRotation::North},
                                {"CORNER", GridRotation::North},  {"ONESIDED", GridRotation::West},  {"TWOSIDED", GridRotation::East},
                                {"CORNER", GridRotation::West},   {"TCROSSING", GridRotation::East}, {"ONESIDED", GridRotation::South},
                                {"CORNER", GridRotation::East},   {"TWOSIDED", GridRotation::South}, {"TCROSSING", GridRotation::South},
                                {"CORNER", GridRotation::South},  {"TCROSSING", GridRotation::West}, {"TCROSSING", GridRotation::North},
                                {"CROSSING", GridRotation::North}};
  const auto hedge = hedgeByPos.find(position);
  if (hedge == hedgeByPos.end()) return;
  size_t neighbours = 0;
  for (const auto side : Direction::CardinalDirections)
    if (hedgeByPos.contains(Direction::MoveLocation(position, side))) neighbours |= static_cast<size_t>(side);
  const auto& [shape, rotation] = looks[neighbours];
  hedge->second->Visualization = std::string("D_HEDGE_SYSTEM_") + shape + "_01";
  hedge->second->Rotation = rotation;
}

}  // namespace vantor::hedgebuilder
