/*
 * Runs one league offline for the player and all neighbours. Rivals' points are not stored:
 * GetPoints recomputes them from skill, level and time on each request, while the player's points
 * add up in the shared status counters. FinishTimers compares the stored season with the clock and
 * closes the old one through EndSeason, which records the last results, the next level and the
 * syndicate's emeralds. The endpoints build their rankings afresh from the same formula. A
 * LeagueLevel of 0 means that the player has not scored in the current season.
 */
#include "game/Backend/Mock/MockLeagues.h"

#include <ranges>

#include "engine/Core/TextValue.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

using leagues::ServerLeagueOpsPlayerData;
using leagues::ServerLeagueShowPlayerData;

static constexpr int64_t day = 86400;
static constexpr int64_t week = 7 * day;
static constexpr int pointsPerSkill = 15;        // per week, in the lowest league
// Unix time starts on a Thursday, so the first Monday is four days later.
static constexpr int64_t firstMonday = 4 * day;  // in Unix time

// Counts whole weeks since that Monday: 345600 gives season 0 and 950400, a week later, season 1.
static int GetSeason(int64_t time) { return static_cast<int>((time - firstMonday) / week); }

// The inverse of GetSeason. The end of a season is written as the start of the next one.
static int64_t GetStart(int season) { return season * week + firstMonday; }

static std::string GetNextReset(int season) { return MockServer::GetDateText(GetStart(season + 1)); }

void MockLeagues::AddEndpoints() {
  server->Serve("league/show", this, &MockLeagues::GetLeague);
  server->Serve("league/ops", this, &MockLeagues::GetLadder);
  server->Serve("league/level", this, &MockLeagues::GetLeaguesAtLevel);
  server->Serve("league/mission", this, &MockLeagues::GetMissionLeague);
  server->Serve("league/reset", this, &MockLeagues::ResetLeague);
}

// Points go to the lifetime total and the season alike, and the best season is raised along with
// them. An operation without points does not enter the player, so LeagueLevel stays 0 and the
// season counts as skipped.
void MockLeagues::AddOperationPoints(int points) {
  auto& counters = GetCounters();
  counters.OperationPoints += points;
  counters.LeagueOp += points;
  counters.MaxLeagueOp = std::max(counters.MaxLeagueOp, counters.LeagueOp);
  if (points > 0 && counters.LeagueLevel == 0) counters.LeagueLevel = GetData().NextLeagueLevel;
}

// --- The season

void MockLeagues::Reset() { GetData().Season = GetSeason(server->GetSeconds()); }

// EndSeason reads the stored season as the one that is over, so the new number may be written only
// afterwards. After a break of several weeks it still runs once, for the season last played.
void MockLeagues::FinishTimers() {
  const int season = GetSeason(server->GetSeconds());
  if (GetData().Season < season) EndSeason();
  GetData().Season = season;
}

// Rivals earn points day by day, and all have played when the season begins: nobody leads after a few operations. Their form varies daily,
// and their strength scales with the league level.
int MockLeagues::GetPoints(const NeighbourData& player, int64_t time) const {
  const int season = GetSeason(time - 1);  // the moment at which a season ends belongs to it
  // At least one full day counts, even a minute after the start, and at most the whole week.
  const auto passed = std::clamp<int64_t>(time - GetStart(season), day, week);
  int64_t weighted = 0;
  for (int weekday = 0; weekday * day < passed; ++weekday) {
    // Form lies between 50 and 149 and depends on nothing but id, weekday and season, so repeated
    // requests agree. Id 3 in season 2 gets (93 + 34) % 100 + 50 = 77 on Monday and 98 on Tuesday.
    const int form = (player.Id * (31 + weekday * 7) + season * 17) % 100 + 50;  // in percent
    // Each day weighs as many seconds as have passed of it, so points grow steadily within a day.
    weighted += form * std::min(passed - weekday * day, day);
  }
  // Skill 80 at level 2 with an average form of 100 over a full week gives 80 * 2 * 15 = 2400.
  // Multiplying before dividing keeps the fractions until the end.
  return static_cast<int>(player.Skill * GetLevel() * pointsPerSkill * weighted / week / 100);
}

// One more than the number of neighbours with strictly more points, so equal points share the
// better rank. Against 700, 500 and 300, a score of 500 is second.
int MockLeagues::GetRank(int points, int64_t time) const {
  const auto isBetter = [&](const NeighbourData& player) { return GetPoints(player, time) > points; };
  return static_cast<int>(std::ranges::count_if(server->GameData.Neighbours.Players, isBetter)) + 1;
}

// A neighbour's last season is not stored but recomputed for the moment at which it ended, the
// start of the current one.
void MockLeagues::DescribeSeasons(const NeighbourData& player, playerstatus::CountersResponseData& counters) const {
  const auto end = GetStart(GetData().Season);
  const auto& own = GetCounters();
  const int points = GetPoints(player, end);
  int rank = GetRank(points, end);
  // GetRank knows the neighbours alone, so the player's own place is inserted here. If the player
  // came third, the neighbour ranked third moves to fourth and the second stays. A skipped season
  // moves nobody.
  if (own.PreviousRank > 0 && own.PreviousSkipped == 0 && own.PreviousRank <= rank) ++rank;
  counters.PreviousOverallRank = rank;
  counters.PreviousOverallTop = rank * 100 / (static_cast<int>(server->GameData.Neighbours.Players.size()) + 1);
  counters.MaxLeagueOp = std::max({counters.MaxLeagueOp, points, GetPoints(player, server->GetSeconds())});
  // Must follow the line above, as the total includes the best season just determined.
  counters.OperationPoints += counters.MaxLeagueOp;
}

// The order matters: ranks depend on LeagueOp and, through GetLevel, on the current levels, so
// everything is evaluated before these are changed or cleared. A player without points keeps the
// older results and the next level, and is marked as having skipped.
void MockLeagues::EndSeason() {
  EndSyndicateSeason();
  auto& counters = GetCounters();
  const auto& rules = server->GameData.Settings.League;
  const int players = static_cast<int>(server->GameData.Neighbours.Players.size()) + 1;
  counters.PreviousSkipped = counters.LeagueLevel == 0;
  if (counters.LeagueLevel > 0) {
    const int rank = GetRank(counters.LeagueOp, GetStart(GetData().Season + 1));
    counters.PreviousLevel = counters.LeagueLevel;
    counters.PreviousRank = counters.PreviousOverallRank = rank;
    counters.PreviousOverallTop = rank * 100 / players;
    counters.PreviousOp = counters.LeagueOp;
    // With 20 players and a LevelDownCount of 5, ranks 16 to 20 go down. Promotion is tested first
    // and wins where both ranges overlap.
    const int change = rank <= rules.LevelUpCount ? 1 : rank > players - rules.LevelDownCount ? -1 : 0;
    GetData().NextLeagueLevel = std::clamp(counters.LeagueLevel + change, 1, static_cast<int>(rules.Levels.size()));
  }
  // Back to "not entered"; GetLevel now falls back to NextLeagueLevel until the first points
  // arrive.
  counters.LeagueLevel = 0;
  counters.LeagueOp = 0;
}

// The first places pay emeralds to the members who earned points.
void MockLeagues::EndSyndicateSeason() {
  // Cleared first, so that each early return below leaves no reward from an earlier season on
  // display.
  GetData().SyndicateEmeralds = 0;
  // The rows are copied because the answer that holds them is a temporary.
  const auto rows = GetSyndicates(GetStart(GetData().Season + 1))->Syndicates;
  const auto result = FindOwnSyndicate(rows);
  if (!result) return;

  const auto& rules = server->GameData.Settings.League;
  auto& own = server->State.Syndicate.Syndicate;
  own.PreviousSkip = 0;
  own.PreviousLevel = GetSyndicateLevel();
  own.PreviousRank = own.PreviousOverallRank = result->Rank;
  own.PreviousOverallTop = result->Rank * 100 / static_cast<int>(rows.size());
  own.PreviousOp = result->OperationPoints;
  // Unlike players, a syndicate has no middle zone: it rises or falls each season, within the
  // existing levels.
  own.LeagueLevel = std::clamp(own.PreviousLevel + (result->Rank <= rules.LevelUpCount ? 1 : -1), 1, static_cast<int>(rules.Levels.size()));

  const auto& rewards = rules.Levels.at(static_cast<size_t>(own.PreviousLevel - 1)).SyndicateRewards;
  // Rewards are listed by rank, so three entries pay ranks 1 to 3. The level used is the one the
  // season was played at, not the new one.
  if (GetCounters().LeagueOp == 0 || result->Rank > std::ssize(rewards)) return;
  GetData().SyndicateEmeralds = rewards[static_cast<size_t>(result->Rank - 1)];
  server->PlayerStatus->Earn({.EMeralds = GetData().SyndicateEmeralds});
}

// The id is stored as text but the rows carry numbers. Text that is not a number matches no row.
Ptr<leagues::ServerLeagueSyndicatesSyndicateData> MockLeagues::FindOwnSyndicate(const SyndicateRows& rows) const {
  const auto id = ParseNumber<int>(server->State.Syndicate.Syndicate.Id);
  const auto own = std::ranges::find_if(rows, [&](const auto& row) { return id == row->Id; });
  return own == rows.end() ? nullptr : *own;
}

void MockLeagues::DescribeOwnSyndicate(syndicate::SyndicateDetailsResponseData& details) const {
  const auto rows = GetSyndicates(server->GetSeconds())->Syndicates;
  const auto league = details.Details->League = New<syndicate::SyndicateLeague>();
  league->Id = LeagueId;
  league->Level = details.Details->LeagueLevel = GetSyndicateLevel();
  league->SyndicatesCount = static_cast<int>(rows.size());
  if (const auto own = FindOwnSyndicate(rows)) league->OperationPoints = own->OperationPoints;

  // Only the player's own entry is filled, since the season data here belongs to them.
  for (auto& member : details.Members) {
    if (member.PlayerId != server->State.PlayerStatus.Id) continue;
    member.PreviousEmeralds = GetData().SyndicateEmeralds;
    member.PreviousSkip = GetCounters().PreviousSkipped;
    member.PreviousOp = GetCounters().PreviousOp;
  }
}

// Closes the season at once but leaves its number unchanged. Rivals are ranked by their points for
// the full week.
std::string MockLeagues::ResetLeague(const MockRequest&) {
  EndSeason();
  return "";
}

// --- Rankings

void MockLeagues::Name(ServerLeagueShowPlayerData& row) const {
  row.PlayerName = server->GetName(*row.Id);
  row.PlayerFlag = server->GetFlag(*row.Id);
  const auto syndicate = server->FindSyndicateOf(*row.Id);
  if (!syndicate) return;
  row.Syndicate = New<leagues::ServerLeagueSyndicate>();
  row.Syndicate->Title = syndicate->Title;
  row.Syndicate->IconId = syndicate->IconId;
}

// Serves both row types, which share these fields. The player is listed only after entering the
// season, and names are added once all rows exist.
template <class Row>
std::vector<Ptr<Row>> MockLeagues::GetPlayers() const {
  std::vector<Ptr<Row>> rows;
  const auto yesterday = server->GetSeconds() - day;
  for (const auto& player : server->GameData.Neighbours.Players) {
    const auto& row = rows.emplace_back(New<Row>());
    const auto counters = player.GetCounters();
    row->Id = player.Id;
    row->Language = player.Language;
    row->Level = player.Level;
    row->OperationPoints = GetPoints(player, server->GetSeconds());
    row->Operations = counters.SuccessfulOperations;
    row->AchievementPoints = counters.AchievementPoints;
    // In the first day there is no earlier standing within this season, so OldRank stays unset. It
    // ranks among the neighbours alone.
    if (yesterday > GetStart(GetData().Season)) row->OldRank = GetRank(GetPoints(player, yesterday), yesterday);
  }
  if (GetCounters().LeagueLevel > 0) {
    const auto& own = rows.emplace_back(New<Row>());
    own->Id = server->State.PlayerStatus.Id;
    own->Level = server->State.PlayerStatus.Level;
    own->OperationPoints = GetCounters().LeagueOp;
    own->AchievementPoints = GetCounters().AchievementPoints;
    own->Operations = GetCounters().SuccessfulOperations;
    own->Language = ToLanguageCode(Device::Current().Language);
  }
  for (const auto& row : rows) Name(*row);
  // The sort is stable and the player was appended last, so neighbours with equal points stay
  // ahead.
  std::ranges::stable_sort(rows, std::greater(), [](const auto& row) { return row->OperationPoints; });
  for (size_t i = 0; i < rows.size(); ++i) rows[i]->Rank = static_cast<int>(i) + 1;
  return rows;
}

// Computes each syndicate's points as the sum of its members' at the given time, so the same code
// serves the live table and the end of a season.
Ptr<leagues::LeagueSyndicatesResponseData> MockLeagues::GetSyndicates(int64_t time) const {
  auto answer = New<leagues::LeagueSyndicatesResponseData>();
  const auto& neighbours = server->GameData.Neighbours;
  const auto add = [&](const std::string& id, const std::string& title, int iconId, const auto& members) {
    const auto& row = answer->Syndicates.emplace_back(New<leagues::ServerLeagueSyndicatesSyndicateData>());
    row->Id = ParseNumber<int>(id).value_or(0);
    row->Title = title;
    row->IconId = iconId;
    row->Members = static_cast<int>(members.size());
    for (const int member : members) {
      const auto* player = neighbours.Find(member);
      // A member who is not among the neighbours is taken to be the player, whose points are the
      // current LeagueOp whatever the time.
      row->OperationPoints += player ? GetPoints(*player, time) : GetCounters().LeagueOp;
      row->Operations += (player ? player->GetCounters() : GetCounters()).SuccessfulOperations;
    }
    row->LeagueId = LeagueId;
    row->LeagueLevel = GetSyndicateLevel();
    row->SeasonId = GetData().Season;
  };
  const auto& own = server->State.Syndicate;
  // The player's syndicate comes from the saved state, with its present members. The loop below
  // skips its id, or a neighbour syndicate that the player joined would appear twice.
  if (!own.Syndicate.Id.empty()) add(own.Syndicate.Id, own.Syndicate.Title, own.Syndicate.IconId, std::views::keys(own.Members));
  for (const auto& syndicate : neighbours.Syndicates)
    if (const auto id = std::to_string(syndicate.Id); id != own.Syndicate.Id) add(id, syndicate.Title, syndicate.IconId, syndicate.Members);
  std::ranges::stable_sort(answer->Syndicates, std::greater(), [](const auto& row) { return row->OperationPoints; });
  for (size_t i = 0; i < answer->Syndicates.size(); ++i) answer->Syndicates[i]->Rank = static_cast<int>(i) + 1;
  answer->League.Id = LeagueId;
  answer->League.Level = GetSyndicateLevel();
  answer->League.SyndicatesCount = static_cast<int>(answer->Syndicates.size());
  answer->League.NextReset = GetNextReset(GetData().Season);
  answer->League.SeasonId = GetData().Season;
  return answer;
}

Ptr<Object> MockLeagues::GetLeague(const MockRequest& request) {
  if (request.GetFlag("syndicates")) return GetSyndicates(server->GetSeconds());
  auto answer = New<leagues::LeagueShowResponseData>();
  answer->Players = GetPlayers<ServerLeagueShowPlayerData>();
  answer->League.Id = LeagueId;
  // Before the first points the level is 0, which is shown as 1.
  answer->League.Level = std::max(GetCounters().LeagueLevel, 1);
  answer->League.PlayersCount = static_cast<int>(answer->Players.size());
  answer->League.NextReset = GetNextReset(GetData().Season);
  return answer;
}

Ptr<Object> MockLeagues::GetLadder(const MockRequest& request) {
  if (request.GetFlag("syndicates")) return GetSyndicates(server->GetSeconds());
  auto answer = New<leagues::LeagueOpsResponseData>();
  answer->Players = GetPlayers<ServerLeagueOpsPlayerData>();
  for (const auto& row : answer->Players) {
    row->LeagueId = LeagueId;
    row->LeagueLevel = GetLevel();
    row->SeasonId = GetData().Season;
    // A copy, so that filling in a neighbour below does not touch the player's counters.
    auto last = GetCounters();
    // The copy is emptied before DescribeSeasons adds to it, otherwise the neighbour would inherit
    // the player's results.
    if (const auto* neighbour = server->GameData.Neighbours.Find(*row->Id)) DescribeSeasons(*neighbour, last = {});
    // Rank 0 stands for a skipped season; the counters themselves still hold the rank of an older
    // one.
    row->PrevOverallRank = last.PreviousSkipped == 1 ? 0 : last.PreviousOverallRank;
    row->PrevOverallTop = last.PreviousOverallTop;
  }
  answer->League.NextReset = GetNextReset(GetData().Season);
  answer->League.SeasonId = GetData().Season;
  return answer;
}

// The request is not read: the single league is the answer for whichever level is asked.
std::vector<leagues::LeagueLevelLeagueData> MockLeagues::GetLeaguesAtLevel(const MockRequest&) {
  std::vector<leagues::LeagueLevelLeagueData> answer(1);
  answer[0].Id = LeagueId;
  answer[0].PlayerCount = static_cast<int>(server->GameData.Neighbours.Players.size());
  return answer;
}

// Operations have no league of their own here.
std::vector<leagues::ServerMissionLeagueItem> MockLeagues::GetMissionLeague(const MockRequest&) { return {}; }

}  // namespace vantor::backend::mock
