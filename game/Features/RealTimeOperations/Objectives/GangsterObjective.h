#pragma once
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// What the objectives for thugs and for terrorists share: turning a person into a gangster with the server's values.
class GangsterObjective : public Objective {
 protected:
  using Objective::Objective;

  static bool SetupGangster(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target, GangsterTyp type);
};

}  // namespace vantor::realtimeoperations
