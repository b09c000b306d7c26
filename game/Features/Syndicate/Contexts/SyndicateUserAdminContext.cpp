#include "game/Features/Syndicate/Contexts/SyndicateUserAdminContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::syndicate {

void SyndicateUserAdminContext::SetEventListeners() {
  Listen(visiting::VisitPlayerEvent::UpdateSyndicateAdminRights, &SyndicateUserAdminContext::OnUpdateSyndicateAdministration);
  Listen(SyndicateUserAdminUIEvent::Close, &SyndicateUserAdminContext::OnClose);
  Listen(SyndicateEvent::MySyndicateLoaded, &SyndicateUserAdminContext::OnMySyndicateLoaded);
}

// Another leader may have changed the rank that the open window shows.
void SyndicateUserAdminContext::OnMySyndicateLoaded() {
  if (PlayerId != 0) OnUpdateSyndicateAdministration(SyndicateSystem::Instance->GetRightsOver(PlayerId, ScreenName));
}

void SyndicateUserAdminContext::OnUpdateSyndicateAdministration(const Ptr<SyndicateUserAdminRights>& rights) {
  CanInvite = rights->CanInvite();
  CanPromote = rights->CanPromote();
  CanDegrade = rights->CanDegrade();
  CanBan = rights->CanBan();
  ScreenName = rights->ScreenName;
  PlayerId = rights->PlayerId;
  Role = ToName(rights->OtherRole);
  PromoteTargetRole = ToName(rights->GetPromoteTargetRole());
  DegradeTargetRole = ToName(rights->GetDegradeTargetRole());
  Logger(this).LogDebug("SyndicateUserAdminRights: {0}", rights->CanAdminstrate());
}

bool SyndicateUserAdminContext::HandsOverLeadership() const { return PromoteTargetRole.Get() == ToName(SyndicateRole::Leader); }

void SyndicateUserAdminContext::OnPromoteButtonClick() {
  if (HandsOverLeadership())
    ShowPromotionWarning = true;
  else
    OnPromoteNoWarningClick();
}

void SyndicateUserAdminContext::OnPromoteNoWarningClick() {
  if (!CanPromote) return EventManager->QueueEvent(SyndicateUserAdminUIEvent::Close);
  if (HandsOverLeadership()) CanPromote = false;
  Request(SyndicateUIEvent::Promote);
}

void SyndicateUserAdminContext::OnBanButtonClick() {
  WindowUtils::Ask("Syndicate.Ban", "Syndicate.Ban.Text", "Syndicate.Ban", NewEvent(SyndicateUIEvent::Ban, std::to_string(PlayerId)),
                   ScreenName);
  EventManager->QueueEvent(SyndicateUserAdminUIEvent::Close);
}

void SyndicateUserAdminContext::Request(EventWith<std::string> request) {
  EventManager->QueueEvent(request, std::to_string(PlayerId));
  EventManager->QueueEvent(SyndicateUserAdminUIEvent::Close);
}

}  // namespace vantor::syndicate
