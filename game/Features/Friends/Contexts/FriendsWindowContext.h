#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::syndicate {
class SyndicateMainContext;
}

namespace vantor::friends {

// The window with the friends view and the syndicate view. Both belong to the HQ's screen and outlive it.
class FriendsWindowContext : public GameWindowContext {
 public:
  static constexpr const char* SceneId = "TabMenu_Friends";

  FriendsWindowContext();
  FriendsWindowContext(Ptr<FriendsListContext> friendsList, Ptr<syndicate::SyndicateMainContext> syndicate);
  ~FriendsWindowContext() override;

  Ptr<FriendsListContext> FriendsList;
  Ptr<syndicate::SyndicateMainContext> Syndicate;
  Property<bool> ShowFriendView, ShowSyndicateView;
  Property<int> ViewIndex;  // 0 for the friends, 1 for the syndicate
  Property<int> RequiredSyndicateLevel;

  void Init(bool showsSyndicate);
  void Close(const Value& returnValue = {}) override;

  void OnShowFriends();
  void OnShowSyndicate();
  FIELDS_IN_SOURCE(FriendsWindowContext)

 private:
  void SetFriendView(bool isShown);
  void SyndicatePrepare();
};

}  // namespace vantor::friends
