#include "game/Features/Syndicate/Contexts/AbstractSyndicateContext.h"

#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Data/SyndicateStatusData.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::syndicate {

void AbstractSyndicateContext::SetEventListeners() { Listen(SyndicateEvent::StatusUpdated, &AbstractSyndicateContext::OnStatusUpdated); }

void AbstractSyndicateContext::OnStatusUpdated(const Ptr<SyndicateStatusData>& status) {
  if (status->Id == Id) UpdateStatus(*status);
}

void AbstractSyndicateContext::UpdateStatus(const SyndicateStatusData& status) { PlayerStatus = status.PlayerStatus; }

void AbstractSyndicateContext::SetType(SyndicateStatus openStatus, bool confirmsAutomatically) {
  OpenStatus = openStatus;
  AutoConfirmNewMembers = confirmsAutomatically;
  if (openStatus != SyndicateStatus::Open)
    SyndicateTypeDescription = "Syndicate.TypeClosedDescription";
  else
    SyndicateTypeDescription = confirmsAutomatically ? "Syndicate.TypeOpenDescription" : "Syndicate.TypeOnRequestDescription";
}

bool AbstractSyndicateContext::HasChanged(const AbstractSyndicateContext& other) const {
  const auto getValues = [](const AbstractSyndicateContext& of) {
    return std::tie(of.Id, of.Title.Get(), of.OpenStatus.Get(), of.Description.Get(), of.IconId.Get(), of.AutoConfirmNewMembers.Get());
  };
  return getValues(*this) != getValues(other);
}

void AbstractSyndicateContext::TakeBasicDetails(const SyndicateItem& item) {
  Id = item.Id;
  Title = item.Title;
  IconId = item.IconId;
  CreationDate = item.Created;
  Description = item.Description;
  SyndicateLeaguePreviousRank = item.PreviousOverallRank;
  SyndicateLeaguePreviousTop = item.PreviousOverallTop;
  SetType(item.OpenStatus, item.AutoConfirmNewMembers);
}

void AbstractSyndicateContext::Reset() {
  SyndicateItem blank;
  blank.AutoConfirmNewMembers = true;
  TakeBasicDetails(blank);
}

void AbstractSyndicateContext::OnBackButtonClick() { EventManager->QueueEvent(SyndicateUIEvent::Back); }

}  // namespace vantor::syndicate
