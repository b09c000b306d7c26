#include "game/Features/Research/Contexts/ResearchUpgradeContext.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"

namespace vantor::research {

ResearchUpgradeContext::ResearchUpgradeContext(ResearchContext* building) : building(building) {}
ResearchUpgradeContext::~ResearchUpgradeContext() = default;

void ResearchUpgradeContext::SetEventListeners() {
  Listen(ResearchEvent::UpgradeStarted, &ResearchUpgradeContext::ReadTimer);
  ListenFor(EntityId, ResearchEvent::UpgradeLevelChanged, &ResearchUpgradeContext::OnLevelChanged);
}

void ResearchUpgradeContext::Update(float) { ReadTimer(); }

void ResearchUpgradeContext::DeInit() {
  GameEntityContext::DeInit();
  DropNextLevel();
}

// --- Display

void ResearchUpgradeContext::Read() {
  upgrade = GetComponent<UpgradeComponent>();
  Image = TypeId = upgrade->TypeId;
  Name = "Unit." + upgrade->TypeId;
  RequiredConstructionTypeId = upgrade->RequiredConstructionTypeId;
  Level = upgrade->GetLevel();
  if (const int reached = upgrade->GetLevelEntity(Level))
    DisplayLevel = EntityManager->GetComponent<UpgradeLevelComponent>(reached)->DisplayLevel;
  ReadTimer();

  DropNextLevel();
  if (Level < upgrade->MaxLevel) ReadNextLevel();
  const auto& next = NextLevel.Get();
  AtMaxLevel = !next || next->LockData > building->MaxResearchConstructionLevel();
  Visible = next && (Level > 0 || building->ConstructionLevel.Get() >= next->VisibleAtResearchLevel.Get());
}

// A vehicle that the player does not have yet will start at the level that its depot gives it.
void ResearchUpgradeContext::ReadNextLevel() {
  const auto depot = Level == 0 ? GetBackend()->ConstructionTypes->GetConstructionForUnit(upgrade->TypeId) : nullptr;
  const int level = depot ? depot->VehicleInitLevel : Level + 1;
  const auto next = New<ResearchUpgradeLevelContext>();
  next->EntityId = upgrade->GetLevelEntity(level);
  next->Init(EventManager, EntityManager);
  next->Read(*upgrade, FindCrew(), level);
  NextLevel = next;
}

void ResearchUpgradeContext::DropNextLevel() {
  if (NextLevel.Get()) NextLevel->DeInit();
  NextLevel = nullptr;
}

Ptr<UpgradeComponent> ResearchUpgradeContext::FindCrew() const {
  const auto& all = EntityManager->GetComponent<ResearchComponent>(building->EntityId)->Upgrades;
  for (const auto& typeId : upgrade->Units)
    if (typeId != upgrade->TypeId && all.contains(typeId)) return EntityManager->GetComponent<UpgradeComponent>(all.at(typeId));
  return nullptr;
}

void ResearchUpgradeContext::ReadTimer() {
  IsRunning = upgrade->FinishedTimestamp > 0;
  RemainingUpgradeDuration = upgrade->GetRemainingDuration();
}

void ResearchUpgradeContext::OnLevelChanged() {
  Read();
  const auto report = New<analytics::AnalyticsUpgradeData>();
  report->typeId = TypeId;
  report->level = Level;
  EventManager->QueueEvent(analytics::AnalyticsEvents::UnitUpgraded, report);
}

// --- Commands

void ResearchUpgradeContext::OnUpgrade() {
  if (!NextLevel.Get()) return;
  const auto start = New<UpgradeEventData>();
  start->EntityId = EntityId;
  const auto payment = New<currency::CheckBalanceData>();
  payment->CreditsCost = NextLevel->Cost;
  payment->TYPCost = NextLevel->TYPCost;
  payment->REPCost = NextLevel->REPCost;
  payment->Action = NewEvent(ResearchAction::Upgrade, start);
  const auto check = New<CheckNoUpgradeRunningData>();
  check->Action = NewEvent(currency::CurrencyAction::CheckBalance, payment);
  EventManager->QueueEvent(ResearchAction::CheckNoUpgradeRunning, check);
}

int ResearchUpgradeContext::GetFinishPrice() const {
  return backend::shop::CurrencyUtils::GetEmeraldCosts(upgrade->GetRemainingDuration());
}

void ResearchUpgradeContext::OnFinishUpgradeAndStartNext(const Ptr<GameEvent>& action) {
  const auto finish = New<FinishUpgradeData>();
  finish->EntityId = EntityId;
  finish->NextAction = action;
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(ResearchAction::FinishUpgrade, finish);
  const auto question = New<currency::ConfirmEmeraldsActionContext>();
  question->Question = action ? "Research.AlreadyRunningUpgrade.Question" : "Research.ConfirmFinishUpgrade.Question";
  question->Name = Name;
  question->FindPrice = currency::PriceFrom(this, &ResearchUpgradeContext::GetFinishPrice);
  question->Ask(payment);
}

void ResearchUpgradeContext::OnOpenHelp() { help::HelpContext::OpenUnitHelp(TypeId); }

}  // namespace vantor::research
