#include "game/Features/Demolishing/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"
#include "game/Features/Demolishing/Dummy/DummyConfirmDemolishContext.h"
#include "game/Features/Demolishing/Systems/DemolitionSystem.h"

namespace vantor::demolishing {

void Register() {
  Systems::Register<DemolitionSystem>();
  Types::Register<ConfirmDemolishContext, DummyConfirmDemolishContext>();
}

}  // namespace vantor::demolishing
