/*
 * Makes the player feature known to the game: its system, the types of its contexts and binding,
 * and the source of the profile window's model.
 */
#include "game/Features/Player/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"
#include "game/Features/Player/Dummy/DummyPlayerProfileWindowContext.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/Player/Utils/PlayerProfileUtils.h"
#include "game/Features/Player/Utils/ScreenPositionBinding.h"
#include "game/UI/WindowModels.h"

namespace vantor::player {

void Register() {
  Systems::Register<PlayerStatusSystem>();
  Types::Register<PlayerContextMenuContext, PlayerProfileWindowContext, ScreenPositionBinding, DummyPlayerProfileWindowContext>();
  // Ties the model to the window's id, so the profile is fetched through FetchProfile.
  ui::WindowModels::Register(PlayerProfileWindowContext::WindowId, PlayerProfileUtils::FetchProfile);
}

}  // namespace vantor::player
