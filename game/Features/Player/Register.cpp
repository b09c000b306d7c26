#include "game/Features/Player/Register.h"

#include "game/Features/Achievements/Contexts/AchievementPopUpContext.h"
#include "game/Features/Compensation/Systems/CompensationSystem.h"
#include "game/Features/Conditions/Systems/ConditionSystem.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Currency/Systems/CurrencySystem.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/HQLevel/Systems/HqLevelSystem.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/Player/Utils/ScreenPositionBinding.h"
#include "game/Features/Upgrading/Contexts/HqLevelUpWindowContext.h"
#include "game/Shell/Systems.h"

namespace vantor::player {

void Register() {
  shell::Systems::Register<PlayerStatusSystem>();
  shell::Systems::Register<compensation::CompensationSystem>();
  shell::Systems::Register<conditions::ConditionSystem>();
  shell::Systems::Register<currency::CurrencySystem>();
  shell::Systems::Register<hqlevel::HqLevelSystem>();
  shell::Systems::Register<levelupinfo::LevelUpInfoSystem>();

  Types::Register<achievements::AchievementPopUpContext>();
  Types::Register<currency::ConfirmEmeraldsActionContext>();
  Types::Register<currency::InsufficientCreditsContext>();
  Types::Register<currency::InsufficientEmeraldsContext>();
  Types::Register<currency::InsufficientREPContext>();
  Types::Register<currency::InsufficientTYPContext>();
  Types::Register<flags::SelectFlagContext>();
  Types::Register<levelupinfo::LevelUpInfoContext>();
  Types::Register<PlayerContextMenuContext>();
  Types::Register<PlayerProfileWindowContext>();
  Types::Register<ScreenPositionBinding>();
  Types::Register<upgrading::HqLevelUpWindowContext>();
}

}  // namespace vantor::player
