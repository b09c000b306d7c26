#include "game/Backend/BackendSystem.h"

#include "game/Backend/Throttling.h"

namespace vantor::backend {

static Ref<IBackend> runningGamesBackend;

Ptr<IBackend> GetBackend() { return runningGamesBackend.Lock(); }

void BackendSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  runningGamesBackend = Backend;
}

void BackendSystem::AskUntilServed(MessageErrorCodes code, std::function<void(const OnError&)> ask) {
  AskUntilServed(std::move(ask), Backend->DefaultError(code));
}

void BackendSystem::AskUntilServed(std::function<void(const OnError&)> ask, const OnError& onError) {
  backend::AskUntilServed(Backend, Then(std::move(ask)), onError);
}

}  // namespace vantor::backend
