#include "game/Backend/BackendSystem.h"

namespace vantor::backend {

static Ref<IBackend> runningGamesBackend;

Ptr<IBackend> GetBackend() { return runningGamesBackend.Lock(); }

void BackendSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  runningGamesBackend = Backend;
}

}  // namespace vantor::backend
