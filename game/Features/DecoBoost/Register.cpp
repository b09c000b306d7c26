#include "game/Features/DecoBoost/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/DecoBoost/Systems/DecoBoostSystem.h"

namespace vantor::decoboost {

void Register() { Systems::Register<DecoBoostSystem>(); }

}  // namespace vantor::decoboost
