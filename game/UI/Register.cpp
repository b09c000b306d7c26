#include "game/UI/Register.h"

#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/Player/Utils/ScreenPositionBinding.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/UI/RingMenu/OpenCloseAnimationsForRingMenu.h"
#include "game/UI/RingMenu/RingMenuPlaces.h"
#include "game/UI/StyleBinding.h"
#include "game/UI/TurnBinding.h"

namespace vantor::ui {

void Register() {
  Types::Register<OpenCloseAnimations>();
  Types::Register<OpenCloseAnimationsForRingMenu>();
  Types::Register<player::ScreenPositionBinding>();
  Types::Register<RingMenuArrow>();
  Types::Register<RingMenuButtonFunction>();
  Types::Register<RingMenuPlace>();
  Types::Register<StyleBinding>();
  Types::Register<TurnBinding>();

  // The models of the screens here, so that these can be checked against them.
  Types::Register<automissions::AutoMissionsContext>();
  Types::Register<rescuebase::RescueBaseContext>();
  Types::Register<RingMenuContext>();
}

}  // namespace vantor::ui
