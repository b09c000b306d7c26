#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Core/Vectors.h"

namespace vantor::constructions {

// A construction type with a door that must reach a street.
struct ConstructionInfomation : Object {
  std::string ID;
  std::vector<Vector2I> ExitTiles;
  FIELDS(ConstructionInfomation, ID, ExitTiles)
};

// The HQ scene's door data, and the tile at whose east side the streets leave the map.
class ExitTilesInformation : public Behaviour {
 public:
  std::vector<ConstructionInfomation> ConstuctionExitTilesInfomation;
  Vector2I HQExitTile;

  static Ptr<ExitTilesInformation> Get();  // null if the scene has none
  static const ConstructionInfomation* Find(const std::string& typeId);
  FIELDS(ExitTilesInformation, BASE(Behaviour), ConstuctionExitTilesInfomation, HQExitTile)
};

}  // namespace vantor::constructions
