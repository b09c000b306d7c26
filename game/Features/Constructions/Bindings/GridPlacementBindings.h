#pragma once
#include "engine/Binding/DataProvider.h"
#include "game/Features/Constructions/Data/GridCellAnchor.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {

ENUM(CoordinateSystemType, Global, Local)

// Puts its object onto a tile of the map, or of the construction above it.
class GridPositionBinding : public PathBinding {
 public:
  CoordinateSystemType CoordinateSystem = CoordinateSystemType::Global;
  constructions::GridCellAnchor GridCellAnchor = constructions::GridCellAnchor::Center;
  float Height = 0;
  FIELDS(GridPositionBinding, BASE(PathBinding), CoordinateSystem, GridCellAnchor, Height)

 protected:
  void Apply() override;
};

// The place of a tile, for other bindings. A local one is flat: right, forwards and up.
class GridPositionFormatter : public DataProvider {
 public:
  CoordinateSystemType CoordinateSystem = CoordinateSystemType::Global;
  constructions::GridCellAnchor GridCellAnchor = constructions::GridCellAnchor::Center;
  float Height = 0;
  FIELDS(GridPositionFormatter, BASE(DataProvider), CoordinateSystem, GridCellAnchor, Height)

 protected:
  engine::Value Compute() const override;
};

// Applies the construction's rotation to its object.
class GridRotationBinding : public PathBinding {
 public:
  static glm::quat ToWorldRotation(GridRotation rotation);
  FIELDS(GridRotationBinding, BASE(PathBinding))

 protected:
  void Apply() override;
};

// The same rotation, for other bindings.
class GridRotationFormatter : public DataProvider {
 public:
  FIELDS(GridRotationFormatter, BASE(DataProvider))

 protected:
  engine::Value Compute() const override;
};

// Moves a rotated construction back over its tiles, since it is modelled beside the corner that it rotates about. The paths are "Rotation,
// SizeInTiles".
class GridRotationDisplacement : public PathBinding {
 public:
  static glm::vec3 GetDisplacement(GridRotation rotation, Vector2I size);
  FIELDS(GridRotationDisplacement, BASE(PathBinding))

 protected:
  void Apply() override;
};

// Lays a model that fits every footprint over a rectangle of a construction's tiles.
// The path names the first tile and the size in units: "Position, Size".
class TileAreaBinding : public PathBinding {
 public:
  std::string ModelName;
  FIELDS(TileAreaBinding, BASE(PathBinding), ModelName)

 protected:
  void Apply() override;
};

// Sets its object's world position from the context.
class ScenePositionBinding : public PathBinding {
 public:
  FIELDS(ScenePositionBinding, BASE(PathBinding))

 protected:
  void Apply() override { GetObject().SetPosition(GetValue().AsOr(glm::vec3(0))); }
};

}  // namespace vantor::constructions
