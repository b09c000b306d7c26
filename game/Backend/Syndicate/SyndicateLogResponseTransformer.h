#pragma once
#include "game/Backend/Syndicate/SyndicateResponses.h"
#include "game/Features/SyndicateLog/Data/SyndicateLogItem.h"

namespace vantor::backend::syndicate {

// Turns entries of the server's log into those of the syndicate log.
struct SyndicateLogResponseTransformer {
  static Ptr<syndicatelog::SyndicateLogItem> ToItem(const SyndicateLogResponseData& entry);
};

}  // namespace vantor::backend::syndicate
