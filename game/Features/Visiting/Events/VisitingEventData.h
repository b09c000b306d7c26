#pragma once
#include "game/Core/RecordText.h"

namespace vantor::backend::constructions {
struct ServerConstruction;
}

namespace vantor::visiting {

struct VisitPlayerData : Object {
  explicit VisitPlayerData(int playerId) : PlayerId(playerId) {}
  int PlayerId;

  std::string ToText() const override { return core::RecordText({{"PlayerId", PlayerId}}); }
};

// The visited player and their HQ.
struct PlayerVisitedData : Object {
  int PlayerId = 0;
  std::string PlayerName, PlayerFlag;
  int PlayerLevel = 0, PlayerExp = 0;
  int HqLevel = 0;
  bool IsFriend = false, IsFriendRequestOpen = false;
  int AchievementPoints = 0, OperationPoints = 0;
  std::vector<std::string> CompletedAchievements;
  std::vector<Ptr<backend::constructions::ServerConstruction>> Constructions;
  std::map<std::string, int> Counters;  // by the server's names: "counter.depots_built"

  std::string ToText() const override {
    return core::RecordText({{"Constructions", int(Constructions.size())},
                             {"PlayerName", PlayerName},
                             {"PlayerFlag", PlayerFlag},
                             {"PlayerLevel", PlayerLevel},
                             {"Exp", PlayerExp},
                             {"OperationPoints", OperationPoints}});
  }
};

// The player's own state, as the server gives it for the way home.
struct PlayerLeftData : Object {
  std::string PlayerName, PlayerFlag;
  std::string UserName;  // as the server has it
  int PlayerLevel = 1, Experience = 0;
  int AchievementPoints = 0, OperationPoints = 0, LeagueOperationPoints = 0;
  std::vector<std::string> CompletedAchievements;
  std::vector<Ptr<backend::constructions::ServerConstruction>> Constructions;
  std::map<std::string, int> Counters;

  std::string ToText() const override {
    return core::RecordText({{"Constructions", int(Constructions.size())},
                             {"Experience", Experience},
                             {"PlayerName", PlayerName},
                             {"PlayerFlag", PlayerFlag},
                             {"PlayerLevel", PlayerLevel},
                             {"OperationPoints", OperationPoints}});
  }
};

}  // namespace vantor::visiting
