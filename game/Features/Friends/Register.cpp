#include "game/Features/Friends/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Friends/Behaviours/HUDFriends.h"
#include "game/Features/Friends/Behaviours/SetButtonPressedAtStart.h"
#include "game/Features/Friends/Behaviours/TabColorBehaviour.h"
#include "game/Features/Friends/Contexts/FriendMenuContext.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/Friends/Contexts/FriendsWindowContext.h"
#include "game/Features/Friends/Systems/FriendsSystem.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::friends {

static Ptr<GameWindowContext> MakeFriendsWindow(const Value&) {
  const auto window =
      New<FriendsWindowContext>(shell::FindModel<FriendsListContext>(), shell::FindModel<syndicate::SyndicateMainContext>());
  window->Init(shell::FindModel<ui::WindowUIContext>()->ShowsSyndicate());
  return window;
}

void Register() {
  Systems::Register<FriendsSystem>();
  Types::Register<FriendMenuContext, FriendsWindowContext, HUDFriends, SetButtonPressedAtStart, TabColorBehaviour>();
  ui::WindowModels::Register(FriendsWindowContext::SceneId, MakeFriendsWindow);
}

}  // namespace vantor::friends
