#include "game/Features/Constructions/Bindings/GridPlacementBindings.h"

#include "engine/Graphics/Model.h"
#include "game/Features/Constructions/Utils/GridWorldConverter.h"

namespace vantor::constructions {

void GridPositionBinding::Apply() {
  const auto position = GetValue().AsOr(Vector2I());
  const GridWorldConverter converter;
  if (CoordinateSystem == CoordinateSystemType::Global)
    return GetObject().SetLocalPosition(converter.ToWorldPosition(position, Height, GridCellAnchor));
  const float part = GridCellAnchor == constructions::GridCellAnchor::Center ? .5f : 1;
  const Vector2F offset(static_cast<float>(position.X) * part, static_cast<float>(position.Y) * part);
  GetObject().SetLocalPosition(converter.ToWorldOffset(offset, Height));
}

void GridRotationBinding::Apply() { GetObject().SetEulerAngles({0, 90 * static_cast<int>(GetValue().AsOr(GridRotation::North)), 0}); }

glm::vec3 GridRotationDisplacement::GetDisplacement(GridRotation rotation, Vector2I size) {
  const Vector2I displacements[]{{size.X, -size.Y}, {0, -size.X}, {0, 0}, {size.Y, 0}};
  const auto displacement = displacements[static_cast<size_t>(rotation)];
  const GridWorldConverter converter;
  return {converter.ToWorldSize(displacement.X), 0, converter.ToWorldSize(displacement.Y)};
}

void GridRotationDisplacement::Apply() {
  const auto& sources = GetSources();
  if (sources.size() < 2) return;
  GetObject().SetLocalPosition(
      GetDisplacement(sources[0]->GetValue().AsOr(GridRotation::South), sources[1]->GetValue().AsOr(Vector2I(1, 1))));
}

void TileAreaBinding::Apply() {
  const auto& sources = GetSources();
  const auto corner = sources[0]->GetValue().AsOr(Vector2I());
  const auto size = sources[1]->GetValue().AsOr(Vector2F()) / positioning::GridSettings::TileSize;
  if (size.X < 1 || size.Y < 1) return;
  GetObject().SetLocalPosition(GridWorldConverter().ToWorldOffset({static_cast<float>(corner.X), static_cast<float>(corner.Y)}));
  GetObject().GetOrAdd<Model>()->SetModelName(ModelName + " footprint=" + std::to_string(static_cast<int>(size.X)) + "x" +
                                              std::to_string(static_cast<int>(size.Y)));
}

}  // namespace vantor::constructions
