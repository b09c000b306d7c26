#include "game/Features/Syndicate/Systems/SyndicatesSearchSystem.h"

#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Contexts/FriendsWindowContext.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Shell/WhileOpen.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/ValidationRules.h"

namespace vantor::syndicate {

using backend::Meanwhile;
using backend::MessageErrorCodes;
using backend::syndicate::SyndicateResponseTransformer;

static constexpr const char* friendsWindow = friends::FriendsWindowContext::SceneId;
static constexpr float secondsUntilPageCoversOthers = .5f;

static bool IsBlank(const std::string& text) { return text.find_first_not_of(" \t\r\n") == std::string::npos; }

void SyndicatesSearchSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateUIEvent::LoadSuggestions, &SyndicatesSearchSystem::OnLoadSuggestions);
  Listen(SyndicateUIEvent::ShowDetails, &SyndicatesSearchSystem::OnShowDetails);
  Listen(SyndicateUIEvent::Search, &SyndicatesSearchSystem::OnSearch);
  Listen(SyndicateUIEvent::GetByName, &SyndicatesSearchSystem::OnGetByName);
  Listen(friends::FriendsUIEvent::ClosedWindow, &SyndicatesSearchSystem::OnWindowClosed);
}

void SyndicatesSearchSystem::OnLoadSuggestions() {
  if (!suggestions->empty()) return EventManager->QueueEvent(SyndicateEvent::SuggestionsLoaded, suggestions);
  Do(
      {.Name = "suggest alliances",
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_SUGGEST,
       .Explain = shell::ExplainWhileOpen(friendsWindow)},
      [this](const auto& onDone, const auto& onError) { Backend->Syndicate->GetSuggestions(onDone, onError); },
      &SyndicatesSearchSystem::OnSuggestionsLoaded);
}

void SyndicatesSearchSystem::OnSuggestionsLoaded(const std::vector<Ptr<backend::syndicate::SuggestedSyndicateResponseData>>& answers) {
  suggestions->clear();
  for (const auto& answer : answers) suggestions->push_back(SyndicateResponseTransformer::ToSuggestionItem(*answer));
  Logger(this).LogDebug("{0} syndicate suggestions found: {1}", suggestions->size(), *suggestions);
  EventManager->QueueEvent(SyndicateEvent::SuggestionsLoaded, suggestions);
}

void SyndicatesSearchSystem::OnSearch(const std::string& text) {
  if (IsBlank(text)) return;
  if (!ui::ValidationRules::IsValidSyndicateSearch(text)) {
    Logger(this).LogInfo("Syndicate search uses forbidden characters");
    return WindowUtils::ShowInformationDialog("Options.ErrorWindow.Title", "Options.ErrorWindow.SyndicateForbiddenCharacters");
  }
  Do(
      {.Name = "search alliances for " + text,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_SEARCH,
       .Explain = shell::ExplainWhileOpen(friendsWindow)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->SearchSyndicates(text, onDone, onError); },
      &SyndicatesSearchSystem::OnSearchCompleted);
}

void SyndicatesSearchSystem::OnSearchCompleted(const Found& answers) {
  searchResults->clear();
  for (const auto& answer : answers) searchResults->push_back(SyndicateResponseTransformer::CreateDetailsItem(*answer));
  Logger(this).LogDebug("{0} syndicate search results: {1}", searchResults->size(), *searchResults);
  EventManager->QueueEvent(SyndicateEvent::SearchCompletetd, searchResults);
}

void SyndicatesSearchSystem::OnGetByName(const std::string& title) {
  if (IsBlank(title)) return;
  Do(
      {.Name = "find alliance " + title,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_SEARCH,
       .Meanwhile = Meanwhile::PlayerMayGiveUp},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->SearchSyndicates(title, onDone, onError); },
      &SyndicatesSearchSystem::OnFoundByName, title);
}

// The search also finds longer titles that contain this one.
void SyndicatesSearchSystem::OnFoundByName(const std::string& title, const Found& answers) {
  if (answers.empty()) return backend::Deed::ShowReason("Syndicate.Dissolved");
  const auto exact = std::ranges::find_if(answers, [&](const auto& answer) { return answer->Title == title; });
  EventManager->QueueEvent(SyndicateUIEvent::ShowDetails, (exact == answers.end() ? answers.front() : *exact)->Id);
}

void SyndicatesSearchSystem::OnShowDetails(const std::string& syndicateId) {
  if (syndicateId.empty()) return;
  if (syndicateId == SyndicateItem::Mine->Id) return OpenSyndicatePage();
  wantedId = syndicateId;
  const bool isBrowsing = shell::WindowManager::Instance->IsWindowAlreadyOpen(friendsWindow);  // and may choose another meanwhile
  Do(
      {.Name = "show alliance " + syndicateId,
       .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_GET,
       .Refusals = {{backend::syndicate::SyndicateErrorCodes::NotFound, "Syndicate.Dissolved"}},
       .Explain = isBrowsing ? shell::ExplainWhileOpen(friendsWindow) : backend::Deed::ShowReason,
       .Meanwhile = isBrowsing ? Meanwhile::PlayGoesOn : Meanwhile::PlayerMayGiveUp},
      [=, this](const auto& onDone, const auto& onError) { Backend->Syndicate->GetSyndicateById(syndicateId, onDone, onError); },
      &SyndicatesSearchSystem::OnDetailsLoaded);
}

void SyndicatesSearchSystem::OnDetailsLoaded(const Ptr<backend::syndicate::SyndicateDetailsResponseData>& details) {
  if (wantedId != details->Details->Id) return;
  const auto other = SyndicateResponseTransformer::ToItem(*details, Backend->Syndicate->GetMyPlayerId());
  other->HideBackButton = true;
  Logger(this).LogDebug("{0}", *other);
  OpenSyndicatePage();
  EventManager->QueueEvent(SyndicateEvent::OtherDetailsLoaded, other);
}

void SyndicatesSearchSystem::OpenSyndicatePage() {
  EventManager->FireImmediately(ui::MenuBarUIEvent::OpenSyndicatePage);
  EventManager->FireDelayed(secondsUntilPageCoversOthers, ui::MenuBarUIEvent::ClosePlayerProfile);
  EventManager->FireDelayed(secondsUntilPageCoversOthers, leaderboards::LeaderboardEvent::Close);
}

}  // namespace vantor::syndicate
