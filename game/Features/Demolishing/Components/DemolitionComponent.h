#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::demolishing {

struct DemolitionComponent : EntityComponent {
  bool AdjacentToBuildableArea = true;
  bool WaitingForBackendAnswer = false;
  int ConditionEntityId = 0;  // carries the lock; 0 for none
  int CreditsCost = 0, TYPCost = 0, REPCost = 0, EMeraldsCost = 0;
  float DemolitionTime = 0;  // in seconds; 0 is immediate
  float RemainingDemolitionTime = 0;

  bool IsDemolishing() const { return RemainingDemolitionTime > 0; }
  FIELDS(DemolitionComponent, BASE(EntityComponent), AdjacentToBuildableArea, WaitingForBackendAnswer, ConditionEntityId, CreditsCost,
         KEY(TYPCost, "DemolitionComponentTYPCost"), REPCost, EMeraldsCost, DemolitionTime, RemainingDemolitionTime)
};

}  // namespace vantor::demolishing
