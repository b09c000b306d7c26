#include "game/Features/Syndicate/Systems/SyndycateInvitedPlayersSystem.h"

#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::syndicate {

void SyndycateInvitedPlayersSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(visiting::VisitedPlayerEvent::SyndicateSystem, &SyndycateInvitedPlayersSystem::OnPlayerVisited);
}

void SyndycateInvitedPlayersSystem::OnPlayerVisited() {
  EventManager->FireImmediately(SyndicateEvent::SetSyndicateMinHqLevel, Backend->BackendSettings->GetSyndicateMinHqLevel());
  EventManager->FireImmediately(SyndicateEvent::SetSyndicateMaxMemberCount, Backend->BackendSettings->GetSyndicatMaxMembersCount());
}

}  // namespace vantor::syndicate
