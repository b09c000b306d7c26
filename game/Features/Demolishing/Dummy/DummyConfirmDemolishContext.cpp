#include "game/Features/Demolishing/Dummy/DummyConfirmDemolishContext.h"

#include "game/Features/Constructions/Contexts/ConstructionContext.h"

namespace vantor::demolishing {

static Ptr<DemolitionContext> MakeSampleDemolition(const Ptr<GameContext>& construction) {
  const auto demolition = New<DemolitionContext>(construction, 0, "CA_01");
  demolition->Allowed = true;
  demolition->CreditsCost = 1234;
  demolition->Duration = 3612;
  demolition->LockData = 4;
  return demolition;
}

DummyConfirmDemolishContext::DummyConfirmDemolishContext() : DummyConfirmDemolishContext(New<constructions::ConstructionContext>()) {}

DummyConfirmDemolishContext::DummyConfirmDemolishContext(const Ptr<GameContext>& construction)
    : ConfirmDemolishContext(MakeSampleDemolition(construction)), construction(construction) {}

}  // namespace vantor::demolishing
