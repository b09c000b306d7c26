#pragma once
#include "game/Features/Units/Contexts/UnitActionContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::realtimeoperations {

// One unit of a type: free or not.
class ItemAvailableContext : public GameContext {
 public:
  Property<bool> IsAvailable;
  FIELDS(ItemAvailableContext, BASE(GameContext), IsAvailable)
};

class UnitCommandContext : public GameWindowContext {
 public:
  Property<std::string> CommandId, CommandImage, CommandName;
  Property<bool> CommandIsAirplane;
  FIELDS(UnitCommandContext, BASE(GameWindowContext), CommandId, CommandImage, CommandName, CommandIsAirplane)
};

// The depot that gives a unit type.
class UnitItemBuildingInformation : public GameContext {
 public:
  Property<int> EntityId;
  Property<bool> Built, AvailableInShop;
  Property<std::string> LockedReason, LockedData;
  Property<int> RequiredPlayerLevel, RequiredConstructionLevel;
  Property<std::string> RequiredConstruction;
  FIELDS(UnitItemBuildingInformation, BASE(GameContext), EntityId, Built, AvailableInShop, LockedReason, LockedData, RequiredPlayerLevel,
         RequiredConstructionLevel, RequiredConstruction)
};

// A unit type: what the player has of it and what it can do.
class UnitItemContext : public GameWindowContext {
 public:
  int LocalAvailableCount = 0;  // what can still be asked for before the answers arrive

  Property<std::string> Type, Name, VehicleType, Path;
  Property<int> ListIndex;
  Property<bool> IsEvenListMember, Empty;

  Property<int> CountAvailable, CountCallable, CountMaximum, CountCalledIn;
  Collection<Ptr<ItemAvailableContext>> UnitsAvailable;
  Property<int> CountBorrowed, CountLent, CountBlockedByAutoMission, CountBlockedByRent;
  Property<bool> HasBorrowedUnits, HasLentUnits;
  Property<bool> BlockedByTutorial, IsUnitCategoryFree{true};
  Property<bool> Locked;
  Property<std::string> LockedReason, LockedData;
  Property<Ptr<UnitItemBuildingInformation>> UnitBuilding;

  Property<int> Level, DisplayLevel, LevelMaximum, CrewAmount, UnitCost;
  Property<float> UnitSpeed;
  Property<std::string> CommandIcon1, CommandIcon2, CommandIcon3, CommandIcon4;
  Property<bool> HasCommandIcon2, HasCommandIcon3, HasCommandIcon4;
  Collection<Ptr<UnitCommandContext>> UnitCommands;
  Collection<Ptr<units::UnitActionContext>> UnitActions;
  Property<bool> UnitCommandsIsSet, UnitActionsIsSet;
  Property<Ptr<units::UnitActionContext>> SelectedUnitAction;
  FIELDS(UnitItemContext, BASE(GameWindowContext), Type, Name, VehicleType, Path, ListIndex, IsEvenListMember, Empty, CountAvailable,
         CountCallable, CountMaximum, CountCalledIn, UnitsAvailable, CountBorrowed, CountLent, CountBlockedByAutoMission,
         CountBlockedByRent, HasBorrowedUnits, HasLentUnits, BlockedByTutorial, IsUnitCategoryFree, Locked, LockedReason, LockedData,
         UnitBuilding, Level, DisplayLevel, LevelMaximum, CrewAmount, UnitCost, UnitSpeed, CommandIcon1, CommandIcon2, CommandIcon3,
         CommandIcon4, HasCommandIcon2, HasCommandIcon3, HasCommandIcon4, UnitCommands, UnitActions, UnitCommandsIsSet, UnitActionsIsSet,
         SelectedUnitAction)
};

}  // namespace vantor::realtimeoperations
