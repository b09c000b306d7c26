#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Triggers/IBackendTrigger.h"

namespace vantor::backend::triggers {

class ServerTrigger : public ServerService<IBackendTrigger> {
 public:
  using ServerService::ServerService;

  void FindAll(OnSuccess<Ptr<FindAllTriggerData>> onSuccess, OnError onError) override;
};

}  // namespace vantor::backend::triggers
