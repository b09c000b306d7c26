#pragma once
#include "game/Features/Syndicate/Contexts/AbstractSyndicateContext.h"

namespace vantor::syndicate {

// A row of the suggestions or of the search results.
class SuggestedSyndicateItemContext : public AbstractSyndicateContext {
 public:
  Property<float> AvgHqLevel;
  Property<int> MembersCount;
  Property<bool> IsEven;

  void OnClick();
  FIELDS(SuggestedSyndicateItemContext, BASE(AbstractSyndicateContext), AvgHqLevel, MembersCount, IsEven, OnClick)
};

// A list of syndicates to choose from.
class SyndicatesListContext : public GameContext {
 public:
  Collection<Ptr<SuggestedSyndicateItemContext>> Results;
  Property<bool> ShowEmptyHint;
  FIELDS(SyndicatesListContext, BASE(GameContext), Results, ShowEmptyHint)

 protected:
  void FillResults(const std::vector<Ptr<SyndicateItem>>& items, bool showOpenOnly);
};

// The open syndicates that the server suggests.
class SuggestedSyndicatesContext : public SyndicatesListContext {
 public:
  FIELDS(SuggestedSyndicatesContext, BASE(SyndicatesListContext))

 protected:
  void SetEventListeners() override;

 private:
  void OnSuggestionsLoaded(const Ptr<List<Ptr<SyndicateItem>>>& items);
};

// The search by name. It begins with the suggestions.
class SearchSyndicatesContext : public SyndicatesListContext {
 public:
  Property<std::string> SearchField;

  void OnSearchButtonClick();
  void OnBackButtonClick();
  FIELDS(SearchSyndicatesContext, BASE(SyndicatesListContext), SearchField, OnSearchButtonClick, OnBackButtonClick)

 protected:
  void SetEventListeners() override;

 private:
  void OnSuggestionsLoaded(const Ptr<List<Ptr<SyndicateItem>>>& items);
  void OnSearchCompleted(const Ptr<List<Ptr<SyndicateItem>>>& items);
};

}  // namespace vantor::syndicate
