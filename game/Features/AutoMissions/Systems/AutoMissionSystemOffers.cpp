#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Systems/AutoMission.h"
#include "game/Features/AutoMissions/Systems/AutoMissionChooser.h"
#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"

namespace vantor::automissions {

using backend::MessageErrorCodes;

static constexpr const char* lastOfferKey = "AE_Timestamp";

// --- Loading

void AutoMissionSystem::OnInit() {
  Backend->AutoMissions->FindAll(Then(&AutoMissionSystem::OnCatalogueLoaded),
                                 Backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void AutoMissionSystem::OnCatalogueLoaded(const Ptr<Catalogue>& loaded) {
  if (catalogue) return;  // a refresh during loading requested it twice
  catalogue = loaded;
  for (const auto& record : catalogue->Missions)
    if (record->Running || record->IsActive) Add(record);
  UpdateRewardsAmount();
  ReportCounts();

  const auto onLastOffer = [this](int64_t timestamp) {
    const auto now = ServerTime::UnixTimestamp();
    nextOfferTimestamp = (timestamp > 0 ? std::min(timestamp, now) : now) + GetLockInterval();
    MakeDueOffers();
    systemInitialized = true;
    EventManager->QueueEvent(AutoMissionEvent::Initialized);
  };
  Backend->UserRegistry->GetOrDefault<int64_t>(lastOfferKey, Then(onLastOffer), Then([=](const auto&) { onLastOffer(0); }));
}

// --- Offering

// Also those that fell due while the game was closed or asleep, as long as there is room.
void AutoMissionSystem::MakeDueOffers() {
  const auto now = ServerTime::UnixTimestamp();
  for (auto due = std::erase_if(replacementTimestamps, [now](int64_t time) { return time <= now; }); due > 0; --due) MakeOffer();
  bool isOfferMade = true;
  for (; nextOfferTimestamp < now; nextOfferTimestamp += GetLockInterval()) isOfferMade = isOfferMade && MakeOffer();
}

void AutoMissionSystem::OnRefresh(bool rearm) {
  if (!systemInitialized) {
    if (!catalogue) OnInit();
    return;
  }
  if (rearm) RestartOfferTimer();
  MakeOffer();
}

void AutoMissionSystem::RestartOfferTimer() { nextOfferTimestamp = ServerTime::UnixTimestamp() + GetLockInterval(); }

bool AutoMissionSystem::MakeOffer() {
  if (!catalogue) throw ArgumentError("Mission response data is null", "data");
  if (std::ssize(missions) >= Backend->HqLevel->GetMaximumAE(Backend->HqLevel->GetCurrentHQLevel())) return false;
  const auto record = TutorialState::Allows(Gate::Offers) ? ChooseMission() : nullptr;
  if (record) {
    lastFinishedMissionWasDeleted = false;
    Add(record);
    UpdateRewardsAmount();
    ReportCounts();
    SaveCurrentMissionsToRegistry();
  }
  SaveLastTriggerTimestamp();
  return bool(record);
}

AutoMissionSystem::Record AutoMissionSystem::ChooseMission() const {
  const auto available = player::GetPlayerComponent<units::AvailableUnitsComponent>();
  AutoMissionChooser chooser;
  chooser.HqLevel = Backend->HqLevel->GetCurrentHQLevel();
  chooser.ReplacesDiscardedMission = lastFinishedMissionWasDeleted;
  chooser.GetOwnedUnits = [&](const std::string& typeId) { return available->GetExistingOwnedUnits(typeId); };
  chooser.GetDepotHqLevel = [this](const std::string& typeId, int count) {
    const auto depot = Backend->ConstructionTypes->GetConstructionForUnit(typeId);
    return depot ? depot->GetHqLevelFor(count) : std::nullopt;
  };
  AutoMissionChooser::Records candidates;
  for (const auto& record : catalogue->Missions)
    if (GetAutoMissionByTypeId(record->TypeId))
      chooser.Offered.push_back(record);
    else if (!record->IsNewer && record->GetRemainingBlockSeconds(ServerTime::UnixMilliTimestamp()) <= 0)
      candidates.push_back(record);
  return chooser.Choose(candidates);
}

// A mission is replaced no sooner than one interval after its start.
void AutoMissionSystem::ScheduleOfferAfter(float secondsSinceStart) {
  replacementTimestamps.push_back(ServerTime::UnixTimestamp() + GetLockInterval() - static_cast<int64_t>(secondsSinceStart));
  SaveLastTriggerTimestamp();
}

void AutoMissionSystem::OnRequestTutorialEvent() {
  if (!TutorialState::IsTutorialActive) return;
  if (!catalogue) return Logger(this).LogError("Code | No MissionResponseData found, Auto Mission system was not initialized");
  if (!missions.empty()) return;
  for (auto record = catalogue->Missions.rbegin(); record != catalogue->Missions.rend(); ++record)
    if (core::TypeIdComparator::isTutorialAutoMission((*record)->TypeId)) Add(*record);
  ReportCounts();
}

void AutoMissionSystem::OnBackFromVisit() {
  const int count = CountNotRunning();
  EventManager->FireImmediately(AutoMissionEvent::AutoMissionAvailableCount, count);
  EventManager->FireImmediately(AutoMissionEvent::AutoMissionAvailable, count > 0);
}

// --- The list

void AutoMissionSystem::Add(const Record& record) {
  const auto mission = missions.emplace_back(AutoMission::Create(*EntityManager, record));
  record->IsActive = true;
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionAdded, mission->EntityId);
  if (record->Running) BlockUnits(*mission);
}

// Its record is reset, as if it had never been offered.
void AutoMissionSystem::Remove(const Ptr<AutoMission>& mission) {
  auto& record = *mission->Record;
  record.IsActive = record.IsLocked = record.Running = false;
  record.Id = 0;
  record.RunningDuration = 0;
  record.BoosterFactor = 1;
  std::erase(missions, mission);
}

void AutoMissionSystem::ReportCounts() { EventManager->QueueEvent(AutoMissionEvent::AutoMissionAvailableCount, CountNotRunning()); }

// Research answers with each unit type's factor on the credits, which the cards apply.
void AutoMissionSystem::UpdateRewardsAmount() {
  std::set<std::string> asked;
  for (const auto& mission : missions)
    for (const auto& required : mission->Record->RequiredUnits)
      if (asked.insert(required.TypeId).second) EventManager->QueueEvent(units::UnitAction::GetAERewardFactorData, required.TypeId);
}

void AutoMissionSystem::SaveLastTriggerTimestamp() { Backend->UserRegistry->Put(lastOfferKey, ServerTime::UnixTimestamp()); }

void AutoMissionSystem::SaveCurrentMissionsToRegistry(backend::OnSuccess<bool> onSuccess) {
  const auto stored = New<backend::automissions::ActiveMissionsArrayPlayerRegistry>();
  for (const auto& mission : missions) {
    auto& entry = stored->Data.emplace_back();
    entry.TypeId = mission->Identity->TypeId;
    entry.IsLocked = mission->IsDiscarded();
  }
  for (const auto& record : catalogue->Missions) {
    if (record->GetRemainingBlockSeconds(ServerTime::UnixMilliTimestamp()) <= 0) continue;
    auto& entry = stored->Deleted.emplace_back();
    entry.TypeId = record->TypeId;
    entry.TimeStamp = record->BlockedTimeStamp;
  }
  Backend->AutoMissions->SaveActiveMissions(stored, std::move(onSuccess));
}

int AutoMissionSystem::CountNotRunning() const {
  return static_cast<int>(std::ranges::count_if(missions, [](const auto& mission) { return mission->IsOffered(); }));
}

// At least a second, or the offers would never end.
int64_t AutoMissionSystem::GetLockInterval() const {
  return std::max<int64_t>(static_cast<int64_t>(Backend->BackendSettings->GetAELockTimeSec()), 1);
}

// Both lists of cards, and a second tap, may still ask for a mission that has just left.
Ptr<AutoMission> AutoMissionSystem::GetAutoMissionByEntityId(int entityId) const {
  const auto found = std::ranges::find(missions, entityId, [](const auto& mission) { return mission->EntityId; });
  if (found != missions.end()) return *found;
  Logger(this).LogDebug("AutoMission with entity id {0} wasn't found", entityId);
  return nullptr;
}

Ptr<AutoMission> AutoMissionSystem::GetAutoMissionByTypeId(const std::string& typeId) const {
  const auto found = std::ranges::find_if(missions, [&](const auto& mission) { return mission->Identity->TypeId == typeId; });
  return found == missions.end() ? nullptr : *found;
}

}  // namespace vantor::automissions
