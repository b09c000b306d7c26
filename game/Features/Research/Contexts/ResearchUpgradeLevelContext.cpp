#include "game/Features/Research/Contexts/ResearchUpgradeLevelContext.h"

#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Research/Components/ResearchComponents.h"

namespace vantor::research {

void ResearchUpgradeLevelContext::SetEventListeners() {
  for (const auto event : std::initializer_list<EventWith<int>>{locking::LockEvent::Locked, locking::LockEvent::Unlocked})
    ListenFor(EntityId, event, &ResearchUpgradeLevelContext::ReadLock);
}

void ResearchUpgradeLevelContext::Read(const UpgradeComponent& upgrade, const Ptr<UpgradeComponent>& crew, int level) {
  const auto& values = *GetComponent<UpgradeLevelComponent>();
  SortIndex = values.SortIndex;
  DisplayLevel = values.DisplayLevel;
  Cost = values.Cost;
  TYPCost = values.TYPCost;
  REPCost = values.REPCost;
  Duration = static_cast<float>(values.Duration);
  VisibleAtResearchLevel = values.VisibleAtResearchLevel;
  LockData = GetComponent<locking::LockedByConstructionLevelComponent>()->RequiredLevel;
  ReadLock();

  const auto attributes = New<UnitSettingsContext>();
  const auto add = [&](const UpgradeComponent& unit, bool isCrew) {
    const auto at = [&](int number) {
      return EntityManager->GetComponent<UpgradeLevelComponent>(unit.GetLevelEntity(number))->UnitSettings;
    };
    attributes->Add(*at(level), *at(upgrade.GetLevel()), *at(upgrade.MaxLevel), isCrew);
  };
  add(upgrade, false);
  if (crew && crew->MaxLevel > 0) add(*crew, true);
  UnitSettings = attributes;
}

void ResearchUpgradeLevelContext::ReadLock() { IsLocked = GetComponent<locking::LockableComponent>()->IsLocked; }

}  // namespace vantor::research
