#pragma once
#include "game/Core/Vectors.h"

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
     APICallRequest,  // TypeIdData: the server has answered a request to build this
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

// A piece of the street that is being drawn, or the handle at one of its ends.
struct StreetData : Object {
  int EntityId = 0;
  Vector2I Position;
  std::string Visualization;
  bool Handel = false;
};

struct StreetMenuOpenData : Object {
  Vector2I Position;  // of the handle that was let go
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
