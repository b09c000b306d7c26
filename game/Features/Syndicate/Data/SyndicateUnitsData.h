#pragma once
#include "game/Backend/Data/FormFields.h"
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// Units that members ask each other for, or lend.
struct AbstractSyndicateUnitsData : Object {
  struct Details : Object {
    int Count = 0;
    std::string UnitId;  // the unit's type
    FIELDS(Details, KEY(Count, "cnt"), KEY(UnitId, "identifier"))
  };

  std::vector<Details> units;

  void AddUnit(const std::string& typeId, int count);
  int GetUnitCount(const std::string& typeId) const;
  bool IsValid() const { return !units.empty(); }
  std::string ToText() const override;  // for the log
  FIELDS(AbstractSyndicateUnitsData, KEY(units, "forces"))
};

struct RequestSyndicateUnitsData : AbstractSyndicateUnitsData {
  std::string comment;

  backend::FormFields ToJsonDictionary() const;
  std::string ToText() const override { return "[" + comment + "], " + AbstractSyndicateUnitsData::ToText(); }
  FIELDS(RequestSyndicateUnitsData, BASE(AbstractSyndicateUnitsData), comment)
};

struct SentSyndicateUnitsData : AbstractSyndicateUnitsData {
  std::string requestId;  // of the request that these units answer

  backend::FormFields ToJsonDictionary() const;
};

// The server's answer when lent units are taken back early.
struct ReturnSyndicateUnitsData : Object {
  int emeraldsPaid = 0;
  std::string unitId;
  std::string unitsReturned;
  int shortcut = 0;  // seconds
  FIELDS(ReturnSyndicateUnitsData, KEY(emeraldsPaid, "em_paid"), KEY(unitId, "force_identifier"), KEY(unitsReturned, "units_returned"),
         KEY(shortcut, "shortcut_sec"))
};

}  // namespace vantor::syndicate
