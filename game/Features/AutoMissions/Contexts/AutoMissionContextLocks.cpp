#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Utils/LoanChoice.h"
#include "game/Features/AutoMissions/Utils/StartObstacle.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::automissions {

void AutoMissionContext::UpdateLockState() {
  using enum StartObstacle;
  const auto obstacle = Fullfiled ? FindStartObstacle(*availableUnits, *requirements) : None;
  IsLocked = obstacle != None;
  IsLockedByMissingStreetConnection = obstacle == NoStreet;
  IsLockedByMissingDepot = obstacle == NoDepot;
  IsLockedByMissingUnits = obstacle == TooFewUnits;
  IsStartable = obstacle == None || obstacle == UnitsAway;
  blockingLoans.clear();
  IsLockedEvenAfterReturningUnits = IsLocked && !(obstacle == UnitsAway && FindBlockingLoans());
  int neededHqLevel = 0;
  for (const auto& unit : RequiredUnits) {
    unit->IsLocked = IsLocked && std::ranges::any_of(requirements->RequiredRescueTeams, [&](const auto& team) {
                       return team->TypeId == unit->TypeId.Get() &&
                              (!team->IsFulfilled || availableUnits->GetAvailableOwnedUnits(team->TypeId) < team->Count);
                     });
    UpdateLockReason(*unit);
    if (obstacle == NoDepot || obstacle == TooFewUnits) neededHqLevel = std::max(neededHqLevel, unit->NeededHqLevel.Get());
  }
  NeededHqLevel = neededHqLevel;
}

bool AutoMissionContext::FindBlockingLoans() {
  const auto loans = player::GetPlayerComponent<units::LoanUnitsComponent>();
  if (!loans) return false;
  for (const auto& team : requirements->RequiredRescueTeams) {
    int missing = team->Count - availableUnits->GetAvailableOwnedUnits(team->TypeId);
    if (missing <= 0) continue;
    auto candidates = loans->UnitsRent;
    std::erase_if(candidates, [&](const auto& loan) { return loan->UnitId != team->TypeId || loan->TimeRemaining() <= 0; });
    if (candidates.size() > 1) candidates = FindBestCombinationOfLoans(missing, candidates);
    for (const auto& loan : candidates) missing -= blockingLoans.emplace_back(loan)->UnitCount;
    if (missing > 0) return false;
  }
  return true;
}

// The reason names the mission or loan that frees the type soonest. Units that only lack a street need not wait for others.
void AutoMissionContext::UpdateLockReason(RequiredUnitContext& unit) const {
  const char* reason = "";
  float soonest = 0;
  const auto consider = [&](const char* source, float seconds) {
    if (soonest > 0 && soonest <= seconds) return;
    reason = source;
    soonest = seconds;
  };
  const int owned = availableUnits->GetExistingOwnedUnits(unit.TypeId);
  if (unit.IsLocked && owned < unit.Count) {
    reason = owned < 1 ? "No_Depot" : "Errands.TooFewUnits.Title";
  } else if (unit.IsLocked && availableUnits->GetAvailableOwnedUnits(unit.TypeId) < unit.Count) {
    for (const auto& other : parentContext->Missions)
      if (other->Running && other->Holds(unit.TypeId)) consider("In_AE", other->RemainingDuration);
    for (const auto& loan : blockingLoans)
      if (loan->UnitId == unit.TypeId.Get()) consider("In_Loan", static_cast<float>(loan->TimeRemaining()));
  }
  unit.LockReason = reason;
  unit.RemainingLockTime = soonest;
  unit.ReadNeededHqLevel();
}

// Each return rebuilds the blocking loans, so their ids are collected first.
void AutoMissionContext::OnReturnAllBlockingLoans(const Ptr<AutoMissionContext>& card) {
  if (card.Get() != this) return;
  std::set<int> loanIds;
  for (const auto& loan : blockingLoans)
    if (loan->TimeRemaining() > 0) loanIds.insert(loan->LoanId);
  for (const int loanId : loanIds) EventManager->FireImmediately(syndicatelog::SyndicateLogUIEvent::ReturnUnits, loanId);
  EventManager->QueueEvent(AutoMissionAction::Start, EntityId);
}

}  // namespace vantor::automissions
