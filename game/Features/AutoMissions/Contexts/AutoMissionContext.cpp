#include "game/Features/AutoMissions/Contexts/AutoMissionContext.h"

#include <cmath>

#include "engine/Core/TextFormat.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/Localization.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Utils/LoanChoice.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Research/Events/ResearchEventData.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/UI/Contexts/ConfirmWindowContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::automissions {

using backend::shop::CurrencyUtils;
using currency::ConfirmEmeraldsActionContext;
using currency::PriceFrom;

AutoMissionContext::AutoMissionContext(AbstractAutoMissionsContext* list, int entityId) : EntityId(entityId), parentContext(list) {}

void AutoMissionContext::SetEventListeners() {
  using Self = AutoMissionContext;
  Listen(research::ResearchEvent::UpgradeAERewardFactorFound, &Self::OnRewardFactorFound);
  for (const auto event :
       {AutoMissionEvent::AutoMissionStarted, AutoMissionEvent::AutoMissionFinished, AutoMissionEvent::AutoMissionCancelled})
    Listen(event, &Self::UpdateLockState);
  Listen(units::UnitEvent::AvailableUnitsChanged, &Self::UpdateLockState);
  Listen(units::UnitEvent::LoanUnitsChanged, &Self::UpdateLockState);
  ListenFor(EntityId, AutoMissionEvent::SetRunningButtonsInteractable, &Self::OnServerAnswered);
  ListenFor(EntityId, AutoMissionEvent::SetRunningButtonsNotInteractable, &Self::OnServerAsked);
  Listen(tutorial::TutorialEvent::EnableAutoMissionCollectButton, &Self::OnEnableCollectButton);
  Listen(AutoMissionEvent::AutoMissionReturnAllBlockingLoans, &Self::OnReturnAllBlockingLoans);
}

// --- Display

void AutoMissionContext::InitProperties() {
  mission = EntityManager->GetComponent<AutoMissionComponent>(EntityId);
  reward = EntityManager->GetComponent<AutoMissionRewardComponent>(EntityId);
  timing = EntityManager->GetComponent<AutoMissionTimingComponent>(EntityId);
  requirements = EntityManager->GetComponent<locking::LockedByRescueTeamsComponent>(EntityId);
  availableUnits = player::GetPlayerComponent<units::AvailableUnitsComponent>();

  TypeId = mission->TypeId;
  TypeIdLoca = Localization::Exists(mission->TypeId) ? mission->TypeId : "Building.Newer.Name";
  IsTutorialMission = core::TypeIdComparator::isUnblockedTutorialAutoMission(mission->TypeId);
  RewardCredits = EntityManager->GetComponent<currency::CurrencyComponent>(EntityId)->Credits;
  RewardExperience = reward->ExperienceReward;
  for (const auto& team : requirements->RequiredRescueTeams) {
    const auto unit = New<RequiredUnitContext>(team->TypeId, team->Count);
    unit->GroundCoins = team->Coins;
    unit->MoneyValue = std::to_string(team->Coins);
    unit->ExpValue = FormatValue(team->EXP, "N0");
    RequiredUnits.Add(unit);
  }
  if (!RequiredUnits.IsEmpty()) SpriteName = RequiredUnits[0]->SpriteName;
  ReadState();
  UpdateLockState();
}

void AutoMissionContext::ReadState() {
  if (mission->IsLocked) Deleted = true;  // paying lifts the lock before the replacement is there
  TotalDuration = timing->TotalSeconds;
  RemainingDuration = timing->Running || Deleted ? timing->GetRemainingSeconds() : timing->TotalSeconds;
  TotalPercent = GetShareDone(RemainingDuration, TotalDuration);
  Running = timing->Starting || (timing->Running && RemainingDuration > 0);
  Claim = timing->Running && RemainingDuration <= 0;
  Fullfiled = !Running && !Claim && !Deleted;
  if (Deleted) NewMissionCost = CurrencyUtils::GetEmeraldCosts(RemainingDuration);
  ReadBooster();
}

// A mission keeps the booster that was active at its start.
void AutoMissionContext::ReadBooster() {
  const float factor = Fullfiled ? player::GetBoosterFactor() : reward->BoosterFactor;
  const auto getExtra = [=](int amount) { return static_cast<int>(std::round(static_cast<float>(amount) * (factor - 1))); };
  BoosterCredits = getExtra(RewardCredits);
  BoosterExperience = getExtra(RewardExperience);
}

void AutoMissionContext::OnRewardFactorFound(const Ptr<research::AERewardFactorData>& data) {
  float credits = 0;
  for (const auto& unit : RequiredUnits) {
    if (unit->TypeId.Get() == data->TypeId) unit->SetAeScalingFactor(data->Factor);
    credits += static_cast<float>(unit->GroundCoins) * unit->AeScalingFactor;
  }
  RewardCredits = static_cast<int>(std::round(credits));
}

void AutoMissionContext::Update(float seconds) {
  constexpr float lockStateInterval = .5f;
  ReadState();
  if (Deleted && RemainingDuration <= 0) EventManager->QueueEvent(AutoMissionAction::DeleteFinished, EntityId);
  if ((timeUntilNextLockStateUpdate -= seconds) > 0) return;
  timeUntilNextLockStateUpdate = lockStateInterval;
  UpdateLockState();
}

// --- Commands

void AutoMissionContext::OnSelect() { parentContext->OnSelect(Ptr(this)); }

void AutoMissionContext::OnOpenAutoMissionOverview() {
  OnSelect();
  EventManager->QueueEvent(ui::MenuBarUIEvent::OpenAutoMissionsOverview);
}

int AutoMissionContext::GetRecallPrice() const {
  int price = 0;
  if (IsLocked && !IsLockedEvenAfterReturningUnits)
    for (const auto& loan : blockingLoans) price += GetReturnPrice(*loan);
  return price;
}

void AutoMissionContext::OnStart() {
  if (GetRecallPrice() == 0) return EventManager->QueueEvent(AutoMissionAction::Start, EntityId);
  ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.ReturnUnitsForAutoMissions.Question", "ConfirmEmeraldsAction.Title",
      PriceFrom(this, &AutoMissionContext::GetRecallPrice), NewEvent(AutoMissionEvent::AutoMissionReturnAllBlockingLoans, Ptr(this)));
}

void AutoMissionContext::OnCancel() {
  if (!TutorialState::Allows(Gate::Errands)) return;
  const auto question = New<ui::ConfirmWindowContext>();
  question->Action = NewEvent(AutoMissionAction::Cancel, EntityId);
  shell::WindowManager::Instance->OpenWindow(ConfirmCancelAutoMissionWindowId, question);
}

void AutoMissionContext::OnClaimReward() {
  if (!TutorialState::Allows(Gate::ClaimReward)) return;
  const auto claim = MakeClaim();
  currency::CreditLimit::Collect(claim->Credits, NewEvent(AutoMissionAction::ClaimReward, claim));
}

int AutoMissionContext::GetFinishPrice() const {
  if (!Running) return 0;
  Value factor;
  if (!GetBackend()->BackendSettings->TryGetKeyValue("AE_EMXP_Factor", factor)) factor = std::string("1");
  return CurrencyUtils::GetEmeraldCosts(timing->GetRemainingSeconds(), RewardExperience, factor.ToText());
}

void AutoMissionContext::OnFinish() {
  if (!TutorialState::Allows(Gate::Errands)) return;
  const auto claim = MakeClaim();
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(AutoMissionAction::CompleteImmediately, claim);
  payment->RequestBackendBalanceUpdate = true;
  const auto question = New<ConfirmEmeraldsActionContext>();
  question->Title = "ConfirmEmeraldsAction.CompleteAutoMission.Title";
  question->Name = TypeIdLoca.Get();
  question->Question = "ConfirmEmeraldsAction.CompleteAutoMission.Question";
  question->Warning = currency::CreditLimit::GetWarning(claim->Credits);
  question->FindPrice = PriceFrom(this, &AutoMissionContext::GetFinishPrice);
  question->Ask(payment);
}

void AutoMissionContext::OnDelete() {
  if (TutorialState::Allows(Gate::Errands)) EventManager->QueueEvent(AutoMissionAction::DeleteStarted, EntityId);
}

void AutoMissionContext::OnFinishDeletedImmediately() {
  ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.NextAutoMission.Question", "ConfirmEmeraldsAction.NextAutoMission.Title",
      PriceFrom(this, &AutoMissionContext::GetReplacementPrice), NewEvent(AutoMissionAction::DeleteFinishedImmediately, EntityId));
}

Ptr<ClaimAutoMissionData> AutoMissionContext::MakeClaim() const {
  const auto claim = New<ClaimAutoMissionData>();
  claim->EntityId = EntityId;
  claim->Credits = RewardCredits + BoosterCredits;
  claim->Experience = RewardExperience + BoosterExperience;
  return claim;
}

}  // namespace vantor::automissions
