#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/Units/Events/UnitEvents.h"

namespace vantor::automissions {

void CancelAutoMissionsContext::SetEventListeners() {
  using Self = CancelAutoMissionsContext;
  AbstractAutoMissionsContext::SetEventListeners();
  Listen(AutoMissionEvent::UpdateCancelAutoMissions, &Self::OnUpdateCancelAutoMissions);
  Listen(AutoMissionEvent::UnitsFreed, &Self::OnMissionsChanged);
  Listen(units::UnitEvent::LoanUnitsChanged, &Self::OnMissionsChanged);
  Listen(units::UnitEvent::AvailableUnitsChanged, &Self::OnMissionsChanged);
}

void CancelAutoMissionsContext::SetFilter(const Ptr<RequestedUnitItemsData>& request) {
  requestedUnitsData = request;
  isOutdated = true;
  UpdateFilter();
  hasWaitedForUnits = !RequestedUnits.IsEmpty();

  std::string missing;
  for (const auto& unit : RequestedUnits) missing += unit->CountAndType.Get();
  Logger(this).LogInfo("Found {0} unit types blocked by missions:{1}", RequestedUnits.GetCount(), missing);
}

void CancelAutoMissionsContext::OnUpdateCancelAutoMissions(const Ptr<RequestedUnitItemsData>& request) {
  if (!request) return Logger(this).LogError("No list of preset units provided (event is null)");
  if (!requestedUnitsData || !requestedUnitsData->IsFastAlarm) return;
  requestedUnitsData = request;
  isOutdated = true;
}

bool CancelAutoMissionsContext::UpdateFilter() {
  if (!requestedUnitsData) return false;
  if (std::exchange(isOutdated, false)) {
    UpdateRequestedUnits();
    UpdateFilteredMissions();
    UpdateFilteredLoans();
    if (!FilteredMissions.Contains(SelectedMission) && !FilteredLoans.Contains(SelectedLoan)) SelectFirst();
  }
  return !FilteredMissions.IsEmpty() || !FilteredLoans.IsEmpty();
}

void CancelAutoMissionsContext::UpdateRequestedUnits() {
  RequestedUnits.Clear();
  for (const auto& item : requestedUnitsData->items)
    if (const int missing = item->RequestedMinimalCount - item->UnitItem->CountAvailable; missing > 0)
      RequestedUnits.Add(New<RequiredUnitContext>(item->UnitItem->Type, missing));
}

bool CancelAutoMissionsContext::IsMissing(const std::string& unitTypeId) const {
  return std::ranges::any_of(RequestedUnits, [&](const auto& unit) { return unit->TypeId.Get() == unitTypeId; });
}

// A mission whose time is just over stays until its units are back.
void CancelAutoMissionsContext::UpdateFilteredMissions() {
  FilteredMissions.Clear();
  for (const auto& card : Missions) {
    card->ReadState();
    const auto timing = EntityManager->GetComponent<AutoMissionTimingComponent>(card->EntityId);
    const bool holdsUnits = card->Running || (card->Claim && timing->FinishedTimestamp > 0);
    if (holdsUnits && std::ranges::any_of(card->RequiredUnits, [this](const auto& unit) { return IsMissing(unit->TypeId); }))
      FilteredMissions.Add(card);
  }
}

void CancelAutoMissionsContext::UpdateFilteredLoans() {
  const std::vector previous(FilteredLoans.begin(), FilteredLoans.end());
  for (const auto& row : previous) std::erase(SubContexts, Ptr<GameContext>(row));
  FilteredLoans.Clear();
  const auto loans = player::GetPlayerComponent<units::LoanUnitsComponent>();
  if (!loans) return;
  for (const auto& loan : loans->UnitsRent) {
    if (!IsMissing(loan->UnitId)) continue;
    const auto known = std::ranges::find(previous, loan->LoanId, [](const auto& row) { return row->LoanData->LoanId; });
    const auto row = known == previous.end() ? New<CancelLoansContext>(this, loan) : *known;
    row->LoanData = loan;
    SubContexts.push_back(row);
    FilteredLoans.Add(row);
  }
}

void CancelAutoMissionsContext::SelectFirst() {
  if (!FilteredMissions.IsEmpty())
    OnSelect(FilteredMissions[0]);
  else if (!FilteredLoans.IsEmpty())
    OnSelect(FilteredLoans[0]);
  else
    ClearSelection();
}

void CancelAutoMissionsContext::EndRequest() {
  ClearSelection();
  const auto request = std::exchange(requestedUnitsData, nullptr);
  if (!request || !hasWaitedForUnits || !RequestedUnits.IsEmpty()) return;
  if (realtimeoperations::GameSession::StopRealTimeScene()) return;
  if (request->IsFastAlarm)
    EventManager->QueueEvent(AutoMissionAction::PresetRequestCallback);
  else if (request->items.size() == 1)
    request->items.front()->UnitItem->OnAlert();
}

void CancelAutoMissionsContext::SendUnitsReleasedByMission(const AutoMissionContext& mission) {
  if (!realtimeoperations::GameSession::Instance().Operation) return;
  for (const auto& missing : RequestedUnits) {
    const auto held = mission.FindUnit(missing->TypeId);
    for (int i = 0; held && i < std::min<int>(held->Count, missing->Count); ++i) {
      Logger(this).LogInfo("<color=green>Sending requested unit [{0}:{1}] from Auto mission [{2}] terminated </color>",
                           missing->TypeId.Get(), i, mission.EntityId);
      auto call = New<realtimeoperations::CallinUnitData>();
      call->UnitType = held->TypeId;
      call->CreditsCost = held->GetMoneyAsInt();
      EventManager->QueueEvent(operations::RealTimeOperationEvent::UnitCallInRequestType, call);
    }
  }
}

}  // namespace vantor::automissions
