#include "game/Features/Leaderboards/Contexts/LeagueOverviewWindowContext.h"

#include "game/Backend/Leagues/IBackendLeagues.h"

namespace vantor::leaderboards {

static constexpr int overviewLevels = 15;

LeagueOverviewWindowContext::LeagueOverviewWindowContext(LeagueLevelContext::Rules rules, int selectedLevel)
    : leagueLevelUpDownData(std::move(rules)) {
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
