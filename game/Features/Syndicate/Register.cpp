#include "game/Features/Syndicate/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Syndicate/Contexts/SelectSyndicateIconContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUserAdminWindowContext.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/Syndicate/Systems/SyndicatesSearchSystem.h"
#include "game/Features/Syndicate/Systems/SyndycateInvitedPlayersSystem.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/GameRootContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::syndicate {

static Ptr<GameWindowContext> MakeUserAdminWindow(const Ptr<shell::GameRootContext>& root, const Value&) {
  return New<SyndicateUserAdminWindowContext>(root->RescueBase->SyndicateUserAdmin);
}

void Register() {
  Systems::Register<SyndicateSystem>();
  Systems::Register<SyndicatesSearchSystem>();
  Systems::Register<SyndycateInvitedPlayersSystem>();
  Types::Register<SelectSyndicateIconContext, SyndicateMainContext, SyndicateUserAdminWindowContext>();
  ui::WindowModels::Register(SyndicateUserAdminWindowContext::WindowId, MakeUserAdminWindow);
}

}  // namespace vantor::syndicate
