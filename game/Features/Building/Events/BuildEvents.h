#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::building {

// Requests to the build system. Beside each value stands its data.
ENUM(BuildAction,
     BuildConstruction,  // BuildConstructionData
     FinishBuild,        // EntityIdData
     RewardsClaimed)

ENUM(BuildEvent,
     ConstructionStarted,        // int: the construction's id on the server
     ConstructionFinished,       // int: entity id
     ConstructionRealyFinished,  // int: entity id
     FinishingBuild,             // int: entity id
     StreetNeighborCalculated,   // int: the street piece's entity
     StreetConnectedToBuilding,
     StreetConnectionChanged,           // int: entity id
     StartBuildServerRequestSent,       // TypeIdData
     StartBuildServerResponseReceived,  // TypeIdData
     FinishBuildServerRequestSent,
     FinishBuildServerResponseReceived)  // EntityIdData

// What the player chose in the ring menus over constructions.
ENUM(BuildingContextMenuEvent, OnUpgradeConstructionButtonClicked, OnReplaceBuilding, OnDestroyBuilding, OnFinishBuildButtonClicked,
     OnFinishUpgrade, OnHelp, OnResearch, OnStore, OnOpenDailyScoreTable, OnSelectDecorationRow, OnBuildConfirm, OnBuildAbort,
     OnBuildRotate,
     SelectionChanged,  // ConstructionContext, or none
     FinishBuildWindowClosed, UpgradeWindowClosed, FinishUpgradeWindowClosed,
     PositioningMenuOpened,      // PositioningChangedData
     DeactivatePositioningItem,  // int: the item's index, as below
     ActivatePositioningItem)    // int

struct BuildItemData : Object {
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int TempEntityId = 0;
};

struct BuildConstructionData : currency::CurrencyActionData {
  std::string TypeId;
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int TempEntityId = 0;                        // what stood for it while it was positioned; 0 for nothing
  std::vector<Ptr<BuildItemData>> BuildItems;  // the pieces of a street; empty for a single construction
};

}  // namespace vantor::building
