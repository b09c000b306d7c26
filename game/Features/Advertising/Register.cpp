#include "game/Features/Advertising/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Advertising/Systems/AdvertisingSystem.h"

namespace vantor::advertising {

void Register() { Systems::Register<AdvertisingSystem>(); }

}  // namespace vantor::advertising
