#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::units {

// The player's units by type: what exists and what is busy. More can be busy than exist.
class AvailableUnitsComponent : public EntityComponent {
 public:
  struct ExistingStats {
    int owned = 0;     // from the player's depots
    int borrowed = 0;  // lent to the player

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
  int GetBlockedUnits(const std::string& typeId) const { return Get(BlockedUnits, typeId).GetTotal(); }
  int GetBlockedUnitsByAutoMission(const std::string& typeId) const { return Get(BlockedUnits, typeId).byAutoMission; }
  int GetBlockedUnitsByEvent(const std::string& typeId) const { return Get(BlockedUnits, typeId).byEvent; }
  int GetBlockedUnitsByRent(const std::string& typeId) const { return Get(BlockedUnits, typeId).byRent; }
  int GetAvailableUnits(const std::string& typeId) const { return GetExistingUnits(typeId) - GetBlockedUnits(typeId); }
  int GetAvailableOwnedUnits(const std::string& typeId) const { return GetExistingOwnedUnits(typeId) - GetBlockedUnits(typeId); }

  void SetExistingOwnedUnits(const std::string& typeId, int count) { ExistingUnits[typeId].owned = count; }
  void ResetBlockedUnits(const std::string& typeId) { BlockedUnits.erase(typeId); }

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
  int LoanId = 0;      // on the server
  std::string UnitId;  // a unit type
  int UnitCount = 0;
  int64_t CreatedTimestamp = 0, ExpiresUnixTimestamp = 0;  // server time in seconds
  std::string PlayerName;                                  // the other player
};

struct LoanUnitsComponent : EntityComponent {
  std::vector<Ptr<Loan>> UnitsRent;      // to others
  std::vector<Ptr<Loan>> UnitsBorrowed;  // from others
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
