#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

// The pinned modes show the same screens as their counterparts, but to a player who is a member.
ENUM(SyndicateUIViewMode, NotInitialised, MyDetails, Suggestions, Search, OtherDetails, Create, Edit, OtherDetailsPinned, SearchPinned)

// Decides which of the syndicate's screens is shown, and remembers the way back.
class SyndicateUIActiveSetterContext : public GameContext {
 public:
  Property<bool> MyDetails, Suggestions, OtherDetails, Search, Create, Edit;
  Property<bool> HideBackButton, HideFriendsAndSyndicate;

  SyndicateUIViewMode GetMode() const { return mode; }
  bool IsMemberViewMode() const;
  void Open(SyndicateUIViewMode next);    // GoBack returns to the previous mode
  void Start(SyndicateUIViewMode first);  // clears the history
  void GoBack();

  FIELDS(SyndicateUIActiveSetterContext, BASE(GameContext), MyDetails, Suggestions, OtherDetails, Search, Create, Edit, HideBackButton,
         HideFriendsAndSyndicate)

 private:
  void SetMode(SyndicateUIViewMode next);

  SyndicateUIViewMode mode = SyndicateUIViewMode::NotInitialised;
  std::vector<SyndicateUIViewMode> history;
};

}  // namespace vantor::syndicate
