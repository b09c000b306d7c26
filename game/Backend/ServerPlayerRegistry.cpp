#include "game/Backend/ServerPlayerRegistry.h"

#include <nlohmann/json.hpp>

#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"

namespace vantor::backend {

ServerPlayerRegistry::ServerPlayerRegistry(ServerBackend* backend, int playerId) : backend(backend), playerId(playerId) {}

void ServerPlayerRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  const auto fullKey = "player." + std::to_string(playerId) + "." + key;
  backend->Send(
      RequestKind::Read, "get/index", {{"json", nlohmann::json::array({fullKey}).dump()}},
      [=](const nlohmann::json& data) { receiver(ServerRegistryDataUtils::FetchRegistryData(data, fullKey, true)); }, std::move(onError));
}

void ServerPlayerRegistry::Write(const std::string& key, nlohmann::json, OnSuccess<bool>, OnError onError) {
  onError(New<ErrorResponseData>("READ_ONLY", key));
}
void ServerPlayerRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend
