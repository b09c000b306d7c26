#pragma once
#include "game/Backend/Data/FormFields.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// What a founder fills in.
struct CreateSyndicateData : currency::CurrencyActionData {
  std::string Id;
  std::string Title;
  int IconId = 0;
  SyndicateStatus OpenStatus = SyndicateStatus::Closed;
  bool AutoConfirmNewMembers = false;
  std::string Description;

  virtual backend::FormFields ToDictionary() const;
};

// Changed settings: only what differs from the original is sent.
struct UpdateSyndicateData : CreateSyndicateData {
  Ptr<CreateSyndicateData> originalData;
  bool CheckTitle = false;  // the server must agree to the new title first

  backend::FormFields ToDictionary() const override;
};

}  // namespace vantor::syndicate
