#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::syndicate {

class EditSyndicateContext;
class MySyndicateDetailsContext;
class OtherSyndicateDetailsContext;
class SearchSyndicatesContext;
class SuggestedSyndicatesContext;
class SyndicateUIActiveSetterContext;
enum class SyndicateUIViewMode : int;
struct SyndicateItem;

// The syndicate tab of the friends window: holds its screens and switches between them.
class SyndicateMainContext : public GameContext {
 public:
  SyndicateMainContext();
  ~SyndicateMainContext() override;

  Ptr<SyndicateUIActiveSetterContext> UI;
  Ptr<MySyndicateDetailsContext> MySyndicate;
  Ptr<EditSyndicateContext> Edit;
  Ptr<OtherSyndicateDetailsContext> OtherDetails;
  Ptr<SuggestedSyndicatesContext> Suggestions;
  Ptr<SearchSyndicatesContext> SearchResults;
  Property<bool> EnableSyndicateButton;

  void Prepare(bool hideBackButton, bool hideFriendsAndSyndicateButtons);  // call whenever the tab is shown
  void Close();

  void OnOpenCreateViewClick();
  void OnOpenSearchViewClick();
  void OnBackButtonClick();
  FIELDS_IN_SOURCE(SyndicateMainContext)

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
