#pragma once

#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"

namespace vantor::leaderboards {

// What all leaderboards have: the season's countdown, and rows. The scenes create widgets only for the rows in view.
class CommonContentContext : public GameContext {
 public:
  Collection<Ptr<CommonEntryContext>> Entries;
  Property<int> OwnIndex{-1};                 // the row of the player or their syndicate
  Property<int64_t> RemainingSeasonTime;      // seconds
  Property<std::string> RemainingSeasonText;  // empty while nobody knows when the season ends

  void Update(float seconds) override;
  FIELDS(CommonContentContext, BASE(GameContext), Entries, OwnIndex, RemainingSeasonTime, RemainingSeasonText)

 protected:
  using Rows = std::vector<Ptr<CommonEntryContext>>;

  void SetEventListeners() override;
  void Fill(const Rows& rows, int hqLevel);
  static bool IsComplete(const backend::leagues::ServerLeagueShowPlayerData& player);

 private:
  void OnUpdateResetTimestamp(int64_t timestamp) { nextResetTimestamp = timestamp; }

  int64_t nextResetTimestamp = 0;  // 0 until a ladder has told it
};

}  // namespace vantor::leaderboards
