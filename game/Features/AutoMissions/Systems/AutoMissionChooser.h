#pragma once
#include "game/Backend/AutoMissions/ServerAutoMission.h"

namespace vantor::automissions {

// Picks the next mission to offer: one that tempts the player to build a depot, or one whose duration the offer still lacks.
struct AutoMissionChooser {
  using Record = Ptr<backend::automissions::ServerAutoMission>;
  using Records = std::vector<Record>;

  int HqLevel = 1;
  std::function<int(const std::string& unitTypeId)> GetOwnedUnits;
  std::function<std::optional<int>(const std::string& unitTypeId, int count)> GetDepotHqLevel;  // nullopt if no depot holds so many
  Records Offered;
  bool ReplacesDiscardedMission = false;

  Record Choose(const Records& candidates) const;  // null if none fits

 private:
  bool IsOutgrown(const backend::automissions::ServerAutoMission& record) const;
  bool CheckUnitsAvailable(const Record& record) const;
  bool IsOnlyOneBuildableDepotMissing(const Record& record) const;
  int GetHqLevelDistance(const Record& record) const;
  Record ChooseWithMissingDepot(const Records& candidates) const;
  Record ChooseByDuration(const Records& candidates) const;
};

}  // namespace vantor::automissions
