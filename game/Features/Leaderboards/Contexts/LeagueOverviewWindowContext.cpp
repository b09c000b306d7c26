#include "game/Features/Leaderboards/Contexts/LeagueOverviewWindowContext.h"

#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"

namespace vantor::leaderboards {

static constexpr int overviewLevels = 15;

FIELDS_OF(LeagueOverviewWindowContext, BASE(GameWindowContext), Levels, Selected, OnSelectLeagueLevel)

LeagueOverviewWindowContext::LeagueOverviewWindowContext() : Selected(New<LeagueLevelContext>()) {}
LeagueOverviewWindowContext::~LeagueOverviewWindowContext() = default;

LeagueOverviewWindowContext::LeagueOverviewWindowContext(Rules rules, int selectedLevel) : LeagueOverviewWindowContext() {
  leagueLevelUpDownData = std::move(rules);
  for (int level = 1; level <= overviewLevels; ++level) {
    const auto medal = New<LeagueLevelContext>();
    medal->ShowMedal(level);
    Levels.Add(medal);
  }
  OnSelectLeagueLevel(selectedLevel);
}

void LeagueOverviewWindowContext::OnSelectLeagueLevel(int level) {
  Selected->Show(level, leagueLevelUpDownData);
  for (const auto& medal : Levels) medal->IsSelected = medal->Level == level;
}

}  // namespace vantor::leaderboards
