#pragma once
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::cheats {

// The live server grants no cheats.
class ServerCheats : public ServerService<IBackendCheats> {
 public:
  using ServerService::ServerService;

  void AddCredits(int amount, OnSuccess<Ptr<AddCreditsResponseData>> onSuccess, OnError onError) override { Refuse(onError); }
  void AddEmeralds(int amount, OnSuccess<Ptr<AddEmeraldsResponseData>> onSuccess, OnError onError) override { Refuse(onError); }
  void AddXP(int amount, OnSuccess<Ptr<AddXPResponseData>> onSuccess, OnError onError) override { Refuse(onError); }
  void ResetWorld(OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  static void Refuse(const OnError& onError) { onError(New<ErrorResponseData>("1", "Not available on server.")); }
};

}  // namespace vantor::backend::cheats
