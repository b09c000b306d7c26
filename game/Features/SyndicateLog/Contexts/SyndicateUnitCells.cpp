#include "game/Features/SyndicateLog/Contexts/SyndicateUnitCells.h"

#include "game/Features/RealTimeOperations/Data/UnitTypeColorDef.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"

namespace vantor::syndicatelog {

void AbstractSyndicateUnitContext::SetType(const std::string& typeId) {
  Type = typeId;
  IsEmpty = typeId.empty();
  NameKey = IsEmpty ? "" : "Unit." + typeId;
  ImageResourcePath = IsEmpty ? "" : "Icons/Squad/Icon_" + typeId;
  UnitTypeColor = realtimeoperations::UnitTypeColorDef::GetUnitTypeColor(typeId);
}

void SyndicateUnitContext::UpdateValues(int selectedOfType, int selectedOverall, bool isAskedFor) {
  OverallAvailableForRequest = std::max(0, Limits.MaxHqUnits - selectedOverall);
  AvailableForRequest = std::max(0, Limits.MaxAvailableForRequest - selectedOfType);
  AvailableForSharing = std::max(0, Limits.AvailableCount - selectedOfType);
  IsSelectableForRequest = OverallAvailableForRequest > 0 && AvailableForRequest > 0;
  IsSelectableForSharing = AvailableForSharing > 0 && isAskedFor;
}

void SyndicateUnitContext::OnAddUnitRequestButtonClick() { EventManager->QueueEvent(SyndicateLogUIEvent::AddUnitRequest, Ptr(this)); }

void SyndicateUnitContext::OnAddUnitToShareButtonClick() { EventManager->QueueEvent(SyndicateLogUIEvent::AddUnitToShare, Ptr(this)); }

void SelectedSyndicateUnitContext::SetEnabled(bool isEnabled) {
  Enabled = isEnabled;
  ImageAlphaValue = isEnabled ? 1 : ImageAlphaDisabledValue;
}

void SelectedSyndicateUnitContext::OnRemoveUnitRequestButtonClick() {
  if (Enabled) EventManager->QueueEvent(SyndicateLogUIEvent::RemoveUnitRequest, Ptr(this));
}

void SelectedSyndicateUnitContext::OnRemoveUnitToShareButtonClick() {
  if (Enabled) EventManager->QueueEvent(SyndicateLogUIEvent::RemoveUnitToShare, Ptr(this));
}

}  // namespace vantor::syndicatelog
