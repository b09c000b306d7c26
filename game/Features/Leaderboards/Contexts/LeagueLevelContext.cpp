#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"

#include "game/Features/Leaderboards/Contexts/LeagueOverviewWindowContext.h"
#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Shell/WindowManager.h"

namespace vantor::leaderboards {

void LeagueLevelContext::ShowMedal(int level) {
  Level = level;
  MedalId = LeagueToMedalConverter::LeagueToMedalId(level);
  MedalLevel = LeagueToMedalConverter::LeagueToMedalLevel(level);
}

void LeagueLevelContext::Show(int level, const Rules& leagueRules) {
  rules = leagueRules;
  ShowMedal(level);

  const auto reward = [&](std::string_view type) { return rules ? LeagueReward::GetLeagueReward(*rules, level, type) : 0; };
  const auto emeralds = [&](int place) { return rules ? LeagueReward::GetSyndicateLeagueRewardForPlace(*rules, level, place) : 0; };
  CreditReward = reward("coins");
  ExpReward = reward("exp");
  FirstPlaceEmeraldsReward = emeralds(0);
  SecondPlaceEmeraldsReward = emeralds(1);
  ThirdPlaceEmeraldsReward = emeralds(2);
}

void LeagueLevelContext::OpenPlayerOverview() { OpenOverview(LeagueOverviewWindowContext::PlayerWindowId); }
void LeagueLevelContext::OpenSyndicateOverview() { OpenOverview(LeagueOverviewWindowContext::SyndicateWindowId); }

void LeagueLevelContext::OpenOverview(const std::string& windowId) {
  if (rules) shell::WindowManager::Instance->OpenWindow(windowId, New<LeagueOverviewWindowContext>(rules, Level));
}

}  // namespace vantor::leaderboards
