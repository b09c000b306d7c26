#include "game/Features/Positioning/Systems/PositioningSystem.h"

#include "game/Features/Constructions/Components/ConstructionComponents.h"

namespace vantor::positioning {

using namespace constructions;

void PositioningSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ConstructionEvent::MapInitialized, &PositioningSystem::OnMapInitialized);
  Listen(ConstructionEvent::ConstructionAdded, &PositioningSystem::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &PositioningSystem::OnConstructionRemoved);
}

void PositioningSystem::OnMapInitialized(const Ptr<shell::MapInitializedData>& data) {
  GridTileUsage = New<positioning::GridTileUsage>(data->Dimensions);
}

void PositioningSystem::OnConstructionAdded(const Ptr<ConstructionAddedData>& data) {
  if (!data->IsTemporary) SetTileUsage(data->EntityId, data->EntityId);
}

void PositioningSystem::OnConstructionRemoved(const Ptr<ConstructionRemovedData>& data) {
  SetTileUsage(data->EntityId, GridTileUsage::Free);
}

void PositioningSystem::SetTileUsage(int constructionId, int usedBy) {
  const auto position = EntityManager->GetComponent<PositionComponent>(constructionId);
  const auto rotation = EntityManager->GetComponent<RotationComponent>(constructionId);
  const auto shape = EntityManager->GetComponent<ShapeComponent>(constructionId);
  if (GridTileUsage && position && rotation && shape) {
    GridTileUsage->SetTileUsage(position->Position, shape->Tiles, rotation->Rotation, usedBy);
  }
}

}  // namespace vantor::positioning
