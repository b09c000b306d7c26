#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Which objective serves which of the server's targets.
struct ObjectiveTypes {
  // Undefined, with an error in the log, for a state that the type cannot have.
  static ObjectivesKind DetermineObjectiveKind(TargetStates state, TargetTypes type);
  // The new objective listens to its hub at once. Null for a kind without a class.
  static Ptr<Objective> Create(ObjectivesKind kind, Ptr<ObjectiveTarget> definition);
  static bool HaveSameClass(ObjectivesKind first, ObjectivesKind second);
};

}  // namespace vantor::realtimeoperations
