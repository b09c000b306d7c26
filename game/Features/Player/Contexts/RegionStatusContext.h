#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::player {

// The strip with the player's money and where they are.
class RegionStatusContext : public GameContext {
 public:
  Property<int> Credits, EMeralds, TYP, REP;
  Property<int> ViewCreditValue, AdditiveCreditValue;  // the counting number
  Property<int> MaxCreditValue;

  Property<std::string> PlayerName, Flag;
  Property<std::string> Name;  // the region's text key
  Property<std::string> MissionName;
  FIELDS(RegionStatusContext, BASE(GameContext), Credits, EMeralds, TYP, REP, ViewCreditValue, AdditiveCreditValue, MaxCreditValue,
         PlayerName, Flag, Name, MissionName)
};

}  // namespace vantor::player
