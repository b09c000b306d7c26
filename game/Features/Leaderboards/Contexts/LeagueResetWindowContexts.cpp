#include "game/Features/Leaderboards/Contexts/LeagueResetWindowContexts.h"

#include "game/Features/Leaderboards/Utils/LeagueResetUtils.h"

namespace vantor::leaderboards {

void LeagueResetWindowContext::Show(const LeagueResetData& previous, const LeagueResetData& next) {
  HeaderText = LeagueResetUtils::GetHeaderTextId(next, previous);
  ShowMotivationText = !LeagueResetUtils::IsPromoted(next, previous);
  PreviousMedalId = previous.MedalId;
  PreviousMedalLevel = previous.MedalLevel;
  PreviousRank = previous.Rank;
  PreviousOp = previous.OperationPoints;
  NewMedalId = next.MedalId;
  NewMedalLevel = next.MedalLevel;
  NewCreditReward = next.CreditReward;
  NewEmeraldReward = next.EmeraldReward;
  NewXpReward = next.ExpReward;
}

}  // namespace vantor::leaderboards
