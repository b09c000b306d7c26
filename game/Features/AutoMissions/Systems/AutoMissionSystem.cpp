#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"

#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/AutoMissions/Contexts/AutoeventAlreadyLockedWindowContext.h"
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsWindowContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Systems/AutoMission.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/AutoMissions/Utils/StartObstacle.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/WindowModels.h"

namespace vantor::automissions {

using analytics::AnalyticsEvents;
using backend::MessageErrorCodes;
using backend::automissions::MissionClaimResponseData;
using operations::RealTimeOperationEvent;

static int64_t GetHalfLatency() { return ServerTimeSystem::Instance->GetLatency() / 2; }

AutoMissionSystem::AutoMissionSystem() { RegularUpdateRate = .5f; }
AutoMissionSystem::~AutoMissionSystem() = default;

void AutoMissionSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = AutoMissionSystem;
  GameSystemSingleton::Init(configuration);
  Listen(AutoMissionAction::Init, &Self::OnInit);
  Listen(AutoMissionAction::Start, &Self::OnStart);
  Listen(AutoMissionAction::Cancel, &Self::OnCancel);
  Listen(AutoMissionAction::ClaimReward, &Self::OnClaimReward);
  Listen(AutoMissionAction::CompleteImmediately, &Self::OnCompleteImmediately);
  Listen(AutoMissionAction::DeleteStarted, &Self::OnDeleteMissionStarted);
  Listen(AutoMissionAction::DeleteFinished, &Self::OnDeletedMissionFinished);
  Listen(AutoMissionAction::DeleteFinishedImmediately, &Self::OnDeletedMissionFinishedImmediately);
  Listen(AutoMissionAction::DeleteFinishedImmediatelyAndDeleteAnother, &Self::OnDeletedMissionFinishedImmediatelyAndDeleteAnother);
  Listen(visiting::VisitedPlayerEvent::CompleteBackFromVisit, &Self::OnBackFromVisit);
  Listen(tutorial::TutorialEvent::RequestTutorialAutoEvent, &Self::OnRequestTutorialEvent);
  Listen(AutoMissionEvent::RefreshAutoEvent, &Self::OnRefresh);
  Listen(AutoMissionEvent::OpenCancelAutoMissions, &Self::OnOpenCancelAutoMissions);
  Listen(upgrading::UpgradeEvent::UpgradingEnabled, &Self::UpdateRewardsAmount);  // a research has finished
}

bool AutoMissionSystem::IsAutoMissionStartable(const std::string& typeId) {
  const auto mission = GetAutoMissionByTypeId(typeId);
  return mission && mission->IsOffered() && EnoughUnitsAvailableToStart(*mission);
}

bool AutoMissionSystem::IsAutoMissionClaimable(const std::string& typeId) const {
  const auto mission = GetAutoMissionByTypeId(typeId);
  return mission && mission->IsClaimable();
}

void AutoMissionSystem::OnOpenCancelAutoMissions(const Ptr<RequestedUnitItemsData>& units) {
  ui::WindowModels::Open(CancelAutoMissionsWindowContext::WindowId, units);
}

// --- Asking the server

// About an errand there is one deed at a time, whatever it is.
static std::string GetDeedName(const AutoMission& mission) { return "change errand " + mission.Identity->TypeId; }

Ptr<AutoMission> AutoMissionSystem::FindIdle(int entityId) const {
  const auto mission = GetAutoMissionByEntityId(entityId);
  return mission && !IsUnderWay(GetDeedName(*mission)) ? mission : nullptr;
}

// The errand's buttons are locked until the server has answered.
backend::Deed AutoMissionSystem::MakeDeed(const AutoMission& mission, MessageErrorCodes errorCode) {
  EventManager->FireImmediately(AutoMissionEvent::SetRunningButtonsNotInteractable, mission.EntityId);
  const auto onAnswered = [this, entityId = mission.EntityId] {
    EventManager->FireImmediately(AutoMissionEvent::SetRunningButtonsInteractable, entityId);
  };
  return {.Name = GetDeedName(mission), .ErrorCode = errorCode, .Answered = onAnswered};
}

void AutoMissionSystem::ExplainRefusal(const Ptr<AutoMission>& mission, const std::string& reason) {
  if (reason == backend::Deed::DoneElsewhere) FollowOtherDevice(mission);
  backend::Deed::ShowReason(reason);
}

// It may have been sent out, collected or cancelled there.
void AutoMissionSystem::FollowOtherDevice(const Ptr<AutoMission>& mission) {
  const auto onFound = [=, this](const Ptr<Catalogue>& all) {
    const bool isTriedAgain = IsUnderWay(GetDeedName(*mission));  // that answer will tell
    if (isTriedAgain || std::ranges::count(missions, mission) == 0) return;
    const bool isOffered = mission->IsOffered();
    const auto isIt = [&](const auto& record) {
      return record->Running && (isOffered ? record->TypeId == mission->Identity->TypeId : record->Id == mission->Identity->ServerId);
    };
    const auto running = std::ranges::find_if(all->Missions, isIt);
    if (isOffered && running != all->Missions.end()) JoinRunning(*mission, **running);
    if (!isOffered && running == all->Missions.end()) TakeAway(mission);
  };
  Backend->AutoMissions->FindAll(Then(onFound), {});
}

void AutoMissionSystem::JoinRunning(AutoMission& mission, const backend::automissions::ServerAutoMission& running) {
  BlockUnits(mission);
  mission.Identity->ServerId = running.Id;
  mission.Reward->BoosterFactor = running.BoosterFactor;
  mission.Run(running.GetRemainingDuration());
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionStartTime, mission.EntityId);
  ReportCounts();
}

// --- Starting and cancelling

void AutoMissionSystem::OnStart(int entityId) {
  const auto mission = FindIdle(entityId);
  if (!mission || !mission->IsOffered() || !EnoughUnitsAvailableToStart(*mission)) return;
  mission->Reward->BoosterFactor = player::GetBoosterFactor();
  mission->Timing->Starting = true;
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionStarted, entityId);
  BlockUnits(*mission);
  EventManager->QueueEvent(AnalyticsEvents::AutoMissionStarted, mission->Identity->TypeId);

  auto start = MakeDeed(*mission, MessageErrorCodes::BACKEND_MISSION_ACCEPT);
  start.Refusals = {{"2", backend::Deed::DoneElsewhere}};
  start.Explain = Then(&AutoMissionSystem::ExplainRefusal, mission);
  start.Undo = [=, this] { OnStartRefused(mission); };  // its vehicles are on their way
  Do(
      start,
      [=, this](const auto& onDone, const auto& onError) {
        Backend->AutoMissions->StartMission(mission->Identity->TypeId, onDone, onError);
      },
      &AutoMissionSystem::OnStarted, mission);

  if (const auto distraction = TutorialState::IsTutorialActive ? GetAutoMissionByTypeId("TITLE_AE_005") : nullptr;
      distraction && distraction->IsOffered()) {
    Remove(distraction);
    EventManager->QueueEvent(AutoMissionEvent::TutorialAutoMissionRemoved, distraction->EntityId);
    ReportCounts();
  }
}

bool AutoMissionSystem::EnoughUnitsAvailableToStart(const AutoMission& mission) {
  const auto lock = EntityManager->GetComponent<locking::LockedByRescueTeamsComponent>(mission.EntityId);
  const auto obstacle = FindStartObstacle(*player::GetPlayerComponent<units::AvailableUnitsComponent>(), *lock);
  if (obstacle == StartObstacle::None) return true;
  const bool hasUnits = obstacle == StartObstacle::NoStreet;
  EventManager->QueueEvent(hasUnits ? EventWith<int>(AutoMissionEvent::NotConnectedToStreet) : AutoMissionEvent::InsufficientUnits,
                           mission.EntityId);
  return false;
}

void AutoMissionSystem::OnStarted(const Ptr<AutoMission>& mission, const Ptr<backend::automissions::StartAutoMissionResponseData>& answer) {
  mission->Identity->ServerId = answer->ServerId;
  mission->Run(mission->Timing->TotalSeconds);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionStartTime, mission->EntityId);
}

void AutoMissionSystem::OnStartRefused(const Ptr<AutoMission>& mission) {
  CallBack(*mission);
  constructions::AutoMissionRetractLogic::RemoveAll();
}

void AutoMissionSystem::OnCancel(int entityId) {
  const auto mission = FindIdle(entityId);
  if (!mission || !mission->IsUnderWay()) return;
  Do(
      MakeDeed(*mission, MessageErrorCodes::BACKEND_MISSION_ABORT),
      [=, this](const auto& onDone, const auto& onError) {
        Backend->AutoMissions->CancelMission(mission->Identity->ServerId, onDone, onError);
      },
      &AutoMissionSystem::OnCancelled, mission);
}

void AutoMissionSystem::OnCancelled(const Ptr<AutoMission>& mission) {
  CallBack(*mission);
  if (mission->Record->IsNewer) TakeAway(mission);  // it can't be sent out again from here
  EventManager->QueueEvent(AnalyticsEvents::AutoMissionCanceled, mission->Identity->TypeId);
}

void AutoMissionSystem::CallBack(AutoMission& mission) {
  const bool heldUnits = mission.HoldsUnits();
  mission.Timing->Running = mission.Timing->Starting = false;
  if (heldUnits) FreeUnits(mission);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionCancelled, mission.EntityId);
}

// --- Finishing

void AutoMissionSystem::OnRegularSystemUpdate(float) {
  if (systemInitialized) MakeDueOffers();
  for (const auto& mission : missions)
    if (mission->IsClaimable()) Finish(*mission);
}

// Does nothing the second time: the timer and the claim both end a mission, in either order.
void AutoMissionSystem::Finish(AutoMission& mission) {
  if (!mission.HoldsUnits()) return;
  mission.Timing->FinishedTimestamp = 0;
  FreeUnits(mission);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionFinished, mission.EntityId);
}

void AutoMissionSystem::OnClaimReward(const Ptr<ClaimAutoMissionData>& claim) { Claim(claim, false); }

void AutoMissionSystem::OnCompleteImmediately(const Ptr<ClaimAutoMissionData>& claim) { Claim(claim, true); }

void AutoMissionSystem::Claim(const Ptr<ClaimAutoMissionData>& claim, bool isEarly) {
  const auto mission = FindIdle(claim->EntityId);
  if (!mission || !(isEarly ? mission->IsUnderWay() : mission->IsClaimable())) return;
  auto deed = MakeDeed(*mission, MessageErrorCodes::BACKEND_MISSION_CLAIM);
  deed.Refusals = {{MissionClaimResponseData::StatusProgress, backend::Deed::GetUnknownReason(MessageErrorCodes::AUTO_EVENT_RUNNING)},
                   {"autoMissionsClaimError", backend::Deed::DoneElsewhere},
                   {"autoMissionsCompleteError", backend::Deed::DoneElsewhere},
                   {"3", backend::Deed::NotAffordable}};
  deed.Explain = Then(&AutoMissionSystem::ExplainRefusal, mission);
  deed.IsPaid = isEarly;
  Do(
      deed,
      [=, this](const auto& onDone, const auto& onError) {
        const int id = mission->Identity->ServerId;
        if (isEarly)
          Backend->AutoMissions->CompleteMissionImmediately(id, onDone, onError);
        else
          Backend->AutoMissions->ClaimMissionReward(id, onDone, onError);
      },
      &AutoMissionSystem::OnClaimed, mission, claim, isEarly);
}

void AutoMissionSystem::OnClaimed(const Ptr<AutoMission>& mission, const Ptr<ClaimAutoMissionData>& claim, bool isEarly) {
  TakeAway(mission);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionRewardClaimed, claim->Credits);
  const auto collected = New<currency::CollectedData>();
  collected->Credits = claim->Credits;
  collected->Experience = claim->Experience;
  EventManager->QueueEvent(currency::CurrencyEvent::Collected, collected);
  if (!isEarly) return EventManager->QueueEvent(AnalyticsEvents::AutoMissionCompletedRegular, mission->Identity->TypeId);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionCompletedImmediately, mission->EntityId);
  EventManager->QueueEvent(AnalyticsEvents::AutoMissionCompletedImmediate, mission->Identity->TypeId);
}

// It is over, and another will be offered.
void AutoMissionSystem::TakeAway(const Ptr<AutoMission>& mission) {
  const float secondsUnderWay = mission->Timing->TotalSeconds - mission->Timing->GetRemainingSeconds();
  Finish(*mission);
  Remove(mission);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionRemoved, mission->EntityId);
  ScheduleOfferAfter(secondsUnderWay);
  EventManager->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience);
  SaveCurrentMissionsToRegistry();
  ReportCounts();
}

void AutoMissionSystem::BlockUnits(const AutoMission& mission) {
  const auto data = New<units::BlockUnitsData>();
  data->AutoMission = true;
  data->UnitTypeQuantities = mission.GetUnitQuantities();
  EventManager->QueueEvent(units::UnitAction::BlockUnits, data);
}

void AutoMissionSystem::FreeUnits(const AutoMission& mission) {
  const auto data = New<units::FreeUnitsData>();
  data->AutoMission = true;
  data->UnitTypeQuantities = mission.GetUnitQuantities();
  EventManager->QueueEvent(units::UnitAction::FreeUnits, data);
  EventManager->FireImmediately(AutoMissionEvent::UnitsFreed);
}

// --- Discarding

void AutoMissionSystem::OnDeleteMissionStarted(int entityId) {
  const auto mission = FindIdle(entityId);
  if (!mission || !mission->IsOffered()) return;
  if (const auto locked = std::ranges::find_if(missions, [](const auto& other) { return other->Identity->IsLocked; });
      locked != missions.end()) {
    const auto window = New<AutoeventAlreadyLockedWindowContext>();
    window->LockedMissionEntityId = (*locked)->EntityId;
    window->ClickedMissionEntityId = entityId;
    window->Update(0);
    shell::WindowManager::Instance->OpenWindow(AutoeventAlreadyLockedWindowContext::WindowId, window);
    return;
  }
  SetDiscarded(*mission, true);  // stored first, or a lost answer would leave an errand that can't be discarded
  auto discard = MakeDeed(*mission, MessageErrorCodes::BACKEND_MISSION_AE_LOCK);
  discard.Refusals = {{"2", backend::Deed::DoneElsewhere}};
  EventManager->FireImmediately(RealTimeOperationEvent::SetDeleteAutoMissionInteractable, false);  // for the others: it is one at a time
  discard.Answered = [this, answered = discard.Answered] {
    answered();
    EventManager->FireImmediately(RealTimeOperationEvent::SetDeleteAutoMissionInteractable, true);
  };
  discard.Undo = [=, this] { SetDiscarded(*mission, false); };
  Do(
      discard,
      [=, this](const auto& onDone, const auto& onError) {
        Backend->AutoMissions->StartDeleteMission(mission->Identity->TypeId, onDone, onError);
      },
      &AutoMissionSystem::OnDiscarded, mission);
}

void AutoMissionSystem::SetDiscarded(AutoMission& mission, bool isDiscarded) {
  mission.Record->IsLocked = isDiscarded;
  SaveCurrentMissionsToRegistry();
}

void AutoMissionSystem::OnDiscarded(const Ptr<AutoMission>& mission,
                                    const Ptr<backend::automissions::DeleteAutoMissionResponseData>& answer) {
  mission->Identity->IsLocked = true;
  mission->Discard(ServerTime::UnixMilliTimestamp() - GetHalfLatency(), answer->Duration);
  SaveCurrentMissionsToRegistry();
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionDeleted, mission->EntityId);
  ReportCounts();
}

void AutoMissionSystem::OnDeletedMissionFinished(int entityId) {
  const auto mission = GetAutoMissionByEntityId(entityId);
  if (!mission || !mission->IsDiscarded()) return;
  lastFinishedMissionWasDeleted = true;
  mission->Identity->IsLocked = false;
  Remove(mission);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionRemoved, entityId);
  EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  SaveCurrentMissionsToRegistry(Then([this](bool) { OnRefresh(true); }));
  ReportCounts();
}

void AutoMissionSystem::OnDeletedMissionFinishedImmediately(int entityId) { FinishDiscard(entityId, 0); }

void AutoMissionSystem::OnDeletedMissionFinishedImmediatelyAndDeleteAnother(const Ptr<DeleteAnotherAutoMissionData>& data) {
  const bool hasEndedByItself = !GetAutoMissionByEntityId(data->LockedMissionEntityId);  // while the player was asked
  if (hasEndedByItself) return OnDeleteMissionStarted(data->ClickedMissionEntityId);
  FinishDiscard(data->LockedMissionEntityId, data->ClickedMissionEntityId);
}

void AutoMissionSystem::FinishDiscard(int entityId, int nextEntityId) {
  const auto mission = FindIdle(entityId);
  if (!mission || !mission->Identity->IsLocked) return;
  auto finish = MakeDeed(*mission, MessageErrorCodes::BACKEND_MISSION_AE_UNLOCK);
  finish.Refusals = {{"3", backend::Deed::NotAffordable}};
  finish.IsPaid = true;
  Do(
      finish,
      [=, this](const auto& onDone, const auto& onError) {
        Backend->AutoMissions->DeleteMissionImmediately(mission->Identity->TypeId, onDone, onError);
      },
      [=, this](const auto&, const Ptr<backend::automissions::MissionDeletedFinishedResponseData>& answer) {
        mission->Identity->IsLocked = false;
        OnDiscardShortened(mission, answer->Duration);
        if (nextEntityId) OnDeleteMissionStarted(nextEntityId);
      });
}

void AutoMissionSystem::OnDiscardShortened(const Ptr<AutoMission>& mission, float seconds) {
  constexpr float roundingSeconds = 1;  // both clocks count whole seconds
  const float remaining = mission->Timing->GetRemainingSeconds();
  if (remaining - seconds <= roundingSeconds) return OnDeletedMissionFinished(mission->EntityId);
  mission->Timing->FinishedTimestamp -= static_cast<int64_t>(seconds * 1000);
  Logger(this).LogError("Could not unlock mission. Because RemainingTime = {0}s and Shortened Time from Server = {1}s.", remaining,
                        seconds);
}

}  // namespace vantor::automissions
