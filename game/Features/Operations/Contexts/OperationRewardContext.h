#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::operations {

class OperationRewardContext : public GameContext {
 public:
  Property<int> Credits, EMeralds, Experience, OperationPoints;
  FIELDS(OperationRewardContext, BASE(GameContext), Credits, EMeralds, Experience, OperationPoints)
};

}  // namespace vantor::operations
