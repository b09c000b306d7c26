#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::realtimeoperations {
class UnitItemContext;
}

namespace vantor::rescueteamoverview {

using UnitItems = Collection<Ptr<realtimeoperations::UnitItemContext>>;

// The window with all the player's unit types, by department.
class RescueTeamWindowContext : public GameWindowContext {
 public:
  RescueTeamWindowContext();
  ~RescueTeamWindowContext() override;

  UnitItems UnitItemsAll;
  UnitItems UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT;  // only those whose depot has a street connection
  UnitItems DisplayUnitItemsF, DisplayUnitItemsR, DisplayUnitItemsP, DisplayUnitItemsT;

  // For a type that is not listed, a new locked item without units.
  Ptr<realtimeoperations::UnitItemContext> GetUnitItemContext(const std::string& typeId) const;
  void Clear();
  void OnClose();
  FIELDS_IN_SOURCE(RescueTeamWindowContext)
};

}  // namespace vantor::rescueteamoverview
