#include "game/Backend/Cheats/ServerCheats.h"

namespace vantor::backend::cheats {

void ServerCheats::ResetWorld(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Change("hq/reset", {}, [=] { onSuccess(true); }, onError);
}

}  // namespace vantor::backend::cheats
