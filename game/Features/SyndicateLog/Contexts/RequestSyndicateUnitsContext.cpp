#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"
#include "game/Features/Options/Utils/ValidationRules.h"
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::syndicatelog {

using constructions::ConstructionEvent;

void RequestSyndicateUnitsContext::SetEventListeners() {
  BaseSyndicateUnitsContext::SetEventListeners();
  using Self = RequestSyndicateUnitsContext;
  Listen(SyndicateLogUIEvent::AddUnitRequest, &Self::OnAddUnitRequest);
  Listen(SyndicateLogUIEvent::RemoveUnitRequest, &Self::OnRemoveUnitRequest);
  Listen(syndicate::SyndicateErrorEvent::RequestUnitsError, &Self::OnRequestUnitsError);
  Listen(ConstructionEvent::ConstructionAdded, &Self::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &Self::OnConstructionRemoved);
  Listen(ConstructionEvent::UpdateConstruction, &Self::UpdateCanRequestUnits);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &Self::UpdateCanRequestUnits);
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
  request->comment = options::ValidationRules::GetValidChatMessage(MessageText);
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

void RequestSyndicateUnitsContext::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (constructions::GetTypeId(*EntityManager, data->EntityId).find("DEPOT") == std::string::npos) return;
  depots.insert(data->EntityId);
  UpdateCanRequestUnits();
}

void RequestSyndicateUnitsContext::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (depots.erase(data->EntityId) > 0) UpdateCanRequestUnits();
}

void RequestSyndicateUnitsContext::UpdateCanRequestUnits() {
  std::erase_if(depots, [&](int entityId) { return !EntityManager->EntityIsAlive(entityId); });
  if (const auto backend = GetBackend()) MinDepotLevel = backend->BackendSettings->GetSyndicatMinDepotLevel();
  CanRequestUnits =
      std::ranges::any_of(depots, [&](int entityId) { return constructions::GetLevel(*EntityManager, entityId) >= MinDepotLevel; });
}

}  // namespace vantor::syndicatelog
