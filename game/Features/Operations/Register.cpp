/*
 * Makes the operations feature known to the rest of the game: its systems, its types and the way
 * its map window is built. Register hands all of them over in one call, and MakeMapWindow runs
 * later, when the window model for the map is asked for. Building that window also tells the
 * tutorial, the menu bar and the shop that the map is open.
 */
#include "game/Features/Operations/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/OperationMapWindowContext.h"
#include "game/Features/Operations/Contexts/OperationObjectivesPanelContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Results/DestroyAnimatorRelatedComponents.h"
#include "game/Features/Operations/Results/MedalWindowContext.h"
#include "game/Features/Operations/Results/OperationResultDefeatWindowContext.h"
#include "game/Features/Operations/Results/OperationResultWindowContext.h"
#include "game/Features/Operations/Results/RewardAnimation.h"
#include "game/Features/Operations/Results/WaveAnimation.h"
#include "game/Features/Operations/Systems/HighlightNewAreaSystem.h"
#include "game/Features/Operations/Systems/OfflineEventTimerSystem.h"
#include "game/Features/Operations/Systems/OperationReplaySystem.h"
#include "game/Features/Operations/Systems/RealTimeEventMusicSystem.h"
#include "game/Features/Operations/Systems/RealTimeEventPoolSystem.h"
#include "game/Features/Operations/Systems/RealTimeEventStartStopSystem.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Systems/RealTimeServerSystem.h"
#include "game/Features/Operations/UI/DisableAreaAnimation.h"
#include "game/Features/Operations/UI/MapDragBehaviour.h"
#include "game/Features/Operations/UI/OutsideViewEventItem.h"
#include "game/Features/Operations/UI/OutsideViewEventsAreaManager.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"

namespace vantor::operations {

// Builds the map window around the shared map model instead of making a new one, so the state of
// the map outlives the window. The argument is not used, so data passed on opening has no effect.
static Ptr<GameWindowContext> MakeMapWindow(const Value&) {
  // The model must exist before the map is opened, as its event manager is used below without a
  // check.
  const auto map = shell::FindModel<RealTimeOperationsContext>();
  auto window = New<OperationMapWindowContext>(map, shell::FindModel<player::RegionStatusContext>());
  window->OnCheckActiveBackToHQButton();
  map->EventManager->QueueEvent(tutorial::TutorialEvent::MapIsOpen);
  // Each opening of the map queues this again, so whatever closes the map has to bring the menu
  // bar back.
  map->EventManager->QueueEvent(ui::MenuBarUIEvent::HideUI);
  map->EventManager->QueueEvent(shop::ShopUIEvent::OperationMapOpened);
  return window;
}

void Register() {
  Systems::Register<HighlightNewAreaSystem, OfflineEventTimerSystem, OperationReplaySystem, RealTimeEventMusicSystem,
                    RealTimeEventPoolSystem, RealTimeEventStartStopSystem, RealTimeOperationSystem, RealTimeServerSystem>();
  // These types have no factory here; registering a type and registering a window model are
  // separate steps.
  Types::Register<OperationMapWindowContext, OperationAreaContext, RealTimeOperationContext, OperationObjectivesPanelContext>();
  Types::Register<OperationResultWindowContext, OperationResultDefeatWindowContext, MedalWindowContext, RewardAnimation, WaveAnimation>();
  Types::Register<DestroyAnimatorRelatedComponents, DisableAreaAnimation, MapDragBehaviour, OutsideViewEventItem,
                  OutsideViewEventsAreaManager>();
  // The id must be the one with which the map is opened, or MakeMapWindow is not reached.
  ui::WindowModels::Register(OperationMapWindowContext::WindowId, MakeMapWindow);
}

}  // namespace vantor::operations
