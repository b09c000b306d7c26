#include "game/Features/Operations/Spawning/RealTimeRequestEventSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Spawning/EventScores.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::operations {

using Playability = SpawnConditions::Playability;

static constexpr int anySlot = -1;  // the map chooses
static constexpr int tutorialMissionSlot = 1;
static constexpr size_t seasonSearchCount = 8;
static constexpr int extraEventCount = 2;
static constexpr const char* extraEventsKey = "extra_events_oktoberfest_2018";
// The tutorial builds their depots, and brings its own events for them.
static constexpr std::array tutorialUnits{"F_CAR_RW", "R_CAR_NA", "R_CAR_RW", "T_CAR_AW"};

static bool AreEventsScripted() { return TutorialState::IsTutorialActive || TutorialState::IsFixedRTESystemActive; }

void RealTimeRequestEventSystem::Init() {
  using Self = RealTimeRequestEventSystem;
  Listen(RealTimeOperationAction::RequestNewEvent, &Self::OnRequestNewEvent);
  Listen(RealTimeOperationAction::RequestPaidNewEvent, &Self::OnRequestPaidNewEvent);
  Listen(RealTimeOperationEvent::RequestTutorialEvent, &Self::OnRequestTutorialEvent);
  Listen(RealTimeOperationEvent::RequestAreaEvents, &Self::OnRequestAreaEvents);
  Listen(RealTimeOperationEvent::RequestDepotEvent, &Self::OnRequestDepotEvent);
  Listen(RealTimeOperationAction::RequestExtraEventCheck, &Self::OnRequestExtraEventCheck);
  Listen(RealTimeOperationAction::BlockEventForNextRequest, &Self::OnBlockEventForNextRequest);
}

// --- Requests

void RealTimeRequestEventSystem::OnRequestNewEvent() {
  if (const int freeSlots = BaseSystem->GetAvailableEventSlots(); freeSlots > 0) RequestNewEvent({.AllowMissingDepot = freeSlots == 1});
}

void RealTimeRequestEventSystem::OnRequestPaidNewEvent(const core::GameEvent& event) {
  if (!RequestNewEvent({.PaidEvent = true}))
    EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());  // nothing is to be paid
  else if (event.EventData.Is<int>())
    Pay(event.EventData.As<int>());
  EventManager->QueueEvent(analytics::AnalyticsEvents::RequestNewEvent);
  EventManager->QueueEvent(supervisors::SupervisorsEvent::DismissHint);
  EventManager->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
}

// The event is stored before it is paid, so that nobody pays for one that never comes. It stays if the server refuses the payment.
void RealTimeRequestEventSystem::Pay(int emeralds) {
  BaseSystem->Do({.Name = "pay for an event", .ErrorCode = MessageErrorCodes::BACKEND_SHOP_SPEND, .Explain = nullptr, .IsPaid = true},
                 [=, this](const auto& onDone, const auto& onError) {
                   BaseSystem->Backend->Shop->SpendEmeralds("BuyEvent", "", emeralds, onDone, onError);
                 });
}

void RealTimeRequestEventSystem::OnRequestAreaEvents(int areaEntityId) {
  if (!TutorialState::Allows(Gate::Offers)) return;
  EventManager->FireImmediately(tutorial::FixedRTESystemEvent::SkipFixedEventPhase);
  for (const bool allowMissingDepot : {true, false})
    RequestNewEvent({.AllowMissingDepot = allowMissingDepot, .AreaEntityId = areaEntityId, .NeglectMiniEvents = true});
}

void RealTimeRequestEventSystem::OnRequestDepotEvent(const std::string& unitTypeId) {
  if (!TutorialState::Allows(Gate::Offers)) return;
  EventManager->FireImmediately(tutorial::FixedRTESystemEvent::SkipFixedEventPhase);
  if (std::ranges::find(tutorialUnits, unitTypeId) == tutorialUnits.end()) RequestNewEvent({.DepotTypeId = unitTypeId});
}

void RealTimeRequestEventSystem::OnBlockEventForNextRequest(const core::GameEvent& event) {
  blockedOperationIdForNextRequest = event.EventData.AsOr<int>(-1);
}

std::optional<RTEData> RealTimeRequestEventSystem::FindCandidate(const std::string& identifier) const {
  for (const auto& area : BaseSystem->Areas)
    for (const auto& event : BaseSystem->AreaEvents[area->GetServerId()])
      if (event->ServerId == identifier) return MakeCandidate(area, event);
  return std::nullopt;
}

// The tutorial names its event, which may lie in a locked area and takes no free slot into account.
void RealTimeRequestEventSystem::OnRequestTutorialEvent(const std::string& identifier) {
  if (!AreEventsScripted()) return;
  const auto candidate = FindCandidate(identifier);
  if (!candidate) return Logger(this).LogError("Cant find Tutorial Event: {0}", identifier);
  if (candidate->IsOnMap) return EventManager->FireImmediately(tutorial::TutorialSystemEvent::TutorialEventLoaded);

  const int slot = identifier.find(TutorialState::MissionPrefix) != identifier.npos ? tutorialMissionSlot : anySlot;
  Place(*candidate, GetDifficultyLevel(false), slot);
  EventManager->FireImmediately(tutorial::TutorialSystemEvent::TutorialEventLoaded, candidate->ServerData->EntityId);
  Announce(*candidate, slot);
}

void RealTimeRequestEventSystem::PutBack(const std::string& identifier, int difficulty) {
  const auto candidate = FindCandidate(identifier);
  if (!candidate || candidate->IsOnMap) return;
  Place(*candidate, difficulty, anySlot);
  Announce(*candidate, anySlot);
}

void RealTimeRequestEventSystem::OnRequestExtraEventCheck() {
  if (AreEventsScripted() || !IsOktoberfestSeason()) return;
  const auto& backend = BaseSystem->Backend;
  backend->UserRegistry->GetOrDefault<bool>(extraEventsKey,
                                            Guarded(this, [this](bool wereGranted) { OnGetExtraEventsSuccess(wereGranted); }),
                                            backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void RealTimeRequestEventSystem::OnGetExtraEventsSuccess(bool wereGranted) {
  if (wereGranted) return;
  for (int i = 0; i < extraEventCount; ++i) RequestNewEvent({.SpawnType = SpawnTypes::OKTOBERFEST_2018_ON});
  const auto& backend = BaseSystem->Backend;
  backend->UserRegistry->Put(extraEventsKey, true);
}

// --- Choosing

bool RealTimeRequestEventSystem::RequestNewEvent(const Request& request) {
  if (AreEventsScripted()) return true;
  auto candidates = GetUnlockedRealTimeEvents();
  std::erase_if(candidates, [&](const RTEData& candidate) { return !IsAllowed(candidate, request); });
  blockedOperationIdForNextRequest = -1;
  EventScores::CalculateValueBonusTime(candidates);
  const bool isKnown = !request.DepotTypeId.empty() && !candidates.empty() && std::ranges::all_of(candidates, &RTEData::IsOnMap);
  if (isKnown) return false;  // few events need the rarest depots
  std::erase_if(candidates, [](const RTEData& candidate) { return candidate.IsOnMap; });
  if (candidates.empty()) {
    Logger(this).LogError("No allowed event found on the server, nothing can be spawned");
    return false;
  }

  Score(candidates, request);
  std::ranges::shuffle(candidates, core::Random::Source);
  std::ranges::stable_sort(candidates, {}, &RTEData::Value);

  const auto conditions = GetConditions();
  const auto& chosen = PickNewEvent(candidates, request, conditions);
  Place(chosen, GetDifficultyLevel(conditions.GetPlayability(chosen.ServerData->EntityId) == Playability::Locked), anySlot);
  RealTimeOperationSystem::AddToLastTen(BaseSystem->LastTenSpawnedEvents, chosen.ServerData->ServerId);
  Announce(chosen, anySlot);
  const auto& backend = BaseSystem->Backend;
  backend->RealTimeOperations->SaveLastTenSpawnedEvents(BaseSystem->LastTenSpawnedEvents);
  return true;
}

RTEData RealTimeRequestEventSystem::MakeCandidate(const Ptr<RealTimeAreaData>& area, const Ptr<ServerRealTimeOperation>& event) const {
  return {.ServerData = event, .Area = area, .IsOnMap = area->GetEventsOnMap().contains(event->EntityId)};
}

Candidates RealTimeRequestEventSystem::GetUnlockedRealTimeEvents() const {
  Candidates candidates;
  for (const auto& area : BaseSystem->GetUnlockedAreas())
    for (const auto& event : BaseSystem->AreaEvents[area->GetServerId()]) candidates.push_back(MakeCandidate(area, event));
  return candidates;
}

bool RealTimeRequestEventSystem::IsAnyLeft() const {
  for (const auto& area : BaseSystem->GetUnlockedAreas())
    for (const auto& event : BaseSystem->AreaEvents[area->GetServerId()])
      if (const auto candidate = MakeCandidate(area, event); !candidate.IsOnMap && IsAllowed(candidate, {})) return true;
  return false;
}

bool RealTimeRequestEventSystem::IsAllowed(const RTEData& candidate, const Request& request) const {
  const auto& event = *candidate.ServerData;
  const int hqLevel = BaseSystem->GetHqLevel();
  const auto needsDepot = [&](const auto& needed) { return needed.TypeId == request.DepotTypeId && needed.Count > 0; };
  return IsValidSpawnType(event.SpawnType) && hqLevel >= event.HQMin && hqLevel <= event.HQMax &&
         std::ssize(candidate.Area->GetEventsOnMap()) < RealTimeOperationSystem::SlotsPerArea &&
         event.ServerId.find(TutorialState::MissionName01) == std::string::npos && event.EntityId != blockedOperationIdForNextRequest &&
         (request.AreaEntityId == -1 || candidate.Area->EntityId == request.AreaEntityId) &&
         (request.DepotTypeId.empty() || std::ranges::any_of(event.NeededUnits, needsDepot)) &&
         (request.SpawnType == SpawnTypes::REGULAR || HasSpawnType(event.SpawnType, request.SpawnType));
}

void RealTimeRequestEventSystem::Score(Candidates& candidates, const Request& request) const {
  const auto& levels = *BaseSystem->Backend->HqLevel;
  if (IsOktoberfestSeason() && !WasSeasonSpawnedLately(SpawnTypes::OKTOBERFEST_2018_ON))
    EventScores::CalculateValueOutOfSeason(candidates, SpawnTypes::OKTOBERFEST_2018_ON);
  const bool preferLarge = core::Random::Between(0, 100) < levels.GetRTETriggerUnitPercentage();
  EventScores::CalculateValueUnitNumber(candidates, levels.GetRTETriggerUnits(), preferLarge);
  EventScores::CalculateValueInLastTen(candidates, BaseSystem->LastTenSpawnedEvents);
  EventScores::CalculateValueInLastTen(candidates, BaseSystem->LastTenPlayedEvents);
  if (request.NeglectMiniEvents) EventScores::CalculateValueMiniEvents(candidates);
  if (!request.DepotTypeId.empty()) EventScores::CalculateValueDepotMiniEvent(candidates);
}

bool RealTimeRequestEventSystem::WasSeasonSpawnedLately(SpawnTypes season) const {
  const auto& spawned = BaseSystem->LastTenSpawnedEvents;
  const std::span latest(spawned.data(), std::min(spawned.size(), seasonSearchCount));
  for (const auto& [areaId, events] : BaseSystem->AreaEvents)
    for (const auto& event : events)
      if (std::ranges::count(latest, event->ServerId) > 0 && HasSpawnType(event->SpawnType, season)) return true;
  return false;
}

// One event on the map may lack a depot, to make the player want it. All others should be playable.
const RTEData& RealTimeRequestEventSystem::PickNewEvent(const Candidates& candidates, const Request& request,
                                                        const SpawnConditions& conditions) const {
  if (request.AllowMissingDepot && !request.PaidEvent && !IsLockedEventOnMap(conditions)) {
    const bool depotsMissing = conditions.IsDepotMissingAtCurrentHQLevel();
    for (const auto& candidate : candidates)
      if (conditions.IsOneBuildableDepotMissing(candidate, depotsMissing)) return candidate;
  }
  for (const auto& candidate : candidates) {
    const auto playability = conditions.GetPlayability(candidate.ServerData->EntityId);
    if (playability == Playability::Playable || (playability == Playability::WithIgnoredUnits && !request.PaidEvent)) return candidate;
  }
  return candidates.front();
}

bool RealTimeRequestEventSystem::IsLockedEventOnMap(const SpawnConditions& conditions) const {
  for (const auto& area : BaseSystem->Areas)
    for (const auto& [entityId, slot] : area->GetEventsOnMap())
      if (conditions.GetPlayability(entityId) == Playability::Locked) return true;
  return false;
}

SpawnConditions RealTimeRequestEventSystem::GetConditions() const {
  return {.Entities = EntityManager,
          .Units = player::GetPlayerComponent<units::AvailableUnitsComponent>(),
          .ConstructionTypes = BaseSystem->Backend->ConstructionTypes->GetConstructionTypes(),
          .HqLevel = BaseSystem->GetHqLevel(),
          .MaxHqLevel = shell::GameBehaviour::Instance->GetMaxHQLevel()};
}

// --- Placing

// One of the allowed difficulties that are rarest on the map.
int RealTimeRequestEventSystem::GetDifficultyLevel(bool alwaysMaxDifficulty) const {
  const auto& levels = *BaseSystem->Backend->HqLevel;
  const int current = levels.GetCurrentDifficulty(BaseSystem->GetHqLevel());
  const int spread = levels.GetDifficultyDifference(BaseSystem->GetHqLevel());
  if (spread < 1 || alwaysMaxDifficulty) return current;

  std::map<int, int> counts;
  for (const auto& area : BaseSystem->Areas)
    if (const auto* entries = BaseSystem->GetServerEvents(area->GetServerId()))
      for (const auto& entry : *entries) counts[entry.EventDifficulty] += entry.IsActive;

  std::map<int, std::vector<int>> difficultiesByCount;
  for (int difficulty = current - spread; difficulty <= current; ++difficulty)
    difficultiesByCount[counts[difficulty]].push_back(difficulty);
  return core::Random::Item(difficultiesByCount.begin()->second);
}

void RealTimeRequestEventSystem::Place(const RTEData& candidate, int difficulty, int slot) {
  auto& event = *candidate.ServerData;
  EntityManager->GetComponent<OperationDataComponent>(event.EntityId)->Data->Difficulty = difficulty;
  candidate.Area->GetEventsOnMap()[event.EntityId] = slot;

  auto& entries = BaseSystem->GetOrCreateServerRealtimeEventArea(candidate.Area->GetServerId()).Events;
  const auto unused = std::ranges::find(entries, false, &EventValues::IsActive);
  auto& entry = unused == entries.end() ? entries.emplace_back() : *unused;
  entry.EventSlot = std::max(slot, 0);
  entry.EventIdentifier = event.ServerId;
  entry.EventDifficulty = difficulty;
  entry.IsActive = true;
}

void RealTimeRequestEventSystem::Announce(const RTEData& candidate, int slot) {
  auto added = New<RealTimeOperationEventAddedData>();
  added->AreaEntity = candidate.Area->EntityId;
  added->EventEntity = candidate.ServerData->EntityId;
  added->Index = slot;
  EventManager->FireImmediately(RealTimeOperationEvent::EventAdded, added);
  BaseSystem->AnnounceEventCount();
  BaseSystem->SaveAreaEvents();
}

}  // namespace vantor::operations
