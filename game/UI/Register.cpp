#include "game/UI/Register.h"

#include "game/UI/Contexts/ConfirmWindowContext.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/LocalizedFormat.h"
#include "game/UI/MessageText.h"
#include "game/UI/OpenCloseAnimations.h"
#include "game/UI/RingMenu/BesideRingMenu.h"
#include "game/UI/RingMenu/HideBehindRingMenu.h"
#include "game/UI/RingMenu/OpenCloseAnimationsForRingMenu.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "game/UI/RingMenu/RingMenuPlaces.h"
#include "game/UI/ScreenPlan.h"
#include "game/UI/StatusIcons/GlowFlicker.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "game/UI/StepAside.h"
#include "game/UI/StyleBinding.h"
#include "game/UI/TurnBinding.h"
#include "game/UI/Widgets/HorizontalScrollRectSnap.h"
#include "game/UI/Widgets/ProgressBarFlareAnimation.h"
#include "game/UI/Widgets/RevealRowBinding.h"
#include "game/UI/Widgets/ScrollPositionReseter.h"
#include "game/UI/Widgets/TapPlaceCommand.h"

namespace vantor::ui {

void Register() {
  Types::Register<BesideRingMenu, ConfirmWindowContext, GlowFlicker, HideBehindRingMenu, HorizontalScrollRectSnap, InformationWindowContext,
                  KeepClear, LocalizedFormat, MessageText, OpenCloseAnimations, OpenCloseAnimationsForRingMenu, ProgressBarFlareAnimation,
                  RevealRowBinding, RingMenuArrow, RingMenuButtonFunction, RingMenuContext, RingMenuPlace, ScrollPositionReseter,
                  StatusIconContext, StatusIcons, StepAside, StyleBinding, TapPlaceCommand, TurnBinding>();
}

}  // namespace vantor::ui
