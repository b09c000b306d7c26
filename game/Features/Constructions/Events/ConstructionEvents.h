#pragma once
#include "game/Core/AttributeTable.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}

namespace vantor::constructions {

// Requests to the constructions of the HQ map. Beside each value stands its data.
ENUM(ConstructionAction,
     InitMap,                     // answered by MapInitialized
     InitConstructionTypes,       // answered by ConstructionTypesInitialized
     InitConstructions,           // answered by ConstructionsInitialized
     AddConstruction,             // AddConstructionData
     StoreConstruction,           // StoreConstructionData
     StartSceneLoading,           // answered by SceneLoadedFromRoot
     StartSceneLoadingFromEvent,  // answered by SceneLoaded
     UnitSpawned,                 // int: the depot's entity
     SetSelectable,               // string: a part of the type ids meant, as in the next three
     SetNotSelectable,            // string
     SetMovable,                  // string
     SetNotMovable,               // string
     SaveUpgradeIconStatus,       // UpgradeIconData
     GetUpgradeIconState,
     ShowUpgradedIcon,        // int: entity id
     PlayUpgradeEffect,       // int: entity id
     GetAutoRewardComponent)  // int: entity id

ENUM(ConstructionEvent,
     MapInitialized,  // MapInitializedData
     ConstructionsInitialized,
     ConstructionRemoved,       // ConstructionRemovedData
     ConstructionAdded,         // ConstructionAddedData
     ConstructionContextAdded,  // ConstructionContext
     AddTempConstruction, UpdateConstruction,
     ConstructionTypesInitialized,   // ConstructionTypesInitializedData
     ConstructionLevelsInitialized,  // ConstructionLevelsInitializedData
     SceneLoaded,                    // also queued when the HQ has finished loading
     SceneLoadedFromRoot, ConstructionPerfabChanged, UpdateGround,
     UpdateGroundComplete,   // after every change of the constructions
     UpdateEducationCenter,  // int: HQ level
     RequestAllConnectetToExit,
     ResponseAllConnectedToExit,  // bool: every construction with a door reaches the map exit
     ClaimFromDepot,              // int: the construction's id on the server
     StartRewardTimer,
     AddUsedCar,         // string: unit type id
     ResetDepotVehicle,  // string: unit type id
     StatueUpdate,       // StatueUpdateData
     StatueUpdateComplete,
     SetLevel,                     // SetLevelData
     ConsecutiveDecorationPlaced,  // ConsecutiveDecorationData
     EnableSelectionHighlight,     // List<int>: entity ids
     DisableSelectionHighlight)    // List<int>: entity ids

// Which buildings reach the map's exit by street.
ENUM(RoutingEvents, StreetsUpdated,
     ConstructionIsNotAddedToExit,  // int: entity id
     ConstructionIsAddedToExit,     // int: entity id
     ConstructionRemoved)           // also after a construction was moved

struct AddConstructionData : Object {
  Ptr<IAttributeTable> Configuration;
  std::string TypeId;
  bool IsPlacedFromInventory = false;
};

struct ConstructionAddedData : Object {
  int EntityId = 0;
  bool IsTemporary = false;                       // made for positioning, unknown to the server
  int EmeraldCost = 0, TYPCost = 0, REPCost = 0;  // what placing a temporary one costs
};

struct ConstructionRemovedData : Object {
  int EntityId = 0;
};

struct StoreConstructionData : Object {
  int EntityId = 0;
};

struct ConstructionTypesInitializedData : Object {
  Ptr<List<Ptr<backend::constructiontypes::ServerConstructionType>>> ConstructionTypes;
};

struct ConstructionLevelsInitializedData : Object {
  std::map<std::string, std::vector<int>> ConstructionLevels;  // by type id: the upgrade entity of each level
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

// Questions, fired at once: who knows writes the answer into the record.
struct GetInventoryAmountData : Object {
  std::string TargetTypeId;
  int Amount = 0;
};
struct GetShopItemPriceData : Object {
  std::string TargetTypeId;
  int CreditsCost = 0;
};

// The level whose upgrade icon the player has seen.
struct UpgradeIconData : Object {
  std::string BuildingId;  // a type id
  int UpdatedLevel = 0;
};

}  // namespace vantor::constructions
