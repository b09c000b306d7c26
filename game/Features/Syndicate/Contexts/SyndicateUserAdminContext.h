#pragma once
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

struct SyndicateUserAdminRights;

// What the player may do with another member, or with a player who could become one.
class SyndicateUserAdminContext : public GameContext {
 public:
  Property<int> PlayerId;
  Property<std::string> ScreenName;
  Property<std::string> Role, PromoteTargetRole, DegradeTargetRole;  // names of SyndicateRole
  Property<bool> CanInvite, CanPromote, CanDegrade, CanBan, ShowPromotionWarning;

  void OnInviteButtonClick() { Request(SyndicateUIEvent::Invite); }
  void OnPromoteButtonClick();
  void OnPromoteNoWarningClick();
  void OnRefusePresidentPromotionClick() { ShowPromotionWarning = false; }
  void OnDegradeButtonClick() { Request(SyndicateUIEvent::Degrade); }
  void OnBanButtonClick();

  FIELDS(SyndicateUserAdminContext, BASE(GameContext), PlayerId, ScreenName, Role, PromoteTargetRole, DegradeTargetRole, CanInvite,
         CanPromote, CanDegrade, CanBan, ShowPromotionWarning, OnInviteButtonClick, OnPromoteButtonClick, OnPromoteNoWarningClick,
         OnRefusePresidentPromotionClick, OnDegradeButtonClick, OnBanButtonClick)

 protected:
  void SetEventListeners() override;

 private:
  void OnMySyndicateLoaded();
  void OnUpdateSyndicateAdministration(const Ptr<SyndicateUserAdminRights>& rights);
  void OnClose() { ShowPromotionWarning = false; }
  bool HandsOverLeadership() const;
  void Request(EventWith<std::string> request);  // also closes the window
};

}  // namespace vantor::syndicate
