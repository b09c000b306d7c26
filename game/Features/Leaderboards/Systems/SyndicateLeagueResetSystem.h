#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Syndicate/SyndicateResponses.h"

namespace vantor::leaderboards {

// Notices after an operation whether the syndicate has entered a new season, and sets the league level assumed for it.
class SyndicateLeagueResetSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(SyndicateLeagueResetSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnCheckIfNewSeason(const Ptr<backend::syndicate::SyndicateLeague>& league);
  void ReportInitialized();

  std::optional<int64_t> savedResetTimestamp;  // for the season in which the syndicate was last seen in a league
};

}  // namespace vantor::leaderboards
