#include "game/Features/Syndicate/Contexts/SyndicateDetailsContext.h"

#include "game/Features/Syndicate/Data/SyndicateManagers.h"
#include "game/Features/Syndicate/Data/SyndicateStatusData.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::syndicate {

void SyndicateDetailsContext::TakeDetails(const Ptr<SyndicateItem>& item) {
  shownItem = item;
  TakeBasicDetails(*item);
  std::vector<Ptr<SyndicateMemberContext>> members;
  for (const auto& member : item->Members) members.push_back(New<SyndicateMemberContext>(*member));
  std::ranges::stable_sort(members, [](const auto& first, const auto& second) { return first->ComesBefore(*second); });
  for (size_t row = 0; row < members.size(); ++row) members[row]->IsEven = row % 2 == 1;
  Members.Assign(members);
  MembersCount = Members.GetCount();
  HasOneMember = MembersCount == 1;
}

void SyndicateDetailsContext::UpdateStatus(const SyndicateStatusData& status) {
  AbstractSyndicateContext::UpdateStatus(status);
  Role = status.Role;
  ApplicationExpires = status.Expires;
}

void SyndicateDetailsContext::Reset() {
  AbstractSyndicateContext::Reset();
  Members.Clear();
  MembersCount = 0;
  Role = SyndicateRole::None;
}

// --- The player's own

void MySyndicateDetailsContext::SetEventListeners() {
  SyndicateDetailsContext::SetEventListeners();
  for (const auto event : std::initializer_list<EventWith<Ptr<SyndicateItem>>>{SyndicateEvent::MySyndicateLoaded,
                                                                               SyndicateEvent::MySyndicateUpdated, SyndicateEvent::Created})
    Listen(event, &MySyndicateDetailsContext::TakeDetails);
  Listen(SyndicateUIEvent::Leave, &MySyndicateDetailsContext::OnLeave);
  Role.Changed.Add(this, &MySyndicateDetailsContext::OnRoleChanged);
}

void MySyndicateDetailsContext::UpdateStatus(const SyndicateStatusData& status) {
  SyndicateDetailsContext::UpdateStatus(status);
  CanLeave = PlayerSyndicateStatusManager::CanLeave(PlayerStatus);
}

void MySyndicateDetailsContext::OnRoleChanged() { ShowSettingsButton = SyndicateRoleManager::IsEditingAllowed(Role); }

void MySyndicateDetailsContext::OnSettingsButtonClick() { EventManager->QueueEvent(SyndicateUIEvent::Edit); }

void MySyndicateDetailsContext::OnSearchButtonClick() { EventManager->QueueEvent(SyndicateUIEvent::SearchMode); }

void MySyndicateDetailsContext::OnLeaveButtonClick() {
  WindowUtils::Ask("Syndicate.Leave.Title", HasOneMember ? "Syndicate.Leave.LastMember" : "Syndicate.Leave.Text", "Syndicate.Leave",
                   NewEvent(SyndicateUIEvent::Leave));
}

// --- Another one

void OtherSyndicateDetailsContext::SetEventListeners() {
  SyndicateDetailsContext::SetEventListeners();
  Listen(SyndicateEvent::OtherDetailsLoaded, &OtherSyndicateDetailsContext::OnOtherDetailsLoaded);
}

void OtherSyndicateDetailsContext::OnOtherDetailsLoaded(const Ptr<SyndicateItem>& item) {
  if (item->Id != Id) PlayerStatus = PlayerSyndicateStatus::Unknown;  // until the server has answered
  TakeDetails(item);
  UpdateStatusDependentProperties();
}

void OtherSyndicateDetailsContext::UpdateStatus(const SyndicateStatusData& status) {
  SyndicateDetailsContext::UpdateStatus(status);
  UpdateStatusDependentProperties();
}

void OtherSyndicateDetailsContext::UpdateStatusDependentProperties() {
  EnableApplyButton = SyndicateStatusManager::CanApply(OpenStatus) && PlayerSyndicateStatusManager::CanApply(PlayerStatus);
  ShowLockSymbol = SyndicateStatusManager::IsLocked(OpenStatus);
  DidApply = PlayerStatus == PlayerSyndicateStatus::Applied;
  IsInvited = PlayerStatus == PlayerSyndicateStatus::Invited;
  SetType(OpenStatus, AutoConfirmNewMembers);
  if (IsInvited) SyndicateTypeDescription = "Syndicate.InvitedDescription";
}

void OtherSyndicateDetailsContext::OnApplyButtonClick() {
  EnableApplyButton = false;
  EventManager->QueueEvent(SyndicateUIEvent::Apply, Id);
}

void OtherSyndicateDetailsContext::OnAcceptButtonClick() {
  IsInvited = false;
  EventManager->QueueEvent(SyndicateUIEvent::AcceptInvitation, Id);
}

}  // namespace vantor::syndicate
