#pragma once
#include "game/Features/Constructions/Components/ConstructionComponents.h"

namespace vantor::positioning {
class GridTileUsage;
}

namespace vantor::streetbuilder {

// Drawing a street between two handles. Beside each value stands its data.
ENUM(StreetBuildingEvent, StartStreetBuilding, EndStreetBuilding,
     AwaitConfirmation,  // bool
     SetHandle,          // vec3: a place in the scene
     SetDestroyHandel, ClearTempSteet,
     AddTempStreet,  // StreetData
     RemoveFirstTempStreet,
     RemoveLastTempStreet,  // int: entity id
     PositionSet,
     MoveSelectedHandel,   // MovePositionData
     SelectedHandelMoved,  // PositioningChangedData
     DeselectHandel,
     SelectHandel,  // int: entity id
     HandelSelected, HandelDeselected,
     ChangeVisualization,  // StreetBuilderVisualizationData
     OnBuildConfirm, OnDestroyConfirm, OnBuildAbort,
     ShowBuildingContext,  // StreetMenuOpenData
     HideBuildingContext, ShowDestroyContext, HideDestroyContext,
     StreetInvalid,           // bool
     MarkAsReadyToDestroy,    // int: entity id
     UnmarkAsReadyToDestroy,  // int: entity id
     UnmarkAllAsReadyToDestroy, StreetBuilt,
     APICallRequest,  // an answer to a build request arrived
     UpdateStreets, UpdateStreetsNextFrame,
     GetTileUsage)  // GetTileUsageData

// Removing streets.
ENUM(StreetDestroyBuilderEvent, StartStreetDestruction,
     StartStreetSelection,  // int: entity id
     EndStreetDestruction,
     MarkStreet,  // int: entity id
     UnmarkStreet, DragFinish,
     ShowDestroyStreetContext,  // int: entity id
     HideDestroyContext, DestroyConfirm,
     MadeChangesToMarkedObjects)  // bool

// A way along the grid: down is towards larger Y.
ENUM(Direction, Down, Up, Left, Right)

// One end of the street that is being drawn.
struct HandelObject : Object {
  int Id = 0;
  Ptr<constructions::ConstructionComponent> ConstructionComponent;
  Ptr<constructions::PositionComponent> PositionComponent;
  Ptr<constructions::RotationComponent> RotationComponent;
  Ptr<constructions::ShapeComponent> ShapeComponent;
  Direction StreetDirection = Direction::Down;
};

struct StreetData : Object {
  int EntityId = 0;
  Vector2I Position;
  std::string Visualization;
  bool Handel = false;  // a handle, not a piece
};

struct StreetMenuOpenData : Object {
  Ptr<HandelObject> tempStrteet;
  bool IsInvalid = false;
};

struct StreetBuilderVisualizationData : Object {
  int Id = 0;  // a piece's or handle's entity
  std::string Visualization;
};

// Asks for the occupied tiles; the answer comes at once.
struct GetTileUsageData : Object {
  std::function<void(const positioning::GridTileUsage& usage)> Callback;
};

}  // namespace vantor::streetbuilder
