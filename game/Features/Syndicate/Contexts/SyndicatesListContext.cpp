#include "game/Features/Syndicate/Contexts/SyndicatesListContext.h"

#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::syndicate {

void SuggestedSyndicateItemContext::OnClick() { EventManager->QueueEvent(SyndicateUIEvent::ShowDetails, Id); }

void SyndicatesListContext::FillResults(const std::vector<Ptr<SyndicateItem>>& items, bool showOpenOnly) {
  Results.Clear();
  for (const auto& dropped : std::exchange(SubContexts, {})) dropped->DeInit();
  for (const auto& item : items) {
    if (showOpenOnly && item->OpenStatus != SyndicateStatus::Open) continue;
    const auto row = AddSubContext<SuggestedSyndicateItemContext>();
    row->TakeBasicDetails(*item);
    row->MembersCount = item->MembersCount;
    row->AvgHqLevel = item->AvgHqLevel;
    row->IsEven = Results.GetCount() % 2 == 1;
    row->Init(EventManager, EntityManager);
    Results.Add(row);
  }
}

void SuggestedSyndicatesContext::SetEventListeners() {
  Listen(SyndicateEvent::SuggestionsLoaded, &SuggestedSyndicatesContext::OnSuggestionsLoaded);
}

void SuggestedSyndicatesContext::OnSuggestionsLoaded(const Ptr<List<Ptr<SyndicateItem>>>& items) {
  FillResults(*items, true);
  ShowEmptyHint = Results.IsEmpty();
}

void SearchSyndicatesContext::SetEventListeners() {
  Listen(SyndicateEvent::SuggestionsLoaded, &SearchSyndicatesContext::OnSuggestionsLoaded);
  Listen(SyndicateEvent::SearchCompletetd, &SearchSyndicatesContext::OnSearchCompleted);
}

void SearchSyndicatesContext::OnSuggestionsLoaded(const Ptr<List<Ptr<SyndicateItem>>>& items) {
  if (!SearchField.Get().empty()) return;
  FillResults(*items, true);
  ShowEmptyHint = false;
}

void SearchSyndicatesContext::OnSearchCompleted(const Ptr<List<Ptr<SyndicateItem>>>& items) {
  FillResults(*items, false);
  ShowEmptyHint = Results.IsEmpty() && !SearchField.Get().empty();
}

void SearchSyndicatesContext::OnSearchButtonClick() { EventManager->QueueEvent(SyndicateUIEvent::Search, SearchField.Get()); }

void SearchSyndicatesContext::OnBackButtonClick() { EventManager->QueueEvent(SyndicateUIEvent::Back); }

}  // namespace vantor::syndicate
