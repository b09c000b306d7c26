#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Scalings/IBackendScalings.h"

namespace vantor::backend::scalings {

class ServerScalings : public ServerService<IBackendScalings> {
 public:
  using ServerService::ServerService;

  void Init(OnSuccess<Ptr<vantor::scalings::ScalingFactors>> onSuccess, OnError onError) override;
};

}  // namespace vantor::backend::scalings
