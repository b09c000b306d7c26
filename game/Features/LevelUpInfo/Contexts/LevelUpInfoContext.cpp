#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"

#include "game/Features/Player/Systems/PlayerStatusSystem.h"

namespace vantor::levelupinfo {

void LevelUpInfoContext::SetLevel(int level) {
  PlayerLevel = level;
  ParagonLevel = player::PlayerStatusSystem::GetParagonLevel(level);
  HasParagonLevel = ParagonLevel > 0;
}

}  // namespace vantor::levelupinfo
