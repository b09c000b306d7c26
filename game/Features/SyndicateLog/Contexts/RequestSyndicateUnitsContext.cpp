#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/ValidationRules.h"

namespace vantor::syndicatelog {

using constructions::ConstructionEvent;

void RequestSyndicateUnitsContext::SetEventListeners() {
  BaseSyndicateUnitsContext::SetEventListeners();
  using Self = RequestSyndicateUnitsContext;
  Listen(SyndicateLogUIEvent::AddUnitRequest, &Self::OnAddUnitRequest);
  Listen(SyndicateLogUIEvent::RemoveUnitRequest, &Self::OnRemoveUnitRequest);
  Listen(syndicate::SyndicateErrorEvent::RequestUnitsError, &Self::OnRequestUnitsError);
  for (const auto event :
       {ConstructionEvent::ConstructionAdded, ConstructionEvent::UpdateConstruction, ConstructionEvent::ConstructionRemoved})
    Listen(event, &Self::OnConstructionsChanged);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &Self::OnConstructionsChanged);
}

bool RequestSyndicateUnitsContext::Offers(const syndicate::SyndicateUnitItem& item) const {
  return item.IsVisibleForRequests && BaseSyndicateUnitsContext::Offers(item);
}

void RequestSyndicateUnitsContext::OnLimitsChanged() {
  SetSelection({});
  SetError("");
}

void RequestSyndicateUnitsContext::OnAddUnitRequest(const Ptr<SyndicateUnitContext>& cell) {
  if (!cell->IsSelectableForRequest) return;
  auto selection = GetSelection();
  selection.insert(selection.begin(), cell->Type);
  SetSelection(selection);
}

void RequestSyndicateUnitsContext::OnRemoveUnitRequest(const Ptr<SelectedSyndicateUnitContext>& cell) {
  cell->SetEnabled(false);
  SetSelection(GetSelection());
}

void RequestSyndicateUnitsContext::OnRequestButtonClick() {
  const auto request = New<syndicate::RequestSyndicateUnitsData>();
  request->comment = ui::ValidationRules::GetValidChatMessage(MessageText);
  AddSelectionTo(*request);
  if (!request->IsValid()) return;
  EventManager->QueueEvent(SyndicateLogUIEvent::RequestUnits, request);
  SetSelection({});
  EventManager->QueueEvent(SyndicateLogUIEvent::CloseRequestWindow);
}

void RequestSyndicateUnitsContext::OnRequestUnitsError(const Ptr<backend::syndicate::SyndicateError>& error) {
  WindowUtils::ShowInformationDialog("Information.Title", RequestUnitsFailedKey);
  SetError(error->Code);
}

// Loading an HQ changes hundreds of constructions, so the depots are only looked at while the chat panel is open.
void RequestSyndicateUnitsContext::Update(float) {
  if (!std::exchange(haveConstructionsChanged, false)) return;
  MinDepotLevel = GetBackend()->BackendSettings->GetSyndicatMinDepotLevel();
  CanRequestUnits = syndicate::SyndicateSystem::Instance->IsMinDepotLevelAchieved();
}

}  // namespace vantor::syndicatelog
