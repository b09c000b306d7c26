#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Core/ServerTime.h"

namespace vantor::units {

// The player's units by type: what exists and what is busy. The busy count may exceed the existing one.
class AvailableUnitsComponent : public EntityComponent {
 public:
  struct ExistingStats {
    int owned = 0;       // from the player's depot
    int borrowed = 0;    // lent to the player
    int depotLevel = 0;  // 0 until the depot is built

    int GetTotal() const { return owned + borrowed; }
  };
  struct BlockedStats {
    int byAutoMission = 0;
    int byEvent = 0;  // called into the running operation
    int byRent = 0;   // lent to others

    int GetTotal() const { return byAutoMission + byEvent + byRent; }
  };
  std::map<std::string, ExistingStats> ExistingUnits;
  std::map<std::string, BlockedStats> BlockedUnits;

  // Counts of a type; 0 for an unknown one.
  int GetExistingUnits(const std::string& typeId) const { return Get(ExistingUnits, typeId).GetTotal(); }
  int GetExistingOwnedUnits(const std::string& typeId) const { return Get(ExistingUnits, typeId).owned; }
  int GetExistingBorrowedUnits(const std::string& typeId) const { return Get(ExistingUnits, typeId).borrowed; }
  int GetDepotLevel(const std::string& typeId) const { return Get(ExistingUnits, typeId).depotLevel; }
  int GetBlockedUnits(const std::string& typeId) const { return Get(BlockedUnits, typeId).GetTotal(); }
  int GetBlockedUnitsByAutoMission(const std::string& typeId) const { return Get(BlockedUnits, typeId).byAutoMission; }
  int GetBlockedUnitsByEvent(const std::string& typeId) const { return Get(BlockedUnits, typeId).byEvent; }
  int GetBlockedUnitsByRent(const std::string& typeId) const { return Get(BlockedUnits, typeId).byRent; }
  int GetAvailableUnits(const std::string& typeId) const { return GetExistingUnits(typeId) - GetBlockedUnits(typeId); }
  int GetAvailableOwnedUnits(const std::string& typeId) const { return GetExistingOwnedUnits(typeId) - GetBlockedUnits(typeId); }

  int GetBlockedUnits(const std::string& typeId, bool autoMission) const {
    return autoMission ? GetBlockedUnitsByAutoMission(typeId) : GetBlockedUnitsByEvent(typeId);
  }
  std::vector<std::string> GetExistingUnitList() const {
    std::vector<std::string> typeIds;
    for (const auto& [typeId, stats] : ExistingUnits) typeIds.push_back(typeId);
    return typeIds;
  }

  void SetExistingOwnedUnits(const std::string& typeId, int count) { ExistingUnits[typeId].owned = count; }
  void SetDepotLevel(const std::string& typeId, int level) { ExistingUnits[typeId].depotLevel = level; }
  void SetExistingBorrowedUnits(const std::string& typeId, int count) { ExistingUnits[typeId].borrowed = count; }
  void SetBlockedUnitsByAutoMission(const std::string& typeId, int count) { BlockedUnits[typeId].byAutoMission = count; }
  void SetBlockedUnitsByEvent(const std::string& typeId, int count) { BlockedUnits[typeId].byEvent = count; }
  void SetBlockedUnitsByRent(const std::string& typeId, int count) { BlockedUnits[typeId].byRent = count; }
  void SetBlockedUnits(const std::string& typeId, int count, bool autoMission) {
    autoMission ? SetBlockedUnitsByAutoMission(typeId, count) : SetBlockedUnitsByEvent(typeId, count);
  }

  void ResetBlockedUnits(const std::string& typeId) { BlockedUnits.erase(typeId); }
  void ResetExistingBorrowedUnits() {
    for (auto& [typeId, stats] : ExistingUnits) stats.borrowed = 0;
  }
  void ResetBlockedUnitsByRent() {
    for (auto& [typeId, stats] : BlockedUnits) stats.byRent = 0;
  }

  FIELDS(AvailableUnitsComponent, BASE(EntityComponent))

 private:
  template <class Stats>
  static Stats Get(const std::map<std::string, Stats>& units, const std::string& typeId) {
    const auto found = units.find(typeId);
    return found == units.end() ? Stats() : found->second;
  }
};

// A loan of units between two players.
struct Loan : Object {
  int LoanId = 0;      // the server's id
  std::string UnitId;  // a unit type
  int UnitCount = 0;
  int64_t CreatedTimestamp = 0, ExpiresUnixTimestamp = 0;  // server time in seconds
  std::string PlayerName;                                  // the other player

  int64_t TimeRemaining() const { return std::max<int64_t>(0, ExpiresUnixTimestamp - ServerTime::UnixTimestamp()); }
  int64_t TimeDuration() const { return ExpiresUnixTimestamp - CreatedTimestamp; }
};

struct LoanUnitsComponent : EntityComponent {
  std::vector<Ptr<Loan>> UnitsRent;      // to others
  std::vector<Ptr<Loan>> UnitsBorrowed;  // from others

  void Reset() {
    UnitsRent.clear();
    UnitsBorrowed.clear();
  }
  FIELDS(LoanUnitsComponent, BASE(EntityComponent))
};

// On a depot: the units it gives.
struct UnitProviderComponent : EntityComponent {
  bool IsActive = false;
  int UnitCount = 0;
  std::string UnitTypeId;
  FIELDS(UnitProviderComponent, BASE(EntityComponent), IsActive, UnitCount, UnitTypeId)
};

}  // namespace vantor::units
