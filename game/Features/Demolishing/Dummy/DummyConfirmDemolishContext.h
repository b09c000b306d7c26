#pragma once
#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"

namespace vantor::demolishing {

// Sample data for laying the question out without a game.
class DummyConfirmDemolishContext : public ConfirmDemolishContext {
 public:
  DummyConfirmDemolishContext();
  FIELDS(DummyConfirmDemolishContext, BASE(ConfirmDemolishContext))

 private:
  explicit DummyConfirmDemolishContext(const Ptr<GameContext>& construction);

  Ptr<GameContext> construction;  // the demolition only refers to it
};

}  // namespace vantor::demolishing
