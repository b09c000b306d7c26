#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Contexts/ResearchContexts.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::research {

static bool IsOwnedVehicleWithNextLevel(const Ptr<ResearchUpgradeContext>& upgrade) {
  return upgrade->Level > 0 && upgrade->NextLevel.Get() && upgrade->TypeId.Get().find("CAR") != std::string::npos;
}

static bool CanBeResearched(const Ptr<ResearchUpgradeContext>& upgrade) {
  return IsOwnedVehicleWithNextLevel(upgrade) && !upgrade->NextLevel->IsLocked;
}

void ResearchContext::SetEventListeners() {
  Listen(ResearchEvent::ResetResearchData, &ResearchContext::OnResetResearchData);
  Listen(ResearchEvent::AnotherUpgradeRunning, &ResearchContext::OnAnotherUpgradeRunning);
  Listen(ResearchEvent::UpgradeServerRequestSent, &ResearchContext::OnRequestSent);
  Listen(ResearchEvent::UpgradeServerResponseReceived, &ResearchContext::OnResponseReceived);
  Listen(player::PlayerEvent::ReceivePlayerEntityId, &ResearchContext::OnBalanceUpdated);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &ResearchContext::OnBalanceUpdated);
}

void ResearchContext::Update(float seconds) {
  ReadState();
  GameContext::Update(seconds);
}

void ResearchContext::ReadState() {
  if (!EntityManager->EntityIsAlive(EntityId)) return;
  const auto research = EntityManager->GetComponent<ResearchComponent>(EntityId);
  if (!research) return;
  if (const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(EntityId)) ConstructionLevel = level->Level;
  if (Upgrades.IsEmpty())
    for (const auto& [typeId, entityId] : research->Upgrades) {
      const auto upgrade = AddSubContext<ResearchUpgradeContext>();
      upgrade->EntityId = entityId;
      upgrade->Init(EventManager, EntityManager);
      upgrade->Read(this);
      Upgrades.Add(upgrade);
    }
  IsActive = research->IsActive;
  RunningUpgrade = FindUpgrade(research->RunningUpgrade);
}

void ResearchContext::OnResetResearchData() {
  ReadState();
  for (const auto& upgrade : Upgrades) upgrade->Read(this);
  IsResearchAvailable = std::ranges::any_of(Upgrades, CanBeResearched);
  EventManager->FireImmediately(ResearchEvent::UpgradesAvailable, IsResearchAvailable.Get());
}

void ResearchContext::Open() {
  OnResetResearchData();
  SetFilterActive("F_");
  EventManager->QueueEvent(player::PlayerEvent::RequestPlayerEntityId);
}

void ResearchContext::SetFilterActive(const std::string& department) {
  std::vector<Ptr<ResearchUpgradeContext>> listed;
  for (const auto& upgrade : Upgrades)
    if (upgrade->TypeId.Get().starts_with(department) && IsOwnedVehicleWithNextLevel(upgrade)) listed.push_back(upgrade);
  std::ranges::stable_sort(listed, {}, [](const auto& upgrade) { return std::pair(-upgrade->Level.Get(), upgrade->NextLevel->SortIndex); });
  FilteredUpgrades.Assign(listed);
  F_Filter = department != "F_";
  T_Filter = department != "T_";
  P_Filter = department != "P_";
  R_Filter = department != "R_";
  std::ranges::stable_partition(listed, CanBeResearched);
  OnSelect(listed.empty() ? nullptr : listed.front());
}

void ResearchContext::OnSelect(const Ptr<ResearchUpgradeContext>& upgrade) {
  for (const auto& other : Upgrades) other->Selected = other == upgrade;
  SelectedUpgrade = upgrade;
  SelectedAttribute = nullptr;
  if (!upgrade || !upgrade->NextLevel.Get()) return;
  if (const auto& attributes = upgrade->NextLevel->UnitSettings->Settings; !attributes.IsEmpty()) SelectedAttribute = attributes[0];
}

int ResearchContext::MaxResearchConstructionLevel() const {
  const auto building = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(EntityId);
  for (int i = 0; building && i < std::ssize(building->Levels); ++i) {
    const auto lock = EntityManager->GetComponent<locking::LockedByConstructionLevelComponent>(building->Levels[i]);
    if (lock && lock->RequiredLevel > shell::GameBehaviour::Instance->GetMaxHQLevel()) return i;
  }
  return std::numeric_limits<int>::max();
}

void ResearchContext::OnAnotherUpgradeRunning(const Ptr<AnotherUpgradeRunningData>& data) {
  if (const auto running = FindUpgrade(data->RunningUpgradeEntityId)) running->OnFinishUpgradeAndStartNext(data->Action);
}

void ResearchContext::OnBalanceUpdated(int playerEntityId) {
  const auto balance = playerEntityId > 0 ? EntityManager->GetComponent<currency::CurrencyComponent>(playerEntityId) : nullptr;
  if (!balance) return;
  Credits = balance->Credits;
  Emeralds = balance->EMeralds;
  TYP = balance->TYP;
  REP = balance->REP;
}

Ptr<ResearchUpgradeContext> ResearchContext::FindUpgrade(int entityId) const {
  const auto found = std::ranges::find(Upgrades, entityId, [](const auto& upgrade) { return upgrade->EntityId; });
  return found == Upgrades.end() ? nullptr : *found;
}

}  // namespace vantor::research
