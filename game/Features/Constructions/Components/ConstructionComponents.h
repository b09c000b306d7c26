#pragma once
#include <algorithm>
#include <array>

#include "game/Core/EntityComponent.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {

struct ConstructionComponent : EntityComponent {
  int ConstructionId = 0;  // the server's id; 0 until the server has assigned one
  FIELDS(ConstructionComponent, BASE(EntityComponent), ConstructionId)
};

struct TypeComponent : EntityComponent {
  std::string TypeId;  // "B_HQ", "D_STREET_01"
  FIELDS(TypeComponent, BASE(EntityComponent), TypeId)
};

struct VisualizationComponent : EntityComponent {
  std::string Visualization;  // the model's name
  FIELDS(VisualizationComponent, BASE(EntityComponent), Visualization)
};

struct PositionComponent : EntityComponent {
  Vector2I Position;  // the footprint's origin
  FIELDS(PositionComponent, BASE(EntityComponent), Position)
};

struct RotationComponent : EntityComponent {
  GridRotation Rotation = GridRotation::North;
  FIELDS(RotationComponent, BASE(EntityComponent), Rotation)
};

struct ShapeComponent : EntityComponent {
  std::vector<Vector2I> Tiles;  // the footprint, relative to the position and not rotated

  // The distance between the outermost tiles: one less than the footprint's extent.
  int GetWidth() const { return Span(&Vector2I::X); }
  int GetHeight() const { return Span(&Vector2I::Y); }
  FIELDS(ShapeComponent, BASE(EntityComponent), Tiles)

 private:
  int Span(int Vector2I::* axis) const {
    if (Tiles.empty()) return 0;
    const auto [smallest, largest] = std::ranges::minmax(Tiles, {}, axis);
    return largest.*axis - smallest.*axis;
  }
};

// How a street piece meets its neighbours.
struct StreetComponent : EntityComponent {
  std::array<bool, 4> OpenWays{};  // north, south, west, east; open if there is a piece 2 tiles away or the map's exit
  int N_StreetId = -1, S_StreetId = -1, W_StreetId = -1, O_StreetId = -1;  // the neighbours' entities
  bool IsEndPoint = false;                                                 // lies on the map's exit

  bool AllWaysSet() const { return std::ranges::count(OpenWays, true) == 4; }
  FIELDS(StreetComponent, BASE(EntityComponent))
};

// The door through which a building meets the streets.
struct ExitComponent : EntityComponent {
  bool HasAnExit = false;
  std::vector<Vector2I> ExitTilesList;
  int StreetEntityID = 0;            // the street piece at the door
  bool IsConnectedToStreet = false;  // the door touches a street
  bool IsConnectedToExit = false;    // a route leads on to the map's exit

  bool LetsVehiclesOut() const { return !HasAnExit || IsConnectedToExit; }
  FIELDS(ExitComponent, BASE(EntityComponent), HasAnExit, ExitTilesList)
};

struct UniqueComponent : EntityComponent {
  bool Unique = false;  // may stand only once on the map
  bool HasBeenBought = false;
  FIELDS(UniqueComponent, BASE(EntityComponent), Unique, HasBeenBought)
};

// On the HQ: the areas of the operation map that its levels unlock.
struct UnlockedAreaComponent : EntityComponent {
  std::vector<std::string> UnlockedAreas;    // by HQ level, from level 1
  std::vector<std::string> UnlockableAreas;  // from level 2; empty or "none" opens nothing
  FIELDS(UnlockedAreaComponent, BASE(EntityComponent), UnlockedAreas, UnlockableAreas)
};

}  // namespace vantor::constructions
