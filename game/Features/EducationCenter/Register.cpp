#include "game/Features/EducationCenter/Register.h"

#include "game/Features/Advertising/Systems/AdvertisingSystem.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterWindowContext.h"
#include "game/Features/EducationCenter/Systems/EducationCenterSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::educationcenter {

void Register() {
  shell::Systems::Register<EducationCenterSystem>();
  shell::Systems::Register<advertising::AdvertisingSystem>();
  Types::Register<EducationCenterWindowContext>();
}

}  // namespace vantor::educationcenter
