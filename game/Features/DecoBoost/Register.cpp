#include "game/Features/DecoBoost/Register.h"

#include "game/Features/DecoBoost/Systems/DecoBoostSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::decoboost {

void Register() { Systems::Register<DecoBoostSystem>(); }

}  // namespace vantor::decoboost
