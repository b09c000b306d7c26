#pragma once
#include "game/Features/Syndicate/Contexts/EditSyndicateContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUIActiveSetterContext.h"
#include "game/Features/Syndicate/Contexts/SyndicatesListContext.h"

namespace vantor::syndicate {

// The syndicate tab of the friends window: holds its screens and switches between them.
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

  void Prepare(bool hideBackButton, bool hideFriendsAndSyndicateButtons);  // call whenever the tab is shown
  void Close();

  void OnOpenCreateViewClick();
  void OnOpenSearchViewClick();
  void OnBackButtonClick() { UI->GoBack(); }

  FIELDS(SyndicateMainContext, BASE(GameContext), UI, MySyndicate, Edit, OtherDetails, Suggestions, SearchResults, EnableSyndicateButton,
         OnOpenCreateViewClick, OnOpenSearchViewClick, OnBackButtonClick)

 protected:
  void SetEventListeners() override;

 private:
  void ShowMySyndicate();
  void ShowSuggestions();
  void OnEnableSyndicates(bool isEnabled) { EnableSyndicateButton = isEnabled; }
  void OnMySyndicateLoaded(const Ptr<SyndicateItem>& item);
  void OnShowDetails();
  void OnOtherDetailsLoaded(const Ptr<SyndicateItem>& item);
  void OnLeaveCompleted(bool hasLeft);
  void OnSettingsButtonEvent();

  bool isShown = false;
  std::optional<SyndicateUIViewMode> browsedList;  // the list in which the player chose the syndicate being loaded
};

}  // namespace vantor::syndicate
