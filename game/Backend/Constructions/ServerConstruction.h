#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::backend::constructions {

// One building as the server reports it.
struct HQItemData : Object {
  int BuildingId = 0;
  int BuildingLevel = 0;
  int Eta = 0;  // seconds until the running timer ends
  int HeadquarterId = 0;
  int Id = 0;
  int IsInventoryServer = 0;
  int PositionX = 0;
  int PositionY = 0;
  int Coins = 0;
  int Exp = 0;
  std::string Rotation;         // "n", "e", "s" or "w"
  std::string ScheduledAction;  // "bulldoze" while it is demolished
  std::string Slug;             // the building's type
  int64_t ValidFrom = 0;
  float CreditsGainFactor = 0;
  float CreditsCapacityFactor = 0;

  bool IsInventory() const { return IsInventoryServer > 0; }
  FIELDS(HQItemData, KEY(BuildingId, "building_id"), KEY(BuildingLevel, "building_level"), KEY(Eta, "eta"),
         KEY(HeadquarterId, "headquarter_id"), Id, KEY(IsInventoryServer, "is_inventory"), KEY(PositionX, "pos_x"), KEY(PositionY, "pos_y"),
         KEY(Coins, "reward_cr"), KEY(Exp, "reward_exp"), Rotation, KEY(ScheduledAction, "scheduled_action"), Slug,
         KEY(ValidFrom, "valid_from"), KEY(CreditsGainFactor, "credits_gain_factor"), KEY(CreditsCapacityFactor, "credits_capacity_factor"))
};

// A building of the HQ, in the form that the features use.
struct ServerConstruction : Object {
  static constexpr const char* ScheduledActionDemolish = "bulldoze";

  float BuildTime = 0;  // seconds until the running build, upgrade or demolition ends; 0 without one
  bool Demolishing = false;
  bool IsInventory = false;  // stored, not on the map
  int Level = 0;             // 0 until the first build is finished
  int Coins = 0;
  int EXP = 0;
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int ServerId = 0;
  std::string TypeId;
  float CreditsGainFactor = 0;
  float CreditsCapacityFactor = 0;

  ServerConstruction() = default;
  explicit ServerConstruction(const HQItemData& item);  // throws on an unknown rotation
  FIELDS(ServerConstruction, BuildTime, Demolishing, IsInventory, Level, Coins, EXP, Position, Rotation, ServerId, TypeId,
         CreditsGainFactor, CreditsCapacityFactor)
};

}  // namespace vantor::backend::constructions
