#include "game/Features/LevelUpInfo/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"

namespace vantor::levelupinfo {

void Register() {
  Systems::Register<LevelUpInfoSystem>();
  Types::Register<LevelUpInfoContext>();
}

}  // namespace vantor::levelupinfo
