#pragma once
#include "game/Core/AttributeTable.h"
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}

namespace vantor::shell {
struct MapInitializedData;
}

namespace vantor::constructions {

class ConstructionContext;

// Requests to the constructions of the HQ map.
ENUM(ConstructionAction,
     InitMap,                // answered by MapInitialized
     InitConstructionTypes,  // answered by ConstructionTypesInitialized
     InitConstructions,      // answered by ConstructionsInitialized
     AddConstruction, StoreConstruction,
     StartSceneLoading,           // answered by SceneLoadedFromRoot
     StartSceneLoadingFromEvent,  // answered by SceneLoaded
     UnitSpawned, SetSelectable, SetNotSelectable, SetMovable, SetNotMovable, GetUpgradeIconState, ShowUpgradedIcon, PlayUpgradeEffect)

ENUM(ConstructionEvent, MapInitialized, ConstructionsInitialized, ConstructionRemoved, ConstructionAdded, ConstructionContextAdded,
     AddTempConstruction, UpdateConstruction, ConstructionTypesInitialized, ConstructionLevelsInitialized,
     SceneLoaded,  // also queued when the HQ has finished loading
     SceneLoadedFromRoot, ConstructionPerfabChanged, UpdateGround,
     UpdateGroundComplete,  // after every change of what stands on the map
     UpdateEducationCenter, RequestAllConnectetToExit, ResponseAllConnectedToExit, ClaimFromDepot, DepotClaimed, StartRewardTimer,
     AddUsedCar, ResetDepotVehicle, StatueUpdate, StatueUpdateComplete, SetLevel, ConsecutiveDecorationPlaced, EnableSelectionHighlight,
     DisableSelectionHighlight)

// Which buildings reach the map's exit by street.
ENUM(RoutingEvents, StreetsUpdated, ConstructionIsNotAddedToExit, ConstructionIsAddedToExit,
     ConstructionRemoved)  // also after a construction was moved

struct AddConstructionData : Object {
  Ptr<IAttributeTable> Configuration;
  std::string TypeId;
  bool IsPlacedFromInventory = false;
};

struct ConstructionAddedData : Object {
  int EntityId = 0;
  bool IsTemporary = false;                       // made for positioning, unknown to the server
  int EmeraldCost = 0, TYPCost = 0, REPCost = 0;  // what placing a temporary one costs

  std::string ToText() const override { return core::RecordText({{"EntityId", EntityId}}); }
};

struct ConstructionRemovedData : Object {
  int EntityId = 0;

  std::string ToText() const override { return core::RecordText({{"Id", EntityId}}); }
};

struct StoreConstructionData : Object {
  int EntityId = 0;

  std::string ToText() const override { return core::RecordText({{"EntityId", EntityId}}); }
};

struct ConstructionTypesInitializedData : Object {
  Ptr<List<Ptr<backend::constructiontypes::ServerConstructionType>>> ConstructionTypes;
};

struct ConstructionLevelsInitializedData : Object {
  std::map<std::string, std::vector<int>> ConstructionLevels;  // by type id: the upgrade entity of each level

  std::string ToText() const override { return "ConstructionLevels: " + core::ListText(ConstructionLevels); }
};

struct SetLevelData : Object {
  int EntityId = 0;
  int Level = 0;
};

struct StatueUpdateData : Object {
  std::string TypeId;
  int Level = 0;
};

struct ConsecutiveDecorationData : Object {
  std::string TypeId;
  Vector2I Position;
  int TempEntityId = 0;
};

// The credits that the player took.
struct DepotClaimedData : Object {
  int EntityId = 0;
  int Credits = 0;
};

CARRIES(ConstructionAction::AddConstruction, Ptr<AddConstructionData>)
CARRIES(ConstructionAction::StoreConstruction, Ptr<StoreConstructionData>)
CARRIES(ConstructionAction::UnitSpawned, int)            // the depot's entity
CARRIES(ConstructionAction::SetSelectable, std::string)  // a substring of the type ids to match
CARRIES(ConstructionAction::SetNotSelectable, std::string)
CARRIES(ConstructionAction::SetMovable, std::string)
CARRIES(ConstructionAction::SetNotMovable, std::string)
CARRIES(ConstructionAction::ShowUpgradedIcon, int)   // entity id
CARRIES(ConstructionAction::PlayUpgradeEffect, int)  // entity id; the player has looked at the upgrade

CARRIES(ConstructionEvent::MapInitialized, Ptr<shell::MapInitializedData>)
CARRIES(ConstructionEvent::ConstructionRemoved, Ptr<ConstructionRemovedData>)
CARRIES(ConstructionEvent::ConstructionAdded, Ptr<ConstructionAddedData>)
CARRIES(ConstructionEvent::ConstructionContextAdded, Ptr<ConstructionContext>)
CARRIES(ConstructionEvent::UpdateConstruction, int)
CARRIES(ConstructionEvent::ConstructionTypesInitialized, Ptr<ConstructionTypesInitializedData>)
CARRIES(ConstructionEvent::ConstructionLevelsInitialized, Ptr<ConstructionLevelsInitializedData>)
CARRIES(ConstructionEvent::UpdateEducationCenter, int)        // HQ level
CARRIES(ConstructionEvent::ResponseAllConnectedToExit, bool)  // every construction with a door reaches the map exit
CARRIES(ConstructionEvent::DepotClaimed, Ptr<DepotClaimedData>)
CARRIES(ConstructionEvent::ClaimFromDepot, int)             // the construction's id on the server
CARRIES(ConstructionEvent::AddUsedCar, std::string)         // unit type id
CARRIES(ConstructionEvent::ResetDepotVehicle, std::string)  // unit type id
CARRIES(ConstructionEvent::StatueUpdate, Ptr<StatueUpdateData>)
CARRIES(ConstructionEvent::SetLevel, Ptr<SetLevelData>)
CARRIES(ConstructionEvent::ConsecutiveDecorationPlaced, Ptr<ConsecutiveDecorationData>)
CARRIES(ConstructionEvent::EnableSelectionHighlight, Ptr<List<int>>)   // entity ids
CARRIES(ConstructionEvent::DisableSelectionHighlight, Ptr<List<int>>)  // entity ids

CARRIES(RoutingEvents::ConstructionIsNotAddedToExit, int)  // entity id
CARRIES(RoutingEvents::ConstructionIsAddedToExit, int)     // entity id

}  // namespace vantor::constructions
