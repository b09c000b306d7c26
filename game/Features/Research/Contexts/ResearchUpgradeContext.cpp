#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Utils/CurrencyUtils.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Contexts/ResearchContexts.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"

namespace vantor::research {

static int GetLevelEntity(const UpgradeComponent& upgrade, int level) { return upgrade.Levels[std::clamp(level, 1, upgrade.MaxLevel) - 1]; }

// --- A level

void ResearchUpgradeLevelContext::Read(const UpgradeComponent& upgrade, const UpgradeComponent* crew, int level) {
  EntityId = GetLevelEntity(upgrade, level);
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
  for (const auto* unit : {&upgrade, crew}) {
    if (!unit || unit->Levels.empty()) continue;
    const auto at = [&](int number) {
      return EntityManager->GetComponent<UpgradeLevelComponent>(GetLevelEntity(*unit, number))->UnitSettings;
    };
    for (const auto& next : at(level)->Settings) {
      if (!next.IsResearchVisible) continue;
      const int reached = at(upgrade.GetLevel())->GetValue(next.Key);
      const auto attribute = New<KeyValueContext>();
      attribute->Key = next.Key;
      attribute->Name = "UnitSetting." + next.Key;
      attribute->Value = reached != 0 ? reached : next.Value;
      attribute->Bonus = next.Value - attribute->Value;
      attribute->MaxValue = at(upgrade.MaxLevel)->GetValue(next.Key);
      attributes->Settings.Add(attribute);
    }
  }
  UnitSettings = attributes;
}

void ResearchUpgradeLevelContext::ReadLock() { IsLocked = GetComponent<locking::LockableComponent>()->IsLocked; }

// --- A unit type

void ResearchUpgradeContext::SetEventListeners() {
  ListenFor(EntityId, ResearchEvent::UpgradeLevelChanged, &ResearchUpgradeContext::OnLevelChanged);
}

void ResearchUpgradeContext::Read(ResearchContext* building) {
  parent = building;
  upgrade = GetComponent<UpgradeComponent>();
  Image = TypeId = upgrade->TypeId;
  Name = "Unit." + upgrade->TypeId;
  RequiredConstructionTypeId = upgrade->RequiredConstructionTypeId;
  Level = upgrade->GetLevel();
  if (Level >= upgrade->MaxLevel) {
    NextLevel = nullptr;
    AtMaxLevel = true;
    Visible = false;
  } else {
    const auto depot = Level == 0 ? GetBackend()->ConstructionTypes->GetConstructionForUnit(upgrade->TypeId) : nullptr;
    const auto crew = upgrade->ChildId > 0 ? EntityManager->GetComponent<UpgradeComponent>(upgrade->ChildId) : nullptr;
    const auto next = New<ResearchUpgradeLevelContext>();
    next->Init(EventManager, EntityManager);
    next->Read(*upgrade, crew.Get(), depot ? depot->VehicleInitLevel : Level + 1);
    NextLevel = next;
    AtMaxLevel = next->LockData > building->MaxResearchConstructionLevel();
    Visible = Level > 0 || building->ConstructionLevel.Get() >= next->VisibleAtResearchLevel.Get();
  }
  if (upgrade->MaxLevel > 0)
    DisplayLevel = EntityManager->GetComponent<UpgradeLevelComponent>(GetLevelEntity(*upgrade, Level))->DisplayLevel;
}

void ResearchUpgradeContext::Update(float) {
  RemainingUpgradeDuration = upgrade->GetRemainingDuration();
  if (Level > 0 && NextLevel.Get()) NextLevel->ReadLock();
}

void ResearchUpgradeContext::OnLevelChanged() {
  Read(parent.Get());
  const auto report = New<analytics::AnalyticsUpgradeData>();
  report->typeId = TypeId;
  report->level = Level;
  EventManager->QueueEvent(analytics::AnalyticsEvents::UnitUpgraded, report);
  if (const auto window = finishWindow.Lock()) shell::WindowManager::Instance->CloseWindow(window);
}

void ResearchUpgradeContext::OnUpgrade() {
  if (!NextLevel.Get()) return;
  const auto start = New<UpgradeEventData>();
  start->EntityId = EntityId;
  const auto payment = New<currency::CheckBalanceData>();
  payment->CreditsCost = NextLevel->Cost;
  payment->TYPCost = NextLevel->TYPCost;
  payment->REPCost = NextLevel->REPCost;
  payment->Action = New<GameEvent>(ResearchAction::Upgrade, start);
  const auto check = New<CheckNoUpgradeRunningData>();
  check->Action = New<GameEvent>(currency::CurrencyAction::CheckBalance, payment);
  EventManager->QueueEvent(ResearchAction::CheckNoUpgradeRunning, check);
}

void ResearchUpgradeContext::OnFinishUpgradeAndStartNext(const Ptr<GameEvent>& action) {
  const auto finish = New<FinishUpgradeData>();
  finish->EntityId = EntityId;
  finish->NextAction = action;
  finishWindow = currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      action ? "Research.AlreadyRunningUpgrade.Question" : "Research.ConfirmFinishUpgrade.Question", "ConfirmEmeraldsAction.Title",
      currency::CurrencyUtils::GetEmeraldCosts(upgrade->GetRemainingDuration()), New<GameEvent>(ResearchAction::FinishUpgrade, finish));
}

void ResearchUpgradeContext::OnOpenHelp() { help::HelpContext::OpenUnitHelp(TypeId); }

}  // namespace vantor::research
