#include "game/Features/Positioning/Data/GridTileUsage.h"

#include "game/Core/EntityManager.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Data/HqMap.h"

namespace vantor::positioning {

GridTileUsage::GridTileUsage(Vector2I dimensions) : dimensions(dimensions) { Clear(); }

void GridTileUsage::Clear() {
  usage.assign(static_cast<size_t>(dimensions.X * dimensions.Y), Blocked);
  for (int y = 0; y < HqMap::BuildableSize.Y; ++y)
    for (int x = 0; x < HqMap::BuildableSize.X; ++x) SetTileUsage(HqMap::BuildableStart + Vector2I(x, y), Free);
}

const int* GridTileUsage::Find(Vector2I position) const {
  const bool isInside = position.X >= 0 && position.X < dimensions.X && position.Y >= 0 && position.Y < dimensions.Y;
  return isInside ? &usage[static_cast<size_t>(position.Y * dimensions.X + position.X)] : nullptr;
}

void GridTileUsage::SetTileUsage(Vector2I position, int entityId) {
  if (int* tile = Find(position)) *tile = entityId;
}

void GridTileUsage::SetTileUsage(Vector2I origin, const Tiles& tiles, GridRotation rotation, int entityId) {
  for (const auto& tile : GridRotationUtils::Rotate(tiles, rotation)) SetTileUsage(origin + tile, entityId);
}

bool GridTileUsage::IsFree(Vector2I position) const {
  const int* tile = Find(position);
  return tile && *tile == Free;
}

bool GridTileUsage::IsFree(Vector2I origin, const Tiles& tiles, GridRotation rotation) const {
  return std::ranges::all_of(GridRotationUtils::Rotate(tiles, rotation), [&](Vector2I tile) { return IsFree(origin + tile); });
}

int GridTileUsage::GetTileUsage(Vector2I position) const {
  const int* tile = Find(position);
  return tile ? *tile : Free;
}

std::set<int> GridTileUsage::GetAllTileUsages() const {
  std::set<int> entities(usage.begin(), usage.end());
  entities.erase(entities.begin(), entities.upper_bound(Free));
  return entities;
}

std::vector<int> GridTileUsage::GetNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition,
                                                        GridRotation direction) const {
  const auto getType = [&](Vector2I position) {
    const int entity = GetTileUsage(position);
    const auto type = entity > 0 ? entityManager.GetComponent<constructions::TypeComponent>(entity) : nullptr;
    return type ? type->TypeId : "";
  };
  const std::string rootType = getType(rootPosition);
  std::vector<int> neighbours;
  if (rootType.empty()) return neighbours;
  const auto step = GridRotationUtils::GetDirection(direction);
  for (auto position = rootPosition + step; getType(position) == rootType; position += step) neighbours.push_back(GetTileUsage(position));
  return neighbours;
}

static std::vector<int> Join(std::vector<int> first, const std::vector<int>& second) {
  first.insert(first.end(), second.begin(), second.end());
  return first;
}

std::vector<int> GridTileUsage::GetHorizontalNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition) const {
  return Join(GetNeighboursOfSameType(entityManager, rootPosition, GridRotation::East),
              GetNeighboursOfSameType(entityManager, rootPosition, GridRotation::West));
}

std::vector<int> GridTileUsage::GetVerticalNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition) const {
  return Join(GetNeighboursOfSameType(entityManager, rootPosition, GridRotation::North),
              GetNeighboursOfSameType(entityManager, rootPosition, GridRotation::South));
}

}  // namespace vantor::positioning
