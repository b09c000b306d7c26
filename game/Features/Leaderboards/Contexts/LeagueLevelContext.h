#pragma once

#include "engine/Binding/Context.h"
#include "engine/Binding/Property.h"
#include "game/Backend/Leagues/IBackendLeagues.h"

namespace vantor::leaderboards {

// One level of the leagues, with its medal and what it pays to players and to syndicates. Every screen shows a league through it.
class LeagueLevelContext : public Context {
 public:
  using Rules = Ptr<backend::leagues::LeagueLevelUpDownData>;

  Property<int> Level{1}, MedalId{3}, MedalLevel{2};
  Property<int> CreditReward, ExpReward;
  Property<int> FirstPlaceEmeraldsReward, SecondPlaceEmeraldsReward, ThirdPlaceEmeraldsReward;
  Property<bool> IsSelected;  // in an overview

  void Show(int level, const Rules& leagueRules);  // without rules it pays nothing
  void ShowMedal(int level);                       // leaves the rewards as they are

  // Both do nothing while the rules are unknown.
  void OpenPlayerOverview();
  void OpenSyndicateOverview();
  FIELDS(LeagueLevelContext, BASE(Context), Level, MedalId, MedalLevel, CreditReward, ExpReward, FirstPlaceEmeraldsReward,
         SecondPlaceEmeraldsReward, ThirdPlaceEmeraldsReward, IsSelected, OpenPlayerOverview, OpenSyndicateOverview)

 private:
  void OpenOverview(const std::string& windowId);

  Rules rules;
};

}  // namespace vantor::leaderboards
