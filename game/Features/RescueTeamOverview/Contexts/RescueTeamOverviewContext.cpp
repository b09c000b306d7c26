#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"

#include "game/Backend/ConstructionTypes/ServerConstructionType.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::rescueteamoverview {

using constructions::ConstructionEvent;
using constructions::RoutingEvents;
using realtimeoperations::UnitItemBuildingInformation;
using realtimeoperations::UnitItemContext;

FIELDS_OF(RescueTeamOverviewContext, BASE(GameContext), windowContext)

RescueTeamOverviewContext::RescueTeamOverviewContext() : windowContext(New<RescueTeamWindowContext>()) {}

RescueTeamOverviewContext::~RescueTeamOverviewContext() = default;

void RescueTeamOverviewContext::SetEventListeners() {
  using Self = RescueTeamOverviewContext;
  realtimeoperations::GameSession::Instance().RescueTeamContext = windowContext;

  Listen(ui::MenuBarUIEvent::RescueTeamOverviewButtonClicked, &Self::OnOpen);
  Listen(units::UnitEvent::AvailableUnitsChanged, &Self::OnAvailableUnitsChanged);
  Listen(units::UnitEvent::UpdateUnits, &Self::Refresh);
  Listen(RoutingEvents::ConstructionIsAddedToExit, &Self::Refresh);
  Listen(RoutingEvents::ConstructionIsNotAddedToExit, &Self::Refresh);
  Listen(building::BuildEvent::StreetConnectionChanged, &Self::Refresh);
  Listen(ConstructionEvent::ConstructionTypesInitialized, &Self::OnConstructionTypesInitialized);
  Listen(ConstructionEvent::ConstructionAdded, &Self::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &Self::OnConstructionRemoved);
  Listen(ConstructionEvent::UpdateConstruction, &Self::Refresh);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &Self::Refresh);
  Listen(shop::ShopEvent::ShopBuildingAdded, &Self::OnShopBuildingUpdate);
  Listen(shop::ShopEvent::ShopBuildingUpdate, &Self::OnShopBuildingUpdate);
}

void RescueTeamOverviewContext::OnOpen() {
  shell::WindowManager::Instance->OpenWindow(WindowId, windowContext);
  EventManager->QueueEvent(ui::MenuBarUIEvent::HideUI);
}

// --- Queries

int RescueTeamOverviewContext::GetAvailableUnits(const std::string& typeId) const {
  return AvailableUnits ? AvailableUnits->GetAvailableUnits(typeId) : 0;
}

int RescueTeamOverviewContext::GetMaximumCountOfAvailableUnit(const std::string& typeId) const {
  const auto item = FindItem(typeId);
  return item ? item->CountMaximum.Get() : 0;
}

int RescueTeamOverviewContext::GetBorrowedCountOfAvailableUnit(const std::string& typeId) const {
  const auto item = FindItem(typeId);
  return item ? item->CountBorrowed.Get() : 0;
}

Ptr<UnitItemBuildingInformation> RescueTeamOverviewContext::GetUnitBuildingInformation(const std::string& typeId) const {
  const auto found = ConstructionList.find(typeId);
  return found == ConstructionList.end() ? nullptr : found->second;
}

bool RescueTeamOverviewContext::IsParentBuildingConnectedToStreet(const Ptr<BuildingInformation>& information) const {
  if (!information || information->EntityId <= 0 || !EntityManager->EntityIsAlive(information->EntityId)) return true;
  const auto exit = EntityManager->GetComponent<constructions::ExitComponent>(information->EntityId);
  return !exit || exit->LetsVehiclesOut();
}

Ptr<UnitItemContext> RescueTeamOverviewContext::FindItem(const std::string& typeId) const {
  const auto found = UnitItemContextPool.find(typeId);
  return found == UnitItemContextPool.end() ? nullptr : found->second;
}

Ptr<UnitItemBuildingInformation> RescueTeamOverviewContext::FindDepot(const std::string& constructionTypeId) const {
  const auto found = unitConstructionList.find(constructionTypeId);
  return found == unitConstructionList.end() ? nullptr : GetUnitBuildingInformation(found->second);
}

// --- The lists

// An unchanged list keeps its widgets, so that a refresh does not swallow a tap on them.
static void AssignIfChanged(UnitItems& shown, const std::vector<Ptr<UnitItemContext>>& items) {
  if (!std::ranges::equal(shown, items)) shown.Assign(items);
}

void RescueTeamOverviewContext::Refresh() {
  auto& window = *windowContext;
  if (!AvailableUnits) return window.Clear();

  std::vector<Ptr<UnitItem>> all;
  for (const auto& department : {UpdateUnitItemContexts(units::VantorPrototypeGroups::UnitsF, window.UnitItemsF, window.DisplayUnitItemsF),
                                 UpdateUnitItemContexts(units::VantorPrototypeGroups::UnitsR, window.UnitItemsR, window.DisplayUnitItemsR),
                                 UpdateUnitItemContexts(units::VantorPrototypeGroups::UnitsP, window.UnitItemsP, window.DisplayUnitItemsP),
                                 UpdateUnitItemContexts(units::VantorPrototypeGroups::UnitsT, window.UnitItemsT, window.DisplayUnitItemsT)})
    all.insert(all.end(), department.begin(), department.end());
  AssignIfChanged(window.UnitItemsAll, all);
}

// Returns all vehicle types of the department.
std::vector<Ptr<UnitItemContext>> RescueTeamOverviewContext::UpdateUnitItemContexts(const std::vector<std::string>& department,
                                                                                    UnitItems& callable, UnitItems& displayed) {
  std::vector<Ptr<UnitItem>> all, connected, shown;
  for (const auto& typeId : department) {
    if (typeId.find("_CAR_") == typeId.npos || typeId.starts_with("S_")) continue;
    const auto item = all.emplace_back(GetOrCreateItem(typeId));

    const auto depot = GetUnitBuildingInformation(typeId);
    const bool isConnected = IsParentBuildingConnectedToStreet(depot);
    if (isConnected) connected.push_back(item);
    if (!depot) continue;
    depot->LacksStreet = !isConnected;
    item->UnitBuilding = depot;
    item->LockedReason = isConnected ? depot->LockedReason.Get() : "not_connected";
    item->LockedData = depot->LockedData;
    const bool isUnlocked = depot->Built || depot->AvailableInShop;
    item->Locked = !isUnlocked;
    const bool isShown = isUnlocked || IsWithinReach(*depot);
    if (isShown) shown.push_back(item);
    depot->IsUpcoming = !isShown && depot->RequiredConstructionLevel <= shell::GameBehaviour::Instance->GetMaxHQLevel();
  }
  AssignIfChanged(callable, connected);
  AssignIfChanged(displayed, shown);
  return all;
}

Ptr<UnitItemContext> RescueTeamOverviewContext::GetOrCreateItem(const std::string& typeId) {
  if (const auto item = FindItem(typeId)) return item;
  const auto item = New<UnitItem>(typeId);
  SetCounts(*item);
  return UnitItemContextPool[typeId] = item;
}

void RescueTeamOverviewContext::SetCounts(UnitItem& item) const {
  const std::string& typeId = item.Type;
  item.SetCountAvailable(AvailableUnits->GetAvailableUnits(typeId));
  item.SetCountMaximum(AvailableUnits->GetExistingOwnedUnits(typeId));
  item.SetCountBorrowed(AvailableUnits->GetExistingBorrowedUnits(typeId));
  item.SetCountLent(AvailableUnits->GetBlockedUnitsByRent(typeId));
  item.CountBlockedByAutoMission = AvailableUnits->GetBlockedUnitsByAutoMission(typeId);
}

// Whether this depot is unlocked by the next HQ level at the latest.
bool RescueTeamOverviewContext::IsWithinReach(const BuildingInformation& depot) const {
  const int nextLevel = GetBackend()->HqLevel->GetCurrentHQLevel() + 1;
  return depot.RequiredConstructionLevel <= std::min(nextLevel, shell::GameBehaviour::Instance->GetMaxHQLevel());
}

// --- Units

void RescueTeamOverviewContext::OnAvailableUnitsChanged(int playerEntityId) {
  AvailableUnits = EntityManager->GetComponent<units::AvailableUnitsComponent>(playerEntityId);
  Refresh();
  for (const auto& typeId : AvailableUnits->GetExistingUnitList())
    if (const auto item = FindItem(typeId)) SetCounts(*item);
}

// --- Depots

void RescueTeamOverviewContext::OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data) {
  unitConstructionList.clear();
  for (const auto& type : *data->ConstructionTypes) {
    if (type->UnitTypeId.empty() || type->Levels.empty() || !unitConstructionList.emplace(type->TypeId, type->UnitTypeId).second) continue;
    auto& depot = ConstructionList[type->UnitTypeId];
    if (depot) continue;
    const auto& firstLevel = type->Levels.front();
    depot = New<BuildingInformation>();
    depot->RequiredPlayerLevel = firstLevel.RequiredPlayerLevel;
    depot->RequiredConstruction = firstLevel.RequiredConstruction;
    depot->RequiredConstructionLevel = firstLevel.RequiredConstructionLevel;
  }
}

void RescueTeamOverviewContext::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (visiting::Visit::IsOn) return;
  const auto typeId = constructions::GetTypeId(*EntityManager, data->EntityId);
  auto depot = FindDepot(typeId);
  if (const auto* vehicle = depot ? nullptr : units::UnitTypes::FindOfDepot(typeId))  // the server's table lacks it
    depot = ConstructionList[vehicle->Id] = New<BuildingInformation>();
  if (!depot) return;
  depot->EntityId = data->EntityId;
  depot->Built = true;
  depot->AvailableInShop = false;
  Refresh();
}

// Only the depot on record counts: the preview of a new depot is removed after the real one was added.
void RescueTeamOverviewContext::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  for (const auto& [typeId, depot] : ConstructionList) {
    if (depot->EntityId != data->EntityId) continue;
    depot->EntityId = 0;
    if (visiting::Visit::IsOn) continue;  // it has only made room for the visited HQ
    depot->Built = false;
    depot->AvailableInShop = true;
  }
}

void RescueTeamOverviewContext::OnShopBuildingUpdate(const Ptr<shop::ShopItemContext>& article) {
  if (const auto depot = FindDepot(article->ConstructionBlueprintId)) {
    depot->LockedReason = article->LockReason;
    depot->LockedData = article->LockData;
    // While the HQ is rebuilt after a visit, the shop briefly offers depots that already stand.
    if (!article->LockedByProgress && depot->EntityId <= 0) {
      depot->AvailableInShop = true;
      depot->Built = false;
    }
  }
  Refresh();
}

}  // namespace vantor::rescueteamoverview
