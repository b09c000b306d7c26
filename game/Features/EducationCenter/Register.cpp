#include "game/Features/EducationCenter/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/EducationCenter/Components/EducationCenter.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterWindowContext.h"
#include "game/Features/EducationCenter/Systems/EducationCenterSystem.h"

namespace vantor::educationcenter {

void Register() {
  Systems::Register<EducationCenterSystem>();
  Types::Register<EducationCenter, EducationCenterWindowContext>();
}

}  // namespace vantor::educationcenter
