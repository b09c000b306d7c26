#include "game/Features/Friends/Contexts/FriendsWindowContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::friends {

FIELDS_OF(FriendsWindowContext, BASE(GameWindowContext), FriendsList, Syndicate, ShowFriendView, ShowSyndicateView, ViewIndex,
          RequiredSyndicateLevel, OnShowFriends, OnShowSyndicate)

FriendsWindowContext::~FriendsWindowContext() = default;

FriendsWindowContext::FriendsWindowContext() : FriendsWindowContext(New<FriendsListContext>(), New<syndicate::SyndicateMainContext>()) {}

FriendsWindowContext::FriendsWindowContext(Ptr<FriendsListContext> friendsList, Ptr<syndicate::SyndicateMainContext> syndicate)
    : FriendsList(std::move(friendsList)), Syndicate(std::move(syndicate)) {
  IsFullscreen = true;
}

void FriendsWindowContext::Init(bool showsSyndicate) {
  RequiredSyndicateLevel = GetBackend()->BackendSettings->GetSyndicateMinHqLevel();
  const auto events = GetEventManager();
  CloseOn(FriendsUIEvent::CloseWindow);
  events->RegisterListener({ui::MenuBarUIEvent::OpenSyndicatePage, this, &FriendsWindowContext::SyndicatePrepare});
  events->QueueEvent(FriendsUIEvent::OpenedWindow);
  showsSyndicate ? OnShowSyndicate() : OnShowFriends();
}

void FriendsWindowContext::Close(const Value& returnValue) {
  if (const auto events = GetEventManager()) {
    events->RemoveListeners(this);
    events->QueueEvent(FriendsUIEvent::ClosedWindow);
  }
  const auto syndicate = Syndicate;  // closing may destroy this context
  GameWindowContext::Close(returnValue);
  syndicate->Close();
}

void FriendsWindowContext::SetFriendView(bool isShown) {
  ShowFriendView = isShown;
  ShowSyndicateView = !isShown;
  ViewIndex = isShown ? 0 : 1;
  GetEventManager()->QueueEvent(FriendsUIEvent::SelectedFriendListChanged, isShown);
}

void FriendsWindowContext::OnShowFriends() {
  FriendsList->OnClickBackToFriends();  // their requests may be open
  Syndicate->Close();
  SetFriendView(true);
}

void FriendsWindowContext::OnShowSyndicate() {
  SetFriendView(false);
  Syndicate->Prepare(false, false);
}

void FriendsWindowContext::SyndicatePrepare() {
  SetFriendView(false);
  Syndicate->Prepare(true, false);
}

}  // namespace vantor::friends
