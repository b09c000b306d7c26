#include "game/Backend/Register.h"

#include "game/Backend/BackendGameConnector.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"

namespace vantor::backend {

void Register() {
  Types::Register<BackendGameConnector>();
  Types::Register<mock::MockBackendBehaviour>();
}

}  // namespace vantor::backend
