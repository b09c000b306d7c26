/*
 * Hands the behaviours of the toolbox to the type registry in a single call.
 */
#include "game/Toolbox/Register.h"

#include "game/Toolbox/DebugGUI.h"
#include "game/Toolbox/EntityBehaviour.h"
#include "game/Toolbox/EntityGameObjectsBehaviour.h"
#include "game/Toolbox/EntityObjectPool.h"
#include "game/Toolbox/GestureHelpers.h"
#include "game/Toolbox/GridLines.h"
#include "game/Toolbox/MeshCombining.h"
#include "game/Toolbox/Movers.h"
#include "game/Toolbox/Panels.h"
#include "game/Toolbox/PlaceBindings.h"
#include "game/Toolbox/SwingComponent.h"
#include "game/Toolbox/Switches.h"
#include "game/Toolbox/WidgetHelpers.h"
#include "game/Toolbox/XmasSetters.h"

namespace vantor::toolbox {

void Register() {
  // A new behaviour needs its name in this list and its header among the includes above, because a
  // template argument must be declared first. One header can serve several entries: Panels.h alone
  // brings HUD, Loading, Menu, MenuButton and TabMenu. The names are in alphabetical order,
  // regardless of case, which makes a missing or doubled one easy to spot.
  Types::Register<AnchorToEntityPositionBinding, ButtonTextColorChanger, CanvasRenderModeSwitcher, CatchExceptionsBehaviour,
                  CoinFXController, CombineStaticComponent, CopyButton, DebugBuildBehaviour, DebugGUI, DisableWithSceneManager,
                  DisableWithWindowManager, EntityBehaviour, EntityConfigurationBehaviour, EntityGameObjectsBehaviour, EntityObjectPool,
                  FinishAnimationOnTapBehaviour, ForwardGestureEvents, GridLines, GUI_Animation, HUD, Loading, Menu, MenuButton,
                  MeshCombineBinder, MoveObject, MoveObjectPhysically, PopupMenuParentPanel, PopupMenuPositioner, SetSiblingIndex,
                  SleepTimeoutBehaviour, SwingComponent, SwipeValidDirections, TabMenu, UIAutoScrollView, XmasActiveSetter, XmasAudioSetter,
                  XmasColorGradingSetter, XmasSceneMaterialSetter>();
}

}  // namespace vantor::toolbox
