#pragma once

#include "engine/Scene/Routine.h"
#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"

namespace vantor::leaderboards {

// What all leaderboards have: the countdown of the season, and rows that are added one a frame so that long lists don't stall the game.
class CommonContentContext : public GameContext {
 public:
  Collection<Ptr<CommonEntryContext>> Entries;
  Property<int64_t> RemainingSeasonTime;  // seconds
  Property<std::string> RemainingSeasonText;
  Property<bool> IsFilling;

  void Update(float seconds) override;
  void DeInit() override;
  FIELDS(CommonContentContext, BASE(GameContext), Entries, RemainingSeasonTime, RemainingSeasonText, IsFilling)

 protected:
  using RowMaker = std::function<Ptr<CommonEntryContext>(size_t index)>;  // null leaves the row out

  void SetEventListeners() override;
  void Fill(size_t rowCount, int hqLevel, RowMaker makeRow);  // does nothing while another fill runs
  static bool IsComplete(const backend::leagues::ServerLeagueShowPlayerData& player);

 private:
  static Routine AddRows(Ref<CommonContentContext> board, size_t rowCount, bool enableSyndicate, RowMaker makeRow);
  void AddRow(const Ptr<CommonEntryContext>& row, bool enableSyndicate);

  void OnUpdateResetTimestamp(int64_t timestamp) { nextResetTimestamp = timestamp; }
  void OnVisitPlayer() { isVisiting = true; }
  void OnLeavePlayer() { isVisiting = false; }

  int64_t nextResetTimestamp = 0;
  bool isVisiting = false;
  Ref<RoutineTask> fill;
};

}  // namespace vantor::leaderboards
