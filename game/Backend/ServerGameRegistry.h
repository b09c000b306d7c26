#pragma once
#include "game/Backend/ServerRegistry.h"

namespace vantor::backend {

// The game's static data. The tables are kept in files on this device, and fetched again when the server has newer ones.
class ServerGameRegistry : public ServerRegistry {
 public:
  using ServerRegistry::ServerRegistry;

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;
  void Load() override;
  void OnMisfit(const std::string& key, const FormatError& error) override;
  bool MayLackEntries() const override { return true; }

 private:
  using Versions = std::map<std::string, int>;

  void Fetch(const Versions& versions);
  void Keep(const Versions& versions, const nlohmann::json& tables);
  void Store(const Versions& versions, const nlohmann::json& tables);
  void OnPreloadError(const Ptr<ErrorResponseData>& error);
};

}  // namespace vantor::backend
