#pragma once
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Ground/Contexts/GroundContext.h"
#include "game/Features/StreetBuilder/Contexts/TempStreetContext.h"

namespace vantor::constructions {

// The HQ map with all that stands on it.
class MapContext : public GameContext {
 public:
  Property<Ptr<player::PlayerStatusContext>> Player;
  Property<bool> VisitingPlayer, LoadingFinished;

  Collection<Ptr<ConstructionContext>> Constructions;
  Collection<Ptr<ConstructionContext>> Buildings, Decorations;  // the same, sorted
  Collection<Ptr<ground::GroundContext>> Grounds;
  Collection<Ptr<streetbuilder::TempStreetContext>> TempStreet;
  Collection<Ptr<DecoBoostTextContext>> DecoBoostTexts;

  Property<Vector2I> Dimensions;
  Property<float> TileSize;
  Property<std::string> GridSprite;
  Property<bool> ShowWaterDepotPlacement, HasColouredPositionArrow{true};
  FIELDS(MapContext, BASE(GameContext), Player, VisitingPlayer, LoadingFinished, Constructions, Buildings, Decorations, Grounds, TempStreet,
         DecoBoostTexts, Dimensions, TileSize, GridSprite, ShowWaterDepotPlacement, HasColouredPositionArrow)
};

}  // namespace vantor::constructions
