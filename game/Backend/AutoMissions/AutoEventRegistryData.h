#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::automissions {

struct ServerUnitRequirement : Object {
  int Count = 0;
  std::string TypeId;
  int Coins = 0;  // per unit
  int EXP = 0;
  FIELDS(ServerUnitRequirement, KEY(Count, "number_of_units"), KEY(TypeId, "identifier"), KEY(Coins, "reward_cr"), KEY(EXP, "reward_exp"))
};

struct ServerMinimalNeededUnits : Object {
  int Count = 0;
  std::string TypeId;
  FIELDS(ServerMinimalNeededUnits, Count, TypeId)
};

// The mission is only offered to players with at most this many units of the type.
struct ServerMaxUnits : Object {
  int Count = 0;
  std::string TypeId;
  FIELDS(ServerMaxUnits, KEY(Count, "max_number_of_units"), KEY(TypeId, "identifier"))
};

// One type of mission in the game registry's "autoevents".
struct AutoEventRegistryData : Object {
  struct RewardData : Object {
    int Amount = 0;
    std::string Type;
    FIELDS(RewardData, Amount, Type)
  };
  static constexpr const char* RewardTypeCredits = "coins";
  static constexpr const char* RewardTypeEmeralds = "emeralds";
  static constexpr const char* RewardTypeExperience = "exp";

  int Duration = 0;  // minutes
  std::string Identifier;
  std::vector<ServerUnitRequirement> RequiredUnits;
  std::vector<ServerMaxUnits> MaxUnits;
  std::vector<RewardData> Rewards;
  FIELDS(AutoEventRegistryData, KEY(Duration, "duration"), KEY(Identifier, "identifier"), KEY(RequiredUnits, "forces"),
         KEY(MaxUnits, "min_max_forces"), KEY(Rewards, "rewards"))
};

}  // namespace vantor::backend::automissions
