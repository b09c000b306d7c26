#include "game/Features/Advertising/Register.h"

#include "game/Features/Advertising/Systems/AdvertisingSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::advertising {

void Register() { Systems::Register<AdvertisingSystem>(); }

}  // namespace vantor::advertising
