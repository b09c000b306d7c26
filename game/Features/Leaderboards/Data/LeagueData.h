#pragma once

#include "engine/Core/TextFormat.h"
#include "game/Core/Vectors.h"

namespace vantor::leaderboards {

// A season by its end, as kept in the player's registry.
struct LeagueData : Object {
  int64_t Timestamp = 0;  // server time in seconds
  std::string ToText() const override { return "Timestamp: " + std::to_string(Timestamp); }
  FIELDS(LeagueData, Timestamp)
};

// How a season ended for the player or the syndicate.
struct LeagueResetData {
  int64_t Timestamp = 0;  // server time in seconds
  int MedalId = 0, MedalLevel = 0;
  int CreditReward = 0, EmeraldReward = 0, ExpReward = 0;
  int OperationPoints = 0;
  int Rank = 0, PlayersInLeague = 0;
  bool ShowResetWindow = false;

  std::string ToText() const {
    return engine::Format("Timestamp: {0} - MedalId: {1} - MedalLevel: {2} - CreditReward: {3} - EmeraldReward: {4} - ExpReward: {5}",
                          Timestamp, MedalId, MedalLevel, CreditReward, EmeraldReward, ExpReward) +
           engine::Format(" - OperationPoints: {0} - Rank: {1} - PlayersInLeague: {2} - NewSeason: {3}", OperationPoints, Rank,
                          PlayersInLeague, ShowResetWindow);
  }
  bool IsNewSeason() const { return Timestamp > 0 && ShowResetWindow; }
  bool operator==(const LeagueResetData&) const = default;
};

}  // namespace vantor::leaderboards
