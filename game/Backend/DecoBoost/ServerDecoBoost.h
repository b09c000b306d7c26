#pragma once
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::decoboost {

class ServerDecoBoost : public ServerService<IBackendDecoBoost> {
 public:
  using ServerService::ServerService;

  void GetDecoBoosts(OnSuccess<std::vector<Ptr<DecoBoostResponse>>> onSuccess, OnError onError) override;
  Ptr<DecoBoostResponse> GetDecoBoost(const std::string& typeId) const override;

 private:
  std::optional<std::vector<Ptr<DecoBoostResponse>>> cachedDecoBoostResponse;
};

}  // namespace vantor::backend::decoboost
