#pragma once
#include "game/Core/EventData.h"
#include "game/Core/GameEvent.h"
#include "game/Core/RecordText.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::positioning {

// Requests to place or move a construction.
ENUM(PositioningAction, StartPositioning, AbortPositioning, ConfirmPositioning, MovePosition, RotatePosition, ChangePosition,
     ChangeRotation, RefreshGridTileUsageObject, PositioningFailedInfoWindowClosed)

ENUM(PositioningEvent, PositioningStarted, PositioningChanged, PositioningEnded, PositioningAborted, PositioningForced, SelectObject,
     DeselectObject, PositioningObjectSelected, PositioningObjectDeselected, ClearTemporaryPositionedObject)

struct StartPositioningData : Object {
  // Create the event to queue when the placement is confirmed or aborted; both may be empty.
  std::function<Ptr<GameEvent>(Vector2I position, GridRotation rotation)> CreateAction;
  std::function<Ptr<GameEvent>()> AbortAction;
  int EntityId = 0;  // 0 asks for a new temporary entity of TypeId
  std::string TypeId;
  int Level = 0;                          // of a temporary entity: what comes from the inventory has one already
  std::optional<Vector2I> StartPosition;  // if unset, the entity keeps its position
  std::optional<GridRotation> StartRotation;
  bool IsAnywhere = false;    // nobody has asked for that position, so a depot looks for a street from there
  bool OpenRingMenu = false;  // at once, instead of following the finger first
  int CreditsCost = 0, EmeraldCost = 0, TYPCost = 0, REPCost = 0;  // as the player was shown them
  bool ShowConsecutiveDecorationData = false;

  std::string ToText() const override {
    return core::RecordText({{"StartPosition", StartPosition ? Value(*StartPosition) : Value()}, {"Id", EntityId}, {"TypeId", TypeId}});
  }
};

struct PositioningStartedData : Object {
  int EntityId = 0;
  bool IsValid = false;
  bool OpenRingMenu = false;

  std::string ToText() const override { return core::RecordText({{"Id", EntityId}, {"IsValid", IsValid}}); }
};

struct PositioningChangedData : Object {
  int EntityId = 0;
  bool IsValid = false;
  Vector2I NewPosition;
  GridRotation NewRotation = GridRotation::North;

  std::string ToText() const override {
    return core::RecordText({{"Id", EntityId}, {"IsValid", IsValid}, {"NewPosition", NewPosition}, {"NewRotation", NewRotation}});
  }
};

struct PositioningEndedData : Object {
  int EntityId = 0;

  std::string ToText() const override { return core::RecordText({{"Id", EntityId}}); }
};

struct PositioningObjectDeselectedData : Object {
  int EntityId = 0;
  int CreditsCost = 0;  // 0 if it is paid for already
  bool ShowConsecutiveDecorationData = false;
};

// A step of a drag, in tiles.
struct MovePositionData : Object {
  Vector2I Move;
  Vector2I MoveX4;  // the same step between even tiles, for streets

  std::string ToText() const override { return core::RecordText({{"Move", Move}}); }
};

struct RotatePositionData : Object {
  GridRotation Rotation = GridRotation::North;

  std::string ToText() const override { return core::RecordText({{"Rotation", Rotation}}); }
};

struct ChangePositionData : Object {
  Vector2I Position;

  std::string ToText() const override { return core::RecordText({{"Position", Position}}); }
};

CARRIES(PositioningAction::StartPositioning, Ptr<StartPositioningData>)
CARRIES(PositioningAction::MovePosition, Ptr<MovePositionData>)
CARRIES(PositioningAction::RotatePosition, Ptr<RotatePositionData>)
CARRIES(PositioningAction::ChangePosition, Ptr<ChangePositionData>)

CARRIES(PositioningEvent::PositioningStarted, Ptr<PositioningStartedData>)
CARRIES(PositioningEvent::PositioningChanged, Ptr<PositioningChangedData>)
CARRIES(PositioningEvent::PositioningEnded, Ptr<PositioningEndedData>)
CARRIES(PositioningEvent::PositioningAborted, int)         // entity id
CARRIES(PositioningEvent::PositioningForced, Value)        // the camera's target: an entity id or a SceneObject
CARRIES(PositioningEvent::SelectObject, int)               // entity id
CARRIES(PositioningEvent::PositioningObjectSelected, int)  // entity id
CARRIES(PositioningEvent::PositioningObjectDeselected, Ptr<PositioningObjectDeselectedData>)
CARRIES(PositioningEvent::ClearTemporaryPositionedObject, int)  // the temporary entity

}  // namespace vantor::positioning
