#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"

#include "game/Features/Syndicate/Contexts/EditSyndicateContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUIActiveSetterContext.h"
#include "game/Features/Syndicate/Contexts/SyndicatesListContext.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Data/SyndicateManagers.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::syndicate {

SyndicateMainContext::SyndicateMainContext()
    : UI(New<SyndicateUIActiveSetterContext>()),
      MySyndicate(AddSubContext<MySyndicateDetailsContext>()),
      Edit(AddSubContext<EditSyndicateContext>()),
      OtherDetails(AddSubContext<OtherSyndicateDetailsContext>()),
      Suggestions(AddSubContext<SuggestedSyndicatesContext>()),
      SearchResults(AddSubContext<SearchSyndicatesContext>()) {
  Edit->Data = MySyndicate;
}

SyndicateMainContext::~SyndicateMainContext() = default;

FIELDS_OF(SyndicateMainContext, BASE(GameContext), UI, MySyndicate, Edit, OtherDetails, Suggestions, SearchResults, EnableSyndicateButton,
          OnOpenCreateViewClick, OnOpenSearchViewClick, OnBackButtonClick)

void SyndicateMainContext::SetEventListeners() {
  using Self = SyndicateMainContext;
  Listen(SyndicateEvent::EnableSyndicates, &Self::OnEnableSyndicates);
  Listen(SyndicateEvent::MySyndicateLoaded, &Self::OnMySyndicateLoaded);
  Listen(SyndicateEvent::OtherDetailsLoaded, &Self::OnOtherDetailsLoaded);
  for (const auto event : {SyndicateEvent::MySyndicateUpdated, SyndicateEvent::MySyndicateOpened, SyndicateEvent::Created})
    Listen(event, &Self::ShowMySyndicate);
  Listen(SyndicateEvent::LeaveCompleted, &Self::OnLeaveCompleted);
  Listen(SyndicateUIEvent::ShowDetails, &Self::OnShowDetails);
  Listen(SyndicateUIEvent::Back, &Self::OnBackButtonClick);
  Listen(SyndicateUIEvent::Edit, &Self::OnSettingsButtonEvent);
  Listen(SyndicateUIEvent::SearchMode, &Self::OnOpenSearchViewClick);
}

void SyndicateMainContext::Prepare(bool hideBackButton, bool hideFriendsAndSyndicateButtons) {
  isShown = true;
  UI->HideBackButton = hideBackButton;
  UI->HideFriendsAndSyndicate = hideFriendsAndSyndicateButtons;
  if (MySyndicate->IsValid())
    ShowMySyndicate();
  else
    ShowSuggestions();
}

void SyndicateMainContext::Close() {
  isShown = false;
  Edit->Close();
}

void SyndicateMainContext::OnBackButtonClick() { UI->GoBack(); }

void SyndicateMainContext::ShowMySyndicate() { UI->Start(SyndicateUIViewMode::MyDetails); }

void SyndicateMainContext::ShowSuggestions() {
  UI->Start(SyndicateUIViewMode::Suggestions);
  if (isShown) EventManager->QueueEvent(SyndicateUIEvent::LoadSuggestions);
}

// Every refresh comes here: the screen changes only when the membership has begun or ended.
void SyndicateMainContext::OnMySyndicateLoaded(const Ptr<SyndicateItem>& item) {
  if (item->IsValid() == UI->IsMemberViewMode()) return;
  if (item->IsValid())
    ShowMySyndicate();
  else
    ShowSuggestions();
}

void SyndicateMainContext::OnShowDetails() {
  browsedList = isShown && (UI->Suggestions || UI->Search) ? std::optional(UI->GetMode()) : std::nullopt;
}

// Opening a syndicate prepares the tab again; a player who chose it in one of the tab's lists can still go back to that list.
void SyndicateMainContext::OnOtherDetailsLoaded(const Ptr<SyndicateItem>& item) {
  UI->HideBackButton = item->HideBackButton && !browsedList;
  if (browsedList) UI->Open(*std::exchange(browsedList, std::nullopt));
  UI->Open(UI->IsMemberViewMode() ? SyndicateUIViewMode::OtherDetailsPinned : SyndicateUIViewMode::OtherDetails);
}

void SyndicateMainContext::OnLeaveCompleted(bool hasLeft) {
  if (hasLeft) {
    MySyndicate->Reset();
    Edit->Reset();
  }
  if (isShown) Prepare(false, false);
}

void SyndicateMainContext::OnOpenCreateViewClick() {
  Edit->Prepare();
  UI->Open(SyndicateUIViewMode::Create);
}

void SyndicateMainContext::OnOpenSearchViewClick() {
  UI->Open(UI->IsMemberViewMode() ? SyndicateUIViewMode::SearchPinned : SyndicateUIViewMode::Search);
  EventManager->QueueEvent(SyndicateUIEvent::LoadSuggestions);
}

void SyndicateMainContext::OnSettingsButtonEvent() {
  if (!SyndicateRoleManager::IsEditingAllowed(MySyndicate->Role)) return;
  Edit->Prepare();
  UI->Open(SyndicateUIViewMode::Edit);
}

}  // namespace vantor::syndicate
