#include "game/Features/SyndicateLog/Contexts/ShareSyndicateUnitsContext.h"

#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "game/Features/SyndicateLog/Contexts/LogItemContext.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::syndicatelog {

static constexpr int mostCellsOfAType = 20;  // the counts come from another player

void ShareSyndicateUnitsContext::SetEventListeners() {
  BaseSyndicateUnitsContext::SetEventListeners();
  Listen(SyndicateLogUIEvent::AddUnitToShare, &ShareSyndicateUnitsContext::OnAddUnitToShare);
  Listen(SyndicateLogUIEvent::RemoveUnitToShare, &ShareSyndicateUnitsContext::OnRemoveUnitToShare);
}

void ShareSyndicateUnitsContext::Reset(const LogItemContext& request) {
  SetError("");
  requestId = request.UnitRequestId;
  UserName = request.Nick;
  SelectedUnits.Clear();
  for (const auto& unit : request.RequestedUnits)
    for (int i = 0; i < std::min(unit->Count.Get(), mostCellsOfAType); ++i) SelectedUnits.Add(MakeSelectedCell(unit->Type, false));
  CountRequestedUnits = SelectedUnits.GetCount();
  if (CountRequestedUnits > 0) ShowDepartmentOf(SelectedUnits[0]->Type);
  Recount();
}

void ShareSyndicateUnitsContext::OnAddUnitToShare(const Ptr<SyndicateUnitContext>& cell) {
  if (!cell->IsSelectableForSharing) return;
  const auto isWanted = [&](const auto& slot) { return !slot->Enabled && slot->Type.Get() == cell->Type.Get(); };
  (*std::ranges::find_if(SelectedUnits, isWanted))->SetEnabled(true);
  Recount();
}

void ShareSyndicateUnitsContext::OnRemoveUnitToShare(const Ptr<SelectedSyndicateUnitContext>& cell) {
  cell->SetEnabled(false);
  Recount();
}

void ShareSyndicateUnitsContext::OnSendButtonClick() {
  const auto sent = New<syndicate::SentSyndicateUnitsData>();
  sent->requestId = requestId;
  AddSelectionTo(*sent);
  if (!sent->IsValid()) return;
  EventManager->QueueEvent(SyndicateLogUIEvent::SendUnits, sent);
  SetSelection({});
  EventManager->QueueEvent(SyndicateLogUIEvent::CloseShareUnitsWindow);
}

}  // namespace vantor::syndicatelog
