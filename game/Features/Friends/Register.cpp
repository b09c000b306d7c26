#include "game/Features/Friends/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Friends/Behaviours/HUDFriends.h"
#include "game/Features/Friends/Behaviours/SetButtonPressedAtStart.h"
#include "game/Features/Friends/Behaviours/TabColorBehaviour.h"
#include "game/Features/Friends/Contexts/FriendMenuContext.h"
#include "game/Features/Friends/Contexts/FriendsWindowContext.h"
#include "game/Features/Friends/Systems/FriendsSystem.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Shell/GameRootContext.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::friends {

static Ptr<GameWindowContext> MakeFriendsWindow(const Ptr<shell::GameRootContext>& root, const Value&) {
  const auto window = New<FriendsWindowContext>(root->RescueBase->FriendsList, root->RescueBase->Syndicate);
  window->Init(root->UI->ShowsSyndicate());
  return window;
}

void Register() {
  Systems::Register<FriendsSystem>();
  Types::Register<FriendMenuContext, FriendsWindowContext, HUDFriends, SetButtonPressedAtStart, TabColorBehaviour>();
  ui::WindowModels::Register(FriendsWindowContext::SceneId, MakeFriendsWindow);
}

}  // namespace vantor::friends
