#pragma once
#include "game/Features/Syndicate/Contexts/AbstractSyndicateContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMemberContext.h"

namespace vantor::syndicate {

// A syndicate with its members.
class SyndicateDetailsContext : public AbstractSyndicateContext {
 public:
  Collection<Ptr<SyndicateMemberContext>> Members;
  Property<int> MembersCount, ApplicationExpires;
  Property<bool> HasOneMember;
  Property<SyndicateRole> Role;  // the player's

  const Ptr<SyndicateItem>& GetItem() const { return shownItem; }
  void Reset() override;
  FIELDS(SyndicateDetailsContext, BASE(AbstractSyndicateContext), Members, MembersCount, ApplicationExpires, HasOneMember, Role)

 protected:
  void TakeDetails(const Ptr<SyndicateItem>& item);
  void UpdateStatus(const SyndicateStatusData& status) override;

 private:
  Ptr<SyndicateItem> shownItem;
};

// The player's own syndicate.
class MySyndicateDetailsContext : public SyndicateDetailsContext {
 public:
  Property<bool> ShowSettingsButton, CanLeave;

  void OnSettingsButtonClick();
  void OnSearchButtonClick();
  void OnLeaveButtonClick();
  FIELDS(MySyndicateDetailsContext, BASE(SyndicateDetailsContext), ShowSettingsButton, CanLeave, OnSettingsButtonClick, OnSearchButtonClick,
         OnLeaveButtonClick)

 protected:
  void SetEventListeners() override;
  void UpdateStatus(const SyndicateStatusData& status) override;

 private:
  void OnRoleChanged();
  void OnLeave() { CanLeave = false; }  // until the server has answered
};

// A syndicate that the player looks at, and may apply to.
class OtherSyndicateDetailsContext : public SyndicateDetailsContext {
 public:
  Property<bool> ShowLockSymbol, EnableApplyButton, DidApply, IsInvited;

  void OnApplyButtonClick();
  void OnAcceptButtonClick();
  FIELDS(OtherSyndicateDetailsContext, BASE(SyndicateDetailsContext), ShowLockSymbol, EnableApplyButton, DidApply, IsInvited,
         OnApplyButtonClick, OnAcceptButtonClick)

 protected:
  void SetEventListeners() override;
  void UpdateStatus(const SyndicateStatusData& status) override;

 private:
  void OnOtherDetailsLoaded(const Ptr<SyndicateItem>& item);
  void UpdateStatusDependentProperties();
};

}  // namespace vantor::syndicate
