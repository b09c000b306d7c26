#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Core/Listening.h"
#include "game/Shell/GameContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::realtimeoperations {

class VantorBaseObjectType;
class VantorGameObject;

// One unit of a type: free or not.
class ItemAvailableContext : public GameContext {
 public:
  Property<bool> IsAvailable;
  FIELDS(ItemAvailableContext, BASE(GameContext), IsAvailable)
};

class UnitCommandContext : public GameWindowContext {
 public:
  Property<std::string> CommandImage;
  FIELDS(UnitCommandContext, BASE(GameWindowContext), CommandImage)
};

// The depot that gives a unit type.
class UnitItemBuildingInformation : public GameContext {
 public:
  Property<int> EntityId;
  Property<bool> Built, AvailableInShop;
  Property<bool> IsUpcoming;  // a higher HQ level announces it
  Property<std::string> LockedReason, LockedData;
  Property<bool> LacksStreet;
  Property<int> RequiredPlayerLevel, RequiredConstructionLevel;
  Property<std::string> RequiredConstruction;
  FIELDS(UnitItemBuildingInformation, BASE(GameContext), EntityId, Built, AvailableInShop, IsUpcoming, LockedReason, LockedData,
         LacksStreet, RequiredPlayerLevel, RequiredConstructionLevel, RequiredConstruction)
};

// A unit type: what the player has of it and what it can do.
class UnitItemContext : public GameWindowContext, public core::Listening {
 public:
  UnitItemContext();
  explicit UnitItemContext(const std::string& type);
  ~UnitItemContext() override;

  Ref<VantorGameObject> VantorObject;  // whose ring menu the row opens

  Property<std::string> Type, Name, Path;

  Property<int> CountAvailable, CountCallable;
  Property<int> CountMaximum;  // the player's own
  Property<int> CountTotal;    // with the borrowed ones
  Collection<Ptr<ItemAvailableContext>> UnitsAvailable;
  Property<int> CountBorrowed, CountLent, CountBlockedByAutoMission;
  Property<bool> HasBorrowedUnits, HasLentUnits;
  Property<bool> BlockedByTutorial, IsUnitCategoryFree{true};
  Property<bool> IsStillNeeded;  // by the running operation, and none is there
  Property<bool> Locked{true};
  Property<std::string> LockedReason, LockedData;
  Property<Ptr<UnitItemBuildingInformation>> UnitBuilding;

  Property<int> Level{-1}, DisplayLevel{-1}, CrewAmount, UnitCost;
  Property<std::string> CommandIcon1, CommandIcon2, CommandIcon3;
  Property<bool> HasCommandIcon2, HasCommandIcon3;
  Collection<Ptr<UnitCommandContext>> UnitCommands;
  Property<bool> UnitCommandsIsSet;

  void SetCountAvailable(int count);
  void SetCountMaximum(int count);
  void SetCountBorrowed(int count);
  void SetCountLent(int count);
  Ptr<VantorBaseObjectType> GetPrototype() const;  // or null; prototypes are made again for each operation

  void OnAlert();
  void OnHelp();
  void OpenRingMenu();
  void OnOverviewItemClick();
  void OnShop();

 private:
  void AddListener(const core::Subscription& subscription) override;
  void ReadCommands(const VantorBaseObjectType& prototype);
  void UpdateUnitsAvailable();
  void RequestUpgradeData();
  void OnUpgradeDataReceived(const GameEvent& event);
  void OnUnitCountChanged();

  FIELDS_IN_SOURCE(UnitItemContext)
};

}  // namespace vantor::realtimeoperations
