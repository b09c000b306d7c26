#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Leagues/IBackendLeagues.h"

namespace vantor::leaderboards {

// Loads the season's ranking of all syndicates, and hands it out whole whatever filter is asked for.
class SyndicateLadderSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(SyndicateLadderSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnLadder(const Ptr<backend::leagues::LeagueSyndicatesResponseData>& ladder);
  void OnRefused();
  void OnRequest();

  Ptr<backend::leagues::LeagueSyndicatesResponseData> leagueSyndicatesResponseData;
};

}  // namespace vantor::leaderboards
