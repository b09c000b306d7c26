#pragma once
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {
class ConstructionContext;
}

namespace vantor::core {
struct EntityIdData;
struct TypeIdData;
}  // namespace vantor::core

namespace vantor::positioning {
struct PositioningChangedData;
}

namespace vantor::building {

// Requests to the build system.
ENUM(BuildAction, BuildConstruction, FinishBuild, RewardsClaimed)

ENUM(BuildEvent, ConstructionStarted, ConstructionFinished, ConstructionRealyFinished, FinishingBuild, StreetNeighborCalculated,
     StreetConnectedToBuilding, StreetConnectionChanged, StartBuildServerResponseReceived, FinishBuildServerRequestSent,
     FinishBuildServerResponseReceived, ConstructionRefused)

// What the player chose in the ring menus over constructions.
ENUM(BuildingContextMenuEvent, OnUpgradeConstructionButtonClicked, OnReplaceBuilding, OnFinishBuildButtonClicked, OnFinishUpgrade, OnHelp,
     OnResearch, OnStore, OnOpenDailyScoreTable, OnSelectDecorationRow, OnBuildConfirm, OnBuildAbort, OnBuildRotate, SelectionChanged,
     FinishBuildWindowClosed, UpgradeWindowClosed, FinishUpgradeWindowClosed, PositioningMenuOpened, DeactivatePositioningItem,
     ActivatePositioningItem)

struct BuildItemData : Object {
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int TempEntityId = 0;
};

struct BuildConstructionData : currency::CurrencyActionData {
  std::string TypeId;
  Vector2I Position;
  GridRotation Rotation = GridRotation::North;
  int TempEntityId = 0;                        // the temporary entity used for positioning, or 0
  std::vector<Ptr<BuildItemData>> BuildItems;  // the pieces of a street; empty for a single construction

  std::string ToText() const override { return core::RecordText({{"TypeId", TypeId}, {"Position", Position}, {"Rotation", Rotation}}); }
};

CARRIES(BuildAction::BuildConstruction, Ptr<BuildConstructionData>)
CARRIES(BuildAction::FinishBuild, Ptr<core::EntityIdData>)

CARRIES(BuildEvent::ConstructionStarted, int)        // the construction's id on the server
CARRIES(BuildEvent::ConstructionFinished, int)       // entity id
CARRIES(BuildEvent::ConstructionRealyFinished, int)  // entity id
CARRIES(BuildEvent::FinishingBuild, int)             // entity id
CARRIES(BuildEvent::StreetNeighborCalculated, int)   // the street piece's entity
CARRIES(BuildEvent::StreetConnectionChanged, int)    // entity id
CARRIES(BuildEvent::ConstructionRefused, Ptr<core::TypeIdData>)
CARRIES(BuildEvent::StartBuildServerResponseReceived, Ptr<core::TypeIdData>)
CARRIES(BuildEvent::FinishBuildServerResponseReceived, Ptr<core::EntityIdData>)

CARRIES(BuildingContextMenuEvent::SelectionChanged, std::optional<Ptr<constructions::ConstructionContext>>)
CARRIES(BuildingContextMenuEvent::PositioningMenuOpened, Ptr<positioning::PositioningChangedData>)
CARRIES(BuildingContextMenuEvent::DeactivatePositioningItem, int)  // the item's index
CARRIES(BuildingContextMenuEvent::ActivatePositioningItem, int)

}  // namespace vantor::building
