#pragma once
#include <glm/glm.hpp>

#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::hintarrow {

// Shows and hides the arrows. Where nothing else stands, the data tells whether the arrow is shown (bool).
ENUM(HintArrowEvents,
     ShowHintArrow,  // HintArrowData: the arrow that can point at anything
     HideHintArrow,  // no data
     SetActiveHintArrow,
     HideAllHintArrows,  // no data
     ShowShopHintArrow, ShowShopPreSelectionArrow, ShowStreetHintArrow, ShowOPHintArrow, ShowAOPHintArrow, ShowClaimHintArrow,
     ShowEventHintArrow, ShowBuildingHintArrow, ShowDecorationHintArrow, ShowShopItemArrow, ShowEMButtonArrow,
     ShowRingMenuArrow,  // RingMenuArrowRotation
     HideRingMenuArrow,  // no data
     ShowObjectivesHintArrow, ShowAlarmButtonMiddleHintArrow, ShowAlarmButtonFWHintArrow, ShowAlarmButtonAMBHintArrow,
     ShowAlarmItemHintArrow, ShowAlarmItemMiddleHintArrow, ShowFastAlertArrow, ShowResuceHelicopterArrow, ShowFireHelicopterArrow,
     ShowAESelect, ShowAEItemArrow, ShowAEStartArrow, ShowAEClaimArrow, ShowStartOperationArrow, ShowZoomArrow, ShowScrollArrow,
     ShowStreetBuildArrow, ShowRequestNewEventArrow, ShowGoToEventArrow)

ENUM(ArrowRotation, Up, Down, Left, Right, UpLeft, UpRight, DownLeft, DownRight)

// The ring menu's button at which its arrow points.
ENUM(RingMenuArrowRotation, Button01, Button02, Button04, Button05, Button06, Button08)

// What the arrow points at: an object, or else a place.
struct HintArrowData : Object {
  ArrowRotation Rotation = ArrowRotation::Up;
  Ref<SceneObject> Target;
  glm::vec3 TargetPosition{};
  glm::vec3 Offset{};
  glm::vec3 Position{};  // where the arrow begins
};

}  // namespace vantor::hintarrow
