#include "game/Features/Leaderboards/Contexts/SeasonWindowContexts.h"

#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"

namespace vantor::leaderboards {

SeasonWindowContext::SeasonWindowContext() : PlayerLeague(New<LeagueLevelContext>()), SyndicateLeague(New<LeagueLevelContext>()) {}
SeasonWindowContext::~SeasonWindowContext() = default;

FIELDS_OF(SeasonWindowContext, BASE(QueuedWindowContext), PlayerName, PlayerFlag, PlayerLeague, IsSyndicateMember, SyndicateIconId,
          SyndicateName, SyndicateLeague)

}  // namespace vantor::leaderboards
