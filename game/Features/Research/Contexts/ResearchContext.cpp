#include "game/Features/Research/Contexts/ResearchContext.h"

#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::research {

using player::PlayerEvent;

void ResearchContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) {
  GameContext::Init(eventManager, entityManager);
  Rebuild();
  OnPlayerBalanceUpdated();
}

void ResearchContext::SetEventListeners() {
  Listen(ResearchEvent::ResearchStateChanged, &ResearchContext::ReadBuilding);
  ListenFor(EntityId, upgrading::UpgradeEvent::ConstructionUpgraded, &ResearchContext::ReadBuilding);
  Listen(ResearchEvent::UpgradeStarted, &ResearchContext::OnUpgradeStarted);
  Listen(ResearchEvent::UpgradeFinished, &ResearchContext::OnUpgradeFinished);
  Listen(ResearchEvent::AnotherUpgradeRunning, &ResearchContext::OnAnotherUpgradeRunning);
  Listen(ResearchEvent::UpgradeServerRequestSent, &ResearchContext::OnRequestSent);
  Listen(ResearchEvent::UpgradeServerResponseReceived, &ResearchContext::OnResponseReceived);
  Listen(PlayerEvent::PlayerBalanceUpdated, &ResearchContext::OnPlayerBalanceUpdated);
}

void ResearchContext::DeInit() {
  GameContext::DeInit();
  OnSelect(nullptr);
  RunningUpgrade = nullptr;
  FilteredUpgrades.Clear();
  Upgrades.Clear();
}

void ResearchContext::Update(float seconds) {
  constexpr float secondsBetweenChecks = 2;
  GameContext::Update(seconds);
  secondsSinceCheck += seconds;
  if (secondsSinceCheck >= secondsBetweenChecks) CheckIsResearchAvailable();
}

// --- The building and its upgrades

void ResearchContext::Rebuild() {
  ReadBuilding();
  const auto research = EntityManager->GetComponent<ResearchComponent>(EntityId);
  for (const auto& [typeId, entityId] : research->Upgrades) {
    if (FindUpgrade(entityId)) continue;
    const auto upgrade = AddSubContext<ResearchUpgradeContext>(this);
    upgrade->EntityId = entityId;
    upgrade->Init(EventManager, EntityManager);
    Upgrades.Add(upgrade);
  }
  for (const auto& upgrade : Upgrades) upgrade->Read();
  ListVehicles([](const auto& upgrade) { return !upgrade.TypeId.Get().starts_with("S_"); });
  RunningUpgrade = FindUpgrade(research->RunningUpgrade);

  CheckIsResearchAvailable();
}

void ResearchContext::ReadBuilding() {
  IsActive = EntityManager->GetComponent<ResearchComponent>(EntityId)->IsActive;
  if (const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(EntityId)) ConstructionLevel = level->Level;
}

void ResearchContext::CheckIsResearchAvailable() {
  secondsSinceCheck = 0;
  IsResearchAvailable = std::ranges::any_of(Upgrades, [](const auto& upgrade) { return upgrade->CanBeResearched(); });
}

int ResearchContext::MaxResearchConstructionLevel() const {
  const auto building = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(EntityId);
  for (int i = 0; building && i < std::ssize(building->Levels); ++i) {
    const auto lock = EntityManager->GetComponent<locking::LockedByConstructionLevelComponent>(building->Levels[i]);
    if (lock && lock->RequiredLevel > shell::GameBehaviour::Instance->GetMaxHQLevel()) return i;
  }
  return std::numeric_limits<int>::max();
}

Ptr<ResearchUpgradeContext> ResearchContext::FindUpgrade(int entityId) const {
  const auto found = std::ranges::find(Upgrades, entityId, [](const auto& upgrade) { return upgrade->EntityId; });
  return found == Upgrades.end() ? nullptr : *found;
}

// --- The list

void ResearchContext::Open() {
  Rebuild();
  SetFilterActive("F_");
}

// Vehicles of no known department come first.
static int GetDepartmentRank(const std::string& typeId) {
  int rank = 0;
  for (const char* department : {"F_", "R_", "T_", "P_"})
    if (++rank; typeId.starts_with(department)) return rank;
  return 0;
}

void ResearchContext::ListVehicles(const std::function<bool(const ResearchUpgradeContext&)>& isListed) {
  std::vector<Ptr<ResearchUpgradeContext>> listed;
  for (const auto& upgrade : Upgrades)
    if (upgrade->IsVehicle() && upgrade->NextLevel.Get() && isListed(*upgrade)) listed.push_back(upgrade);
  std::ranges::stable_sort(listed, {}, [](const auto& upgrade) {
    return std::tuple(GetDepartmentRank(upgrade->TypeId), -upgrade->Level.Get(), upgrade->NextLevel->SortIndex);
  });
  FilteredUpgrades.Assign(listed);
}

void ResearchContext::SetFilterActive(const std::string& department) {
  ListVehicles([&](const auto& upgrade) { return upgrade.TypeId.Get().starts_with(department) && upgrade.Level > 0; });
  if (GetDepartmentRank(department) > 0) {
    F_Filter = department != "F_";
    T_Filter = department != "T_";
    P_Filter = department != "P_";
    R_Filter = department != "R_";
  }

  std::vector<Ptr<ResearchUpgradeContext>> candidates;
  for (const auto& upgrade : FilteredUpgrades)
    if (upgrade->Visible && upgrade->DisplayLevel != 0) candidates.push_back(upgrade);
  std::ranges::stable_partition(candidates, [](const auto& upgrade) { return upgrade->CanBeResearched(); });
  OnSelect(candidates.empty() ? nullptr : candidates.front());
}

void ResearchContext::OnSelect(const Ptr<ResearchUpgradeContext>& upgrade) {
  for (const auto& other : Upgrades) other->Selected = other == upgrade;
  SelectedUpgrade = upgrade;
  const auto attributes = upgrade && upgrade->NextLevel.Get() ? upgrade->NextLevel->UnitSettings.Get() : nullptr;
  OnSelectAttribute(attributes && !attributes->Settings.IsEmpty() ? attributes->Settings[0] : nullptr);
}

void ResearchContext::OnSelectAttribute(const Ptr<UnitAttributeContext>& attribute) {
  if (SelectedAttribute.Get()) SelectedAttribute->Selected = false;
  SelectedAttribute = attribute;
  if (attribute) attribute->Selected = true;
}

// --- The running research

void ResearchContext::OnUpgradeStarted(const Ptr<UpgradeAddedData>& data) { RunningUpgrade = FindUpgrade(data->EntityId); }

// The finished one has a new next level, and with it new attributes.
void ResearchContext::OnUpgradeFinished(const Ptr<UpgradeFinishedData>& data) {
  if (const auto selected = SelectedUpgrade.Get(); selected && selected->EntityId == data->EntityId) OnSelect(selected);
  RunningUpgrade = nullptr;
}

// Nobody is asked to pay for finishing it who can't pay for the other one then.
void ResearchContext::OnAnotherUpgradeRunning(const Ptr<AnotherUpgradeRunningData>& data) {
  const auto running = FindUpgrade(data->RunningUpgradeEntityId);
  const auto other = data->Action->CastEventDataAllowNull<Ptr<currency::CheckBalanceData>>();
  if (!running || !other) return;
  if (other->TYPCost > TYP || other->REPCost > REP) return EventManager->QueueEvent(*data->Action);  // the payment tells what is missing
  if (!currency::InsufficientCreditsContext::TellAhead(other->CreditsCost, running->GetFinishPrice()))
    running->OnFinishUpgradeAndStartNext(data->Action);
}

// --- The balance

void ResearchContext::OnPlayerBalanceUpdated() {
  const auto balance = player::GetPlayerComponent<currency::CurrencyComponent>();
  if (!balance) return;
  Credits = balance->Credits;
  Emeralds = balance->EMeralds;
  TYP = balance->TYP;
  REP = balance->REP;
}

}  // namespace vantor::research
