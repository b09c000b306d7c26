#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Features/Friends/Data/FriendItem.h"
#include "game/Features/Leaderboards/Data/LeaderboardModes.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"

namespace vantor::leaderboards {

// Loads the season's ranking of all players, and hands it out whole or filtered by region or by friends.
class PlayerLadderSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(PlayerLadderSystem, BASE(BackendSystem))

 private:
  using Row = backend::leagues::ServerLeagueOpsPlayerData;

  void OnInit();
  void OnLadder(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder);
  void OnRefused();
  void OnRequest(PlayerLadderMode mode);
  void OnFriendListUpdated(const Ptr<List<Ptr<friends::FriendItem>>>& list) { friendItems = list; }

  Ptr<PlayerLadderInitializedData> GetLadderInitializedData() const;
  Ptr<PlayerLadderInitializedData> GetFilteredLadderInitializedData(PlayerLadderMode mode) const;
  bool IsSelfOrFriend(const Row& row) const;

  Ptr<backend::leagues::LeagueOpsResponseData> leagueOpsResponseData;
  Ptr<List<Ptr<friends::FriendItem>>> friendItems;
};

}  // namespace vantor::leaderboards
