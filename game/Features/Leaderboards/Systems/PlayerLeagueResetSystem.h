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

// Shows, once per season, how the last one ended and where the new one begins: at the start, or when a season ends during play.
class PlayerLeagueResetSystem : public BackendSystemSingleton<PlayerLeagueResetSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(PlayerLeagueResetSystem, BASE(BackendSystem))

 private:
  using Rules = Ptr<backend::leagues::LeagueLevelUpDownData>;

  // The inputs arrive in any order; the last one opens the windows.
  void OnPlayerLeagueUpdated(int entityId);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& data);
  void OnSyndicateInit(const GameEvent& event);
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item);
  void ReadResults();

  void OnInit();
  void OnCheckIfInLeague(int leagueLevel);
  void OnForceOpenResetWindows();
  void OnResetLeagueNow();

  void OpenResetWindows();
  void FillCommon(SeasonWindowContext& window) const;
  Ptr<levelupinfo::QueuedWindowContext> MakeEndWindow(const Rules& rules) const;
  Ptr<levelupinfo::QueuedWindowContext> MakeStartWindow(const Rules& rules, std::function<void()> onRead) const;

  Ptr<player::LeagueIdComponent> playerLeagueIdComponent;
  Ptr<backend::playerstatus::CountersResponseData> counters;  // null while they are awaited
  Ptr<syndicate::SyndicateItem> ownSyndicate;                 // null while it is awaited; an invalid one means no syndicate
  std::optional<int> celebratedSeason;                        // as in the player's registry: 0 if it knows none
};

}  // namespace vantor::leaderboards
