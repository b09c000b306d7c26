#include "game/Backend/Constructions/ServerConstruction.h"

#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::backend::constructions {

ServerConstruction::ServerConstruction(const HQItemData& item)
    : BuildTime(static_cast<float>(item.Eta)),
      Demolishing(item.ScheduledAction == ScheduledActionDemolish),
      IsInventory(item.IsInventory()),
      Level(item.BuildingLevel),
      Coins(item.Coins),
      EXP(item.Exp),
      Position(item.PositionX, item.PositionY),
      Rotation(positioning::GridRotationConversion::FromBackendString(item.Rotation)),
      ServerId(item.Id),
      TypeId(item.Slug),
      CreditsGainFactor(item.CreditsGainFactor),
      CreditsCapacityFactor(item.CreditsCapacityFactor) {}

}  // namespace vantor::backend::constructions
