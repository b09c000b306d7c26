#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/PlayerStatus/CountersResponseData.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::levelupinfo {
class QueuedWindowContext;
}

namespace vantor::leaderboards {

class SeasonWindowContext;

// Shows, once per season, how the last one ended and where the new one begins: at the start, or after the operation that places the player.
class PlayerLeagueResetSystem : public BackendSystemSingleton<PlayerLeagueResetSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(PlayerLeagueResetSystem, BASE(BackendSystem))

 private:
  // The inputs arrive in any order; the last one opens the windows.
  void OnPlayerLadderInitialized(const GameEvent& event);
  void OnPlayerLeagueUpdated(int entityId);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& data);
  void OnSyndicateInit(const GameEvent& event);
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item);

  void OnInit();
  void OnCheckIfInLeague(int leagueLevel);
  void OnForceOpenResetWindows();
  void OnResetLeagueNow();
  void ResetDataAndOpenWindow();

  void OpenResetWindows();
  void ReadSeasonEnd(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder);
  bool HasSeasonEnded() const;
  bool IsCelebrationDue() const;
  void FillCommon(SeasonWindowContext& window) const;
  Ptr<levelupinfo::QueuedWindowContext> MakeEndWindow() const;
  Ptr<levelupinfo::QueuedWindowContext> MakeStartWindow(std::function<void()> onRead) const;

  Ptr<backend::leagues::LeagueLevelUpDownData> leagueLevelUpDownData;
  Ptr<player::LeagueIdComponent> playerLeagueIdComponent;
  Ptr<backend::playerstatus::CountersResponseData> counters;  // null while they are awaited
  Ptr<syndicate::SyndicateItem> ownSyndicate;                 // null while it is awaited; an invalid one means no syndicate
  std::optional<int64_t> nextResetTimestamp;                  // the end of the current season
  std::optional<int64_t> celebratedSeason;  // the end of the last season whose beginning was celebrated, as in the player's registry
  bool showScreensAfterRTE = false;
};

}  // namespace vantor::leaderboards
