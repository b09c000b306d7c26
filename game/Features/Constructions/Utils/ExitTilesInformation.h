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

// What the HQ's scene knows of doors, and where its streets leave the map: towards the east of the tile.
class ExitTilesInformation : public Behaviour {
 public:
  std::vector<ConstructionInfomation> ConstuctionExitTilesInfomation;
  Vector2I HQExitTile;

  static Ptr<ExitTilesInformation> Get();  // the scene's, or none
  static const ConstructionInfomation* Find(const std::string& typeId);
  FIELDS(ExitTilesInformation, BASE(Behaviour), ConstuctionExitTilesInfomation, HQExitTile)
};

}  // namespace vantor::constructions
