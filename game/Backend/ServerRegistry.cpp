#include "game/Backend/ServerRegistry.h"

#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

ServerRegistry::ServerRegistry(ServerBackend* backend) : backend(backend) {}

void ServerRegistry::OnAuth() {
  isAuthenticated = true;
  if (!isLoaded && !waiting.empty()) Load();
}

void ServerRegistry::WhenLoaded(std::function<void()> call, OnError onError) {
  if (isLoaded) return call();
  waiting.push_back({std::move(call), std::move(onError)});
  if (isAuthenticated && waiting.size() == 1) Load();
}

void ServerRegistry::Finish(const Ptr<ErrorResponseData>& error) {
  if (isLoaded) return;  // a waiting reader failed, not the load
  isLoaded = !error;
  ErrorCollector errors;
  for (const auto& entry : std::exchange(waiting, {})) errors.Run([&] { error ? entry.OnError(error) : entry.Call(); });
  errors.Finish();
}

// A type mismatch or a throwing reader fails only this read.
void ServerRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  const auto answer = [=, this] {
    try {
      receiver(ServerRegistryDataUtils::FetchRegistryData(values, key));
    } catch (const Error& error) {
      Logger<ServerRegistry>().LogError("Code | Exception in onSuccess method after request: {0}: {1}", key, error.what());
      onError(New<ErrorResponseData>("1", error.what()));
    }
  };
  WhenLoaded(answer, onError);
}

}  // namespace vantor::backend
