#include "game/Features/Constructions/Bindings/GridPlacementBindings.h"

#include "engine/Graphics/Model.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"

namespace vantor::constructions {

static glm::vec3 ToLocalPosition(Vector2I offset, GridCellAnchor anchor, float height) {
  const float part = anchor == GridCellAnchor::Center ? .5f : 1;
  return GridWorldConverter().ToWorldOffset({static_cast<float>(offset.X) * part, static_cast<float>(offset.Y) * part}, height);
}

void GridPositionBinding::Apply() {
  const auto position = GetValue().AsOr(Vector2I());
  GetObject().SetLocalPosition(CoordinateSystem == CoordinateSystemType::Global
                                   ? GridWorldConverter().ToWorldPosition(position, Height, GridCellAnchor)
                                   : ToLocalPosition(position, GridCellAnchor, Height));
}

engine::Value GridPositionFormatter::Compute() const {
  if (!GetValue().Is<Vector2I>()) return {};
  const auto position = GetValue().As<Vector2I>();
  if (CoordinateSystem == CoordinateSystemType::Global) return GridWorldConverter().ToWorldPosition(position, Height, GridCellAnchor);
  const auto offset = ToLocalPosition(position, GridCellAnchor, Height);
  return glm::vec3(offset.x, offset.z, Height);
}

glm::quat GridRotationBinding::ToWorldRotation(GridRotation rotation) {
  return glm::angleAxis(glm::radians(90.f * static_cast<float>(rotation)), glm::vec3(0, 1, 0));
}

void GridRotationBinding::Apply() { GetObject().SetLocalRotation(ToWorldRotation(GetValue().AsOr(GridRotation::North))); }

engine::Value GridRotationFormatter::Compute() const { return GridRotationBinding::ToWorldRotation(GetValue().AsOr(GridRotation::North)); }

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
