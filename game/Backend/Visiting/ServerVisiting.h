#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Visiting/IBackendVisiting.h"

namespace vantor::backend::visiting {

class ServerVisiting : public ServerService<IBackendVisiting> {
 public:
  using ServerService::ServerService;

  void GetPlayerCounters(int playerId, OnSuccess<Ptr<PlayerCountersResponseData>> onSuccess, OnError onError) override;
  void VisitPlayer(int playerId, OnSuccess<Ptr<HqVisitResponseData>> onSuccess, OnError onError) override;
};

}  // namespace vantor::backend::visiting
