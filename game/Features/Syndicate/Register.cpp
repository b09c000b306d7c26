/*
 * Makes the feature known to the game: its systems, its context types and the window for
 * administering another player.
 */
#include "game/Features/Syndicate/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Syndicate/Contexts/SelectSyndicateIconContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUserAdminWindowContext.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/Syndicate/Systems/SyndicatesSearchSystem.h"
#include "game/Features/Syndicate/Systems/SyndycateInvitedPlayersSystem.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::syndicate {

// Looks the model up whenever a window is made, not once at registration. The argument goes
// unused.
static Ptr<GameWindowContext> MakeUserAdminWindow(const Value&) {
  return New<SyndicateUserAdminWindowContext>(shell::FindModel<SyndicateUserAdminContext>());
}

void Register() {
  Systems::Register<SyndicateSystem>();
  Systems::Register<SyndicatesSearchSystem>();
  Systems::Register<SyndycateInvitedPlayersSystem>();
  Types::Register<SelectSyndicateIconContext, SyndicateMainContext, SyndicateUserAdminWindowContext>();
  // Hands over the function itself, not a window, so FindModel isn't called during registration.
  ui::WindowModels::Register(SyndicateUserAdminWindowContext::WindowId, MakeUserAdminWindow);
}

}  // namespace vantor::syndicate
