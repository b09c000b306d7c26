#pragma once

#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::friends {

// The window with the friends view and the syndicate view. Both belong to the HQ's screen and outlive it.
class FriendsWindowContext : public GameWindowContext {
 public:
  static constexpr const char* SceneId = "TabMenu_Friends";

  explicit FriendsWindowContext(Ptr<FriendsListContext> friendsList = New<FriendsListContext>(),
                                Ptr<syndicate::SyndicateMainContext> syndicate = New<syndicate::SyndicateMainContext>());

  Ptr<FriendsListContext> FriendsList;
  Ptr<syndicate::SyndicateMainContext> Syndicate;
  Property<bool> ShowFriendView, ShowSyndicateView;
  Property<int> ViewIndex;  // 0 for the friends, 1 for the syndicate
  Property<int> RequiredSyndicateLevel;

  void Init(bool showsSyndicate);
  void Close(const Value& returnValue = {}) override;

  void OnShowFriends() { SetFriendView(true); }
  void OnShowSyndicate();
  FIELDS(FriendsWindowContext, BASE(GameWindowContext), FriendsList, Syndicate, ShowFriendView, ShowSyndicateView, ViewIndex,
         RequiredSyndicateLevel, OnShowFriends, OnShowSyndicate)

 private:
  void SetFriendView(bool isShown);
  void SyndicatePrepare();
  void OnCloseWindow() { Close(); }
};

}  // namespace vantor::friends
