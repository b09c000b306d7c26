#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::backend::syndicate {
struct SearchSyndicateResponseData;
struct SuggestedSyndicateResponseData;
struct SyndicateDetailsResponseData;
}  // namespace vantor::backend::syndicate

namespace vantor::syndicate {

// Finds syndicates by suggestion or by name, and opens one of them in the syndicate window.
class SyndicatesSearchSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(SyndicatesSearchSystem, BASE(BackendSystem))

 private:
  using Found = std::vector<Ptr<backend::syndicate::SearchSyndicateResponseData>>;

  void OnLoadSuggestions();
  void OnSuggestionsLoaded(const std::vector<Ptr<backend::syndicate::SuggestedSyndicateResponseData>>& answers);
  void OnSearch(const std::string& text);
  void OnSearchCompleted(const Found& answers);
  void OnGetByName(const std::string& title);
  void OnFoundByName(const std::string& title, const Found& answers);
  void OnShowDetails(const std::string& syndicateId);
  void OnDetailsLoaded(const Ptr<backend::syndicate::SyndicateDetailsResponseData>& details);
  void OnWindowClosed() { wantedId.clear(); }
  void OpenSyndicatePage();

  const Ptr<List<Ptr<SyndicateItem>>> suggestions = New<List<Ptr<SyndicateItem>>>();  // fetched once per game
  const Ptr<List<Ptr<SyndicateItem>>> searchResults = New<List<Ptr<SyndicateItem>>>();
  std::string wantedId;  // whose page the player waits for; empty once he has closed the window meanwhile
};

}  // namespace vantor::syndicate
