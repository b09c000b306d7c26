#pragma once
#include "game/Features/Syndicate/Contexts/SyndicateContexts.h"

namespace vantor::syndicate {

// Which of the syndicate's screens is shown.
class SyndicateUIActiveSetterContext : public GameContext {
 public:
  Property<bool> MyDetails, Suggestions, OtherDetails, Search, Create, Edit;
  Property<bool> HideBackButton, HideFriendsAndSyndicate;
  FIELDS(SyndicateUIActiveSetterContext, BASE(GameContext), MyDetails, Suggestions, OtherDetails, Search, Create, Edit, HideBackButton,
         HideFriendsAndSyndicate)
};

class SyndicateMainContext : public GameContext {
 public:
  SyndicateMainContext() { Edit->Data = MySyndicate; }

  Ptr<SyndicateUIActiveSetterContext> UI = New<SyndicateUIActiveSetterContext>();
  Ptr<MySyndicateDetailsContext> MySyndicate = AddSubContext<MySyndicateDetailsContext>();
  Ptr<EditSyndicateContext> Edit = AddSubContext<EditSyndicateContext>();
  Ptr<OtherSyndicateDetailsContext> OtherDetails = AddSubContext<OtherSyndicateDetailsContext>();
  Ptr<SuggestedSyndicatesContext> Suggestions = AddSubContext<SuggestedSyndicatesContext>();
  Ptr<SearchSyndicatesContext> SearchResults = AddSubContext<SearchSyndicatesContext>();
  Property<bool> EnableSyndicateButton;
  FIELDS(SyndicateMainContext, BASE(GameContext), UI, MySyndicate, Edit, OtherDetails, Suggestions, SearchResults, EnableSyndicateButton)
};

}  // namespace vantor::syndicate
