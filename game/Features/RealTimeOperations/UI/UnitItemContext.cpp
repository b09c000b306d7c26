#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"

#include "game/Backend/Data/ServerUpgradeType.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

FIELDS_OF(UnitItemContext, BASE(GameWindowContext), Type, Name, Path, CountAvailable, CountCallable, CountMaximum, CountTotal,
          UnitsAvailable, CountBorrowed, CountLent, CountBlockedByAutoMission, HasBorrowedUnits, HasLentUnits, BlockedByTutorial,
          IsUnitCategoryFree, IsStillNeeded, Locked, LockedReason, LockedData, UnitBuilding, Level, DisplayLevel, CrewAmount, UnitCost,
          CommandIcon1, CommandIcon2, CommandIcon3, HasCommandIcon2, HasCommandIcon3, UnitCommands, UnitCommandsIsSet, OnAlert, OnHelp,
          OpenRingMenu, OnOverviewItemClick, OnShop)

UnitItemContext::UnitItemContext() = default;

UnitItemContext::UnitItemContext(const std::string& type) : Type(type), Name("Unit." + type), Path("Icons/Squad/") {
  const auto prototype = GetPrototype();
  if (!prototype) return;
  if (const auto vehicle = As<SquadVehicle>(prototype)) CrewAmount = vehicle->CrewAmount;
  ReadCommands(*prototype);
  Listen(research::ResearchEvent::UpgradeDataFound, &UnitItemContext::OnUpgradeDataReceived);
  Listen(research::ResearchEvent::UpgradeLevelChanged, &UnitItemContext::RequestUpgradeData);
  Listen(RealTimeOperationEvent::UnitCountChanged, &UnitItemContext::OnUnitCountChanged);
  RequestUpgradeData();
}

UnitItemContext::~UnitItemContext() = default;

void UnitItemContext::AddListener(const core::Subscription& subscription) { GetEventManager()->RegisterListener(subscription); }

Ptr<VantorBaseObjectType> UnitItemContext::GetPrototype() const {
  return GameSession::Instance().PrototypeManager->Load(ActorType::AT_UNDEFINED, Type.Get());
}

void UnitItemContext::ReadCommands(const VantorBaseObjectType& prototype) {
  Property<std::string>* const icons[]{&CommandIcon1, &CommandIcon2, &CommandIcon3};
  for (const auto& offered : GameSession::Instance().GameCommandManager->GetAvailableCommandsBySquadType(prototype.GetSquadType())) {
    const auto& info = offered->GetInfo();
    if (UnitCommands.GetCount() < std::ssize(icons)) *icons[UnitCommands.GetCount()] = "Icons/CommandSprites/" + info.RingMenuIconName;
    auto command = New<UnitCommandContext>();
    command->CommandImage = info.RingMenuIconName;
    UnitCommands.Add(command);
  }
  UnitCommandsIsSet = !UnitCommands.IsEmpty();
  HasCommandIcon2 = UnitCommands.GetCount() >= 2;
  HasCommandIcon3 = UnitCommands.GetCount() >= 3;
}

// --- Counts

void UnitItemContext::SetCountAvailable(int count) {
  if (count == CountAvailable) return;
  CountAvailable = count;
  CountCallable = std::max(count, 0);
  UpdateUnitsAvailable();
}

void UnitItemContext::SetCountMaximum(int count) {
  if (count == CountMaximum) return;
  CountMaximum = count;
  UpdateUnitsAvailable();
}

void UnitItemContext::SetCountBorrowed(int count) {
  if (count == CountBorrowed) return;
  CountBorrowed = count;
  HasBorrowedUnits = count > 0;
  UpdateUnitsAvailable();
}

void UnitItemContext::SetCountLent(int count) {
  CountLent = count;
  HasLentUnits = count > 0;
}

void UnitItemContext::UpdateUnitsAvailable() {
  constexpr int fewestSlots = 5;
  CountTotal = CountMaximum + CountBorrowed;
  UnitsAvailable.Clear();
  for (int i = 0; i < std::max(fewestSlots, CountTotal.Get()); ++i) {
    auto slot = New<ItemAvailableContext>();
    slot->IsAvailable = i < CountAvailable;
    UnitsAvailable.Add(slot);
  }
}

void UnitItemContext::OnUnitCountChanged() {
  const auto operation = GameSession::Instance().Operation;
  if (!operation) return;
  IsUnitCategoryFree = !operation->UnitPool->IsFull(Type);
  IsStillNeeded = operation->UnitPool->IsMissing(Type);
}

// --- Research

void UnitItemContext::RequestUpgradeData() { GetEventManager()->QueueEvent(units::UnitAction::GetUnitUpgradeData, Type.Get()); }

void UnitItemContext::OnUpgradeDataReceived(const GameEvent& event) {
  const auto upgrade = event.CastEventDataAllowNull<Ptr<research::UpgradeData>>();
  if (!upgrade || upgrade->TypeId != Type.Get()) return;
  Level = upgrade->CurrentLevelInt;
  DisplayLevel = Level == 0 || !upgrade->CurrentLevel ? upgrade->FirstDisplayLevel : upgrade->CurrentLevel->DisplayLevel;
  if (const auto prototype = GetPrototype()) {
    prototype->Level = Level;
    prototype->DisplayLevel = DisplayLevel;
  }
  UnitCost = upgrade->GetCallInCost();
}

// --- Buttons

void UnitItemContext::OnAlert() {
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning()) return;
  if (CountAvailable > 0) {
    auto call = New<CallinUnitData>();
    call->UnitType = Type;
    call->CreditsCost = UnitCost;
    GetEventManager()->QueueEvent(RealTimeOperationEvent::UnitCallInRequestType, call);
  } else if (CountBlockedByAutoMission > 0 || CountLent > 0) {
    auto request = New<automissions::RequestedUnitItemsData>();
    request->AddItem(this, 1, 0);
    GetEventManager()->QueueEvent(automissions::AutoMissionEvent::OpenCancelAutoMissions, request);
  }
}

void UnitItemContext::OnHelp() { help::HelpContext::OpenUnitHelp(Type); }

void UnitItemContext::OpenRingMenu() {
  if (const auto unit = As<VantorMobileObject>(VantorObject)) unit->Queue<ActionOpenRingMenu>(ActionInsertMode::AIM_INSERT)->Init(0);
}

void UnitItemContext::OnOverviewItemClick() {
  const auto depot = UnitBuilding.Get();
  if (!depot) return;
  if (!depot->Built && depot->AvailableInShop)
    OnShop();
  else if (depot->EntityId > 0)
    GetEventManager()->QueueEvent(positioning::PositioningEvent::PositioningForced, depot->EntityId.Get());
  GameSession::Instance().RescueTeamContext->OnClose();
}

void UnitItemContext::OnShop() { GetEventManager()->QueueEvent(ui::MenuBarUIEvent::BuildingShopButtonClicked); }

}  // namespace vantor::realtimeoperations
