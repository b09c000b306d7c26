/*
 * Defines the messages by which the game asks for hint arrows, and the data that goes with them.
 * The free arrow is sent a HintArrowData, which HintArrowContext copies and follows, while most
 * other arrows are switched by a bool. The order of ArrowRotation matters, because its numbers
 * index the table of angles in HintArrowContext.cpp; a new direction needs an angle at the same
 * place there.
 */
#pragma once
#include <glm/glm.hpp>

#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::engine {
// Only a Ref to it is held here, so a declaration is enough. Code that asks the target for its
// position includes the full header itself.
class SceneObject;
}

namespace vantor::hintarrow {

// Shows and hides the arrows.
ENUM(HintArrowEvents, ShowHintArrow, HideHintArrow, SetActiveHintArrow, HideAllHintArrows, ShowShopHintArrow, ShowShopPreSelectionArrow,
     ShowStreetHintArrow, ShowOPHintArrow, ShowAOPHintArrow, ShowClaimHintArrow, ShowEventHintArrow, ShowBuildingHintArrow,
     ShowDecorationHintArrow, ShowShopItemArrow, ShowEMButtonArrow, ShowRingMenuArrow, HideRingMenuArrow, ShowObjectivesHintArrow,
     ShowAlarmButtonMiddleHintArrow, ShowAlarmButtonFWHintArrow, ShowAlarmButtonAMBHintArrow, ShowAlarmItemHintArrow,
     ShowAlarmItemMiddleHintArrow, ShowFastAlertArrow, ShowResuceHelicopterArrow, ShowFireHelicopterArrow, ShowAESelect, ShowAEItemArrow,
     ShowAEStartArrow, ShowAEClaimArrow, ShowStartOperationArrow, ShowZoomArrow, ShowScrollArrow, ShowStreetBuildArrow,
     ShowRequestNewEventArrow, ShowGoToEventArrow)

ENUM(ArrowRotation, Up, Down, Left, Right, UpLeft, UpRight, DownLeft, DownRight)

// The ring menu's button at which its arrow points.
ENUM(RingMenuArrowRotation, Button01, Button02, Button04, Button05, Button06, Button08)

// What the arrow points at: an object, or else a place.
struct HintArrowData : Object {
  // The way the tip points. Down is the one value that the context may turn round, to Up, when
  // there is no room above the target.
  ArrowRotation Rotation = ArrowRotation::Up;
  // Takes precedence over TargetPosition, which counts only while this is empty.
  Ref<SceneObject> Target;
  glm::vec3 TargetPosition{};
  // Added to the target's position to place the tip, but left out when the arrow comes from below.
  // A target at (10, 0, 5) with an offset of (0, 3, 0) gives (10, 3, 5) from above and (10, 0, 5)
  // from below.
  glm::vec3 Offset{};
  // Used until the context's next Update. To avoid a jump then, it should equal the target's
  // position plus Offset.
  glm::vec3 Position{};  // where the arrow begins
};

// Ties each event to the type of its data. The bool goes straight into the arrow's flag, so the
// event that shows an arrow also hides it when sent with false. HideHintArrow, HideAllHintArrows
// and HideRingMenuArrow have no entry here.
CARRIES(HintArrowEvents::ShowHintArrow, Ptr<HintArrowData>)  // the arrow that can point at anything
CARRIES(HintArrowEvents::SetActiveHintArrow, bool)
CARRIES(HintArrowEvents::ShowShopHintArrow, bool)
CARRIES(HintArrowEvents::ShowShopPreSelectionArrow, bool)
CARRIES(HintArrowEvents::ShowStreetHintArrow, bool)
CARRIES(HintArrowEvents::ShowOPHintArrow, bool)
CARRIES(HintArrowEvents::ShowAOPHintArrow, bool)
CARRIES(HintArrowEvents::ShowClaimHintArrow, bool)
CARRIES(HintArrowEvents::ShowEventHintArrow, bool)
CARRIES(HintArrowEvents::ShowBuildingHintArrow, bool)
CARRIES(HintArrowEvents::ShowDecorationHintArrow, bool)
CARRIES(HintArrowEvents::ShowShopItemArrow, bool)
CARRIES(HintArrowEvents::ShowEMButtonArrow, bool)
CARRIES(HintArrowEvents::ShowRingMenuArrow, RingMenuArrowRotation)
CARRIES(HintArrowEvents::ShowObjectivesHintArrow, bool)
CARRIES(HintArrowEvents::ShowAlarmButtonMiddleHintArrow, bool)
CARRIES(HintArrowEvents::ShowAlarmButtonFWHintArrow, bool)
CARRIES(HintArrowEvents::ShowAlarmButtonAMBHintArrow, bool)
CARRIES(HintArrowEvents::ShowAlarmItemHintArrow, bool)
CARRIES(HintArrowEvents::ShowAlarmItemMiddleHintArrow, bool)
CARRIES(HintArrowEvents::ShowFastAlertArrow, bool)
CARRIES(HintArrowEvents::ShowResuceHelicopterArrow, bool)
CARRIES(HintArrowEvents::ShowFireHelicopterArrow, bool)
CARRIES(HintArrowEvents::ShowAESelect, bool)
CARRIES(HintArrowEvents::ShowAEItemArrow, bool)
CARRIES(HintArrowEvents::ShowAEStartArrow, bool)
CARRIES(HintArrowEvents::ShowAEClaimArrow, bool)
CARRIES(HintArrowEvents::ShowStartOperationArrow, bool)
CARRIES(HintArrowEvents::ShowZoomArrow, bool)
CARRIES(HintArrowEvents::ShowScrollArrow, bool)
CARRIES(HintArrowEvents::ShowStreetBuildArrow, bool)
CARRIES(HintArrowEvents::ShowRequestNewEventArrow, bool)
CARRIES(HintArrowEvents::ShowGoToEventArrow, bool)

}  // namespace vantor::hintarrow
