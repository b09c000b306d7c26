#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::demolishing {

// Whether and at what price a construction can be torn down.
class DemolitionContext : public GameContext {
 public:
  int EntityId = 0;
  std::string TypeId;
  bool VisitingPlayer = false;

  Property<Ref<GameContext>> Construction;  // the ConstructionContext that has it
  Property<bool> Allowed, IsLocked, IsAdjacentToBuildableArea;
  Property<int> LockData;  // the HQ level that it needs
  Property<int> CreditsCost, TYPCost, REPCost, EmeraldsCost;
  Property<float> Duration, RemainingTime;  // seconds
  Property<bool> Demolishing;
  FIELDS(DemolitionContext, BASE(GameContext), Construction, Allowed, IsLocked, IsAdjacentToBuildableArea, LockData, CreditsCost, TYPCost,
         REPCost, EmeraldsCost, Duration, RemainingTime, Demolishing)
};

}  // namespace vantor::demolishing
