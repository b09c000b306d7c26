#include "game/Backend/Leagues/ServerLeagues.h"

#include <limits>

#include "engine/Core/TextValue.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::backend::leagues {

using player::GetPlayerComponent;
using settings::GameRegistrySettingsData;
using vantor::syndicate::SyndicateItem;
using SyndicateRows = std::vector<Ptr<ServerLeagueSyndicatesSyndicateData>>;

// Whoever knows a guest's account name can log in as him.
template <class Row>
static void HideAccountNames(const std::vector<Ptr<Row>>& rows) {
  for (const auto& row : rows)
    row->PlayerName = player::PlayerConversion::ToGuestIfNecessary(row->PlayerName, std::optional<int>(row->Id).value_or(0));
}

// Sorts by points, keeping the previous order for ties.
template <class Row>
static void Rank(std::vector<Ptr<Row>>& rows) {
  const auto getRank = [](std::optional<int> rank) { return rank.value_or(std::numeric_limits<int>::max()); };
  std::ranges::stable_sort(rows, {}, [&](const auto& row) { return std::pair(-row->OperationPoints, getRank(row->Rank)); });
  for (size_t i = 0; i < rows.size(); ++i) rows[i]->Rank = static_cast<int>(i) + 1;
}

// The row of a player who entered the league so recently that the server does not list it yet.
template <class Row>
static Ptr<Row> CreateOwnRow(int playerId) {
  auto row = New<Row>();
  row->Id = playerId;
  row->Rank = 0;
  if (const auto achievements = GetPlayerComponent<vantor::achievements::PlayerAchievementsComponent>())
    row->AchievementPoints = achievements->AchievementPoints;
  if (const auto experience = GetPlayerComponent<player::ExperienceComponent>()) {
    row->Experience = experience->CurrentExperience;
    row->Level = experience->Level;
  }
  if (const auto language = GetPlayerComponent<player::LanguageComponent>()) row->Language = language->Language;
  if (const auto name = GetPlayerComponent<player::PlayerNameComponent>()) row->PlayerName = name->Name;
  return row;
}

static Ptr<ServerLeagueSyndicate> DescribeOwnSyndicate() {
  const auto& mine = SyndicateItem::Mine;
  if (!mine || !mine->IsValid()) return nullptr;
  auto syndicate = New<ServerLeagueSyndicate>();
  syndicate->IconId = mine->IconId;
  syndicate->Title = mine->Title;
  return syndicate;
}

// A ranking may be some minutes old, and the player has let somebody in or out since.
template <class Row>
static void UpdateFellows(std::vector<Ptr<Row>>& rows, int ownId) {
  const auto own = DescribeOwnSyndicate();
  for (const auto& row : rows) {
    const int id = row->Id.value_or(0);
    if (own && (id == ownId || SyndicateItem::Mine->IsMember(id)))
      row->Syndicate = own;
    else if (id == ownId || (own && row->Syndicate && row->Syndicate->Title == own->Title))
      row->Syndicate = nullptr;
  }
}

template <class Row>
void ServerLeagues::UpdateOwnPlayer(std::vector<Ptr<Row>>& rows, bool addIfMissing) {
  const auto points = GetPlayerComponent<player::OperationPointsComponent>();
  if (!points) return;
  Ptr<Row> own;
  if (const auto found = std::ranges::find(rows, backend->PlayerId, [](const auto& row) { return row->Id; }); found != rows.end()) {
    own = *found;
  } else if (const auto league = GetPlayerComponent<player::LeagueIdComponent>();
             addIfMissing && league && league->LeagueLevel >= 1 && league->LeagueLevel <= 15) {
    own = rows.emplace_back(CreateOwnRow<Row>(backend->PlayerId));
    backend->PlayerStatus->GetPlayerFlag([own](const Ptr<playerstatus::PlayerFlagResponseData>& flag) { own->PlayerFlag = flag->Flag; },
                                         {});
  }
  if (own) own->OperationPoints = points->LeagueOperationPoints;
  UpdateFellows(rows, backend->PlayerId);
  Rank(rows);
}

static void UpdateOwnSyndicate(SyndicateRows& rows, bool addIfMissing) {
  const auto& mine = SyndicateItem::Mine;
  if (!mine || !mine->IsValid()) return;
  const int id = mine->GetNumber();
  auto own = std::ranges::find(rows, id, [](const auto& row) { return row->Id; });
  if (own == rows.end() && addIfMissing && mine->LeagueId > 0) {
    own = rows.insert(rows.end(), New<ServerLeagueSyndicatesSyndicateData>());
    (*own)->Id = id;
    (*own)->LeagueId = mine->LeagueId;
    (*own)->PreviousOverallRank = mine->PreviousOverallRank;
    (*own)->PreviousOverallTop = mine->PreviousOverallTop;
    (*own)->LeagueLevel = mine->CurrentLeagueLevel.value_or(0);
  }
  if (own != rows.end()) {
    (*own)->Title = mine->Title;
    (*own)->IconId = mine->IconId;
    (*own)->Members = mine->MembersCount;
    (*own)->OperationPoints = mine->OperationPoints;
  }
  Rank(rows);
}

template <class T>
void ServerLeagues::GetRanking(ResponseCache<T>& cache, const std::string& endpoint, const FormFields& fields,
                               std::function<void(T& ranking, bool isCached)> update, OnSuccess<Ptr<T>> onSuccess, OnError onError) {
  if (cache.IsValid() && cache.Fields == fields) {
    update(*cache.Response, true);
    return onSuccess(cache.Response);
  }
  backend->Read<Ptr<T>>(
      endpoint, fields,
      [=, &cache](const Ptr<T>& ranking) {
        update(*ranking, false);
        cache = {ranking, fields, Time::RealNow()};
        onSuccess(ranking);
      },
      onError);
}

void ServerLeagues::GetLeague(int leagueId, OnSuccess<Ptr<LeagueShowResponseData>> onSuccess, OnError onError) {
  const auto update = [this](LeagueShowResponseData& league, bool isCached) {
    if (!isCached) HideAccountNames(league.Players);
    UpdateOwnPlayer(league.Players, true);
    if (isCached) league.League.PlayersCount = static_cast<int>(league.Players.size());
  };
  GetRanking<LeagueShowResponseData>(playerLeague, "league/show", {{"item_id", leagueId}}, update, onSuccess, onError);
}

void ServerLeagues::GetSyndicateLeague(int leagueId, OnSuccess<Ptr<LeagueShowSyndicatesResponseData>> onSuccess, OnError onError) {
  const auto update = [](LeagueShowSyndicatesResponseData& league, bool isCached) {
    UpdateOwnSyndicate(league.Syndicates, true);
    if (isCached) league.League.SyndicatesCount = static_cast<int>(league.Syndicates.size());
  };
  GetRanking<LeagueShowSyndicatesResponseData>(syndicateLeague, "league/show", {{"item_id", leagueId}, {"syndicates", true}}, update,
                                               onSuccess, onError);
}

void ServerLeagues::GetPlayerLadder(OnSuccess<Ptr<LeagueOpsResponseData>> onSuccess, OnError onError) {
  const auto update = [this](LeagueOpsResponseData& ladder, bool isCached) {
    if (!isCached) HideAccountNames(ladder.Players);
    UpdateOwnPlayer(ladder.Players, false);
  };
  GetRanking<LeagueOpsResponseData>(playerLadder, "league/ops", {}, update, onSuccess, onError);
}

void ServerLeagues::GetSyndicatesLadder(OnSuccess<Ptr<LeagueSyndicatesResponseData>> onSuccess, OnError onError) {
  const auto update = [](LeagueSyndicatesResponseData& ladder, bool) { UpdateOwnSyndicate(ladder.Syndicates, false); };
  GetRanking<LeagueSyndicatesResponseData>(syndicateLadder, "league/ops", {{"syndicates", true}}, update, onSuccess, onError);
}

void ServerLeagues::ClearCache() {
  playerLeague = {};
  syndicateLeague = {};
}

void ServerLeagues::GetLeagueLevelUpDownData(OnSuccess<Ptr<LeagueLevelUpDownData>> onSuccess, OnError onError, bool useCache) {
  const auto answer = [=, this] {
    auto response = New<LeagueLevelUpDownData>();
    response->LeagueLevelUpCount = rules->LevelUpCount;
    response->LeagueLevelDownCount = rules->LevelDownCount;
    response->Levels = rules->Levels;
    onSuccess(response);
  };
  if (useCache && rules) return answer();
  backend->GameRegistry->GetOrDefault<GameRegistrySettingsData>(
      "settings",
      [=, this](const GameRegistrySettingsData& settings) {
        rules = settings.League;
        answer();
      },
      onError);
}

void ServerLeagues::GetLeaguesAtLevel(int leagueLevel, OnSuccess<std::vector<Ptr<LeagueLevelLeagueData>>> onSuccess, OnError onError) {
  backend->Read("league/level", {{"level", leagueLevel}}, onSuccess, onError);
}

void ServerLeagues::GetMissionLeague(const std::string& missionId, OnSuccess<std::vector<Ptr<ServerMissionLeagueItem>>> onSuccess,
                                     OnError onError) {
  const auto onRows = [=](const std::vector<Ptr<ServerMissionLeagueItem>>& rows) {
    HideAccountNames(rows);
    onSuccess(rows);
  };
  backend->Read<std::vector<Ptr<ServerMissionLeagueItem>>>("league/mission", {{"identifier", missionId}}, onRows, onError);
}

void ServerLeagues::ResetLeague(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Change("league/reset", {}, [=] { onSuccess(true); }, onError);
}

}  // namespace vantor::backend::leagues
