#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"

namespace vantor::leaderboards {

static constexpr const char* defaultRowFlag = "deutschland";
static constexpr int podiumPlaces = 3;

void CommonEntryContext::Show(const backend::leagues::ServerLeagueShowPlayerData& player, int ownId) {
  Id = *player.Id;
  IsCurrentPlayer = Id == ownId;
  ContextMenuEnabled = !IsCurrentPlayer;
  SetRanks(*player.Rank, player.OldRank);
  SetPlayerLevel(player.Level);
  PlayerName = player.PlayerName;
  PlayerFlag = player.PlayerFlag.empty() ? defaultRowFlag : player.PlayerFlag;
  Operations = player.Operations;
  AchievementPoints = player.AchievementPoints;
  OperationPoints = player.OperationPoints;

  EnableSyndicate = bool(player.Syndicate);
  if (!player.Syndicate) return;
  SyndicateName = player.Syndicate->Title;
  SyndicateFlag = player.Syndicate->IconId;
}

void CommonEntryContext::Show(const backend::leagues::ServerLeagueSyndicatesSyndicateData& syndicate) {
  Id = syndicate.Id;
  IsCurrentPlayer = syndicate::SyndicateItem::Mine->GetNumber() == Id;
  ContextMenuEnabled = false;
  SetRanks(syndicate.Rank, syndicate.OldRank);
  SetPlayerLevel(syndicate.Level);
  EnableSyndicate = true;
  SyndicateName = syndicate.Title;
  SyndicateFlag = syndicate.IconId;
  SyndicateMembers = syndicate.Members;
  Operations = syndicate.Operations;
  OperationPoints = syndicate.OperationPoints;
}

void CommonEntryContext::SetRanks(int rank, int oldRank) {
  Rank = rank;
  OldRank = oldRank;
  RankChange = std::abs(rank - oldRank);
  IsOnPodium = rank >= 1 && rank <= podiumPlaces;
  HasRisen = oldRank > rank;
  HasFallen = oldRank > 0 && oldRank < rank;
}

void CommonEntryContext::SetPlayerLevel(int level) {
  PlayerLevel = level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(level);
  HasParagonLevel = ParagonLevel > 0;
}

void CommonEntryContext::OnOpenContextMenu(glm::vec3 position) {
  if (ContextMenuEnabled) player::PlayerContextMenuContext::Open(position, Id, PlayerName, EnableSyndicate);
}

void CommonEntryContext::VisitSyndicate() {
  if (EnableSyndicate) EventManager->QueueEvent(syndicate::SyndicateUIEvent::ShowDetails, std::to_string(Id));
}

void LadderEntryContext::SetLeagueLevel(int level) {
  MedalId = LeagueToMedalConverter::LeagueToMedalId(level);
  MedalLevel = LeagueToMedalConverter::LeagueToMedalLevel(level);
}

}  // namespace vantor::leaderboards
