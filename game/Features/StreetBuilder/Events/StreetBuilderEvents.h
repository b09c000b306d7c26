#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::core {
struct TypeIdData;
}

namespace vantor::positioning {
struct MovePositionData;
struct PositioningChangedData;
}  // namespace vantor::positioning

namespace vantor::streetbuilder {

// Drawing a street between two handles.
ENUM(StreetBuildingEvent, StartStreetBuilding, EndStreetBuilding, AwaitConfirmation, SetHandle, SetDestroyHandel, ClearTempSteet,
     AddTempStreet, RemoveFirstTempStreet, RemoveLastTempStreet, PositionSet, MoveSelectedHandel, SelectedHandelMoved, DeselectHandel,
     SelectHandel, HandelSelected, HandelDeselected, ChangeVisualization, OnBuildConfirm, OnDestroyConfirm, OnBuildAbort,
     ShowBuildingContext, HideBuildingContext, ShowDestroyContext, HideDestroyContext, StreetInvalid, MarkAsReadyToDestroy,
     UnmarkAsReadyToDestroy, UnmarkAllAsReadyToDestroy, StreetBuilt, APICallRequest, UpdateStreets, UpdateStreetsNextFrame, GetTileUsage,
     FinishStreetBuilding)  // builds what was drawn, and ends the mode

// Removing streets.
ENUM(StreetDestroyBuilderEvent, StartStreetDestruction, StartStreetSelection, EndStreetDestruction, MarkStreet, UnmarkStreet, DragFinish,
     ShowDestroyStreetContext, HideDestroyContext, DestroyConfirm, MadeChangesToMarkedObjects)

// A piece of the street that is being drawn, or the handle at one of its ends.
struct StreetData : Object {
  int EntityId = 0;
  Vector2I Position;
  std::string Visualization;
  bool Handel = false;
};

struct StreetMenuOpenData : Object {
  Vector2I Position;  // the position of the released handle
  bool IsInvalid = false;
};

struct StreetBuilderVisualizationData : Object {
  int Id = 0;  // a piece's or handle's entity
  std::string Visualization;
};

CARRIES(StreetBuildingEvent::AwaitConfirmation, bool)
CARRIES(StreetBuildingEvent::SetHandle, glm::vec3)  // a place in the scene
CARRIES(StreetBuildingEvent::AddTempStreet, Ptr<StreetData>)
CARRIES(StreetBuildingEvent::RemoveLastTempStreet, int)  // entity id
CARRIES(StreetBuildingEvent::MoveSelectedHandel, Ptr<positioning::MovePositionData>)
CARRIES(StreetBuildingEvent::SelectedHandelMoved, Ptr<positioning::PositioningChangedData>)
CARRIES(StreetBuildingEvent::SelectHandel, int)  // entity id
CARRIES(StreetBuildingEvent::ChangeVisualization, Ptr<StreetBuilderVisualizationData>)
CARRIES(StreetBuildingEvent::ShowBuildingContext, Ptr<StreetMenuOpenData>)
CARRIES(StreetBuildingEvent::StreetInvalid, bool)
CARRIES(StreetBuildingEvent::MarkAsReadyToDestroy, int)              // entity id
CARRIES(StreetBuildingEvent::UnmarkAsReadyToDestroy, int)            // entity id
CARRIES(StreetBuildingEvent::APICallRequest, Ptr<core::TypeIdData>)  // the server has answered a request to build this

CARRIES(StreetDestroyBuilderEvent::StartStreetSelection, int)      // entity id
CARRIES(StreetDestroyBuilderEvent::MarkStreet, int)                // entity id
CARRIES(StreetDestroyBuilderEvent::ShowDestroyStreetContext, int)  // entity id
CARRIES(StreetDestroyBuilderEvent::MadeChangesToMarkedObjects, bool)

}  // namespace vantor::streetbuilder
