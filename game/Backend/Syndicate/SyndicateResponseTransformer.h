#pragma once
#include "game/Backend/Syndicate/SyndicateResponses.h"
#include "game/Features/Chat/Data/ChatCredentialsData.h"
#include "game/Features/Syndicate/Data/SyndicateForms.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Data/SyndicateStatusData.h"

namespace vantor::backend::syndicate {

// Turns the server's answers into the records of the syndicate features.
struct SyndicateResponseTransformer {
  using SyndicateItem = vantor::syndicate::SyndicateItem;

  static Ptr<SyndicateItem> ToSyndicateItem(const CreateSyndicateResponseData& created);
  static Ptr<SyndicateItem> ToItem(const SyndicateDetailsResponseData& details, int myPlayerId);
  static Ptr<SyndicateItem> ToSuggestionItem(const SuggestedSyndicateResponseData& suggestion);
  static Ptr<SyndicateItem> CreateDetailsItem(const SyndicateBasicResponseData& details);
  static void UpdateSyndicateItem(SyndicateItem& item, const SyndicateBasicResponseData& details);
  static void UpdateItem(SyndicateItem& item, const vantor::syndicate::CreateSyndicateData& saved);

  static Ptr<vantor::syndicate::SyndicateStatusData> ToStatusData(const std::string& id, const PlayerSyndicateStatusResponseData& status);
  static Ptr<vantor::syndicate::SyndicateUserData> ToUserData(const SyndicateApplicationResponseData& application);
  static Ptr<chat::ChatCredentialsData> ToChatCredentialsData(const ChatCredentialsResponseData& credentials);
};

}  // namespace vantor::backend::syndicate
