#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::achievements {

// One level of an achievement in the game registry's "achievements".
struct AchievementRegistryData : Object {
  struct ConditionData : Object {
    std::string Identifier;  // one of the ConditionTypes
    int Operand = 0;
    std::string Operator;
    FIELDS(ConditionData, KEY(Identifier, "identifier"), KEY(Operand, "operand"), KEY(Operator, "operator"))
  };

  struct RewardData : Object {
    static constexpr const char* RewardTypeCredits = "cr";
    static constexpr const char* RewardTypeEmeralds = "em";
    static constexpr const char* RewardTypeExperience = "exp";
    static constexpr const char* RewardTypePoints = "ap";

    int Amount = 0;
    std::string Type;
    FIELDS(RewardData, Amount, Type)
  };

  std::vector<ConditionData> Conditions;
  std::string GameCenterId;
  std::string GooglePlayId;
  std::string GroupId;  // the achievement; empty if this is its only level
  int GroupLevel = 0;
  std::string Identifier;
  std::vector<RewardData> Rewards;
  FIELDS(AchievementRegistryData, KEY(Conditions, "conditions"), KEY(GameCenterId, "gc_id"), KEY(GooglePlayId, "gp_id"),
         KEY(GroupId, "group_id"), KEY(GroupLevel, "group_level"), KEY(Identifier, "identifier"), KEY(Rewards, "rewards"))
};

struct ServerAchievementReward : Object {
  int Credits = 0;
  int Emeralds = 0;
  int Experience = 0;
  int Points = 0;
  std::string ItemTypeId;
  FIELDS(ServerAchievementReward, Credits, Emeralds, Experience, Points, ItemTypeId)
};

struct ServerAchievementLevel : Object {
  bool ClaimedReward = false;
  std::string Identifier;
  Ptr<ServerAchievementReward> Reward;  // may be null
  int TargetValue = 0;
  std::string GameCenterID;
  std::string GooglePlayID;
  std::string ValueType;  // one of the ConditionTypes; may be empty
  FIELDS(ServerAchievementLevel, ClaimedReward, Identifier, Reward, TargetValue, GameCenterID, GooglePlayID, ValueType)
};

struct ServerAchievement : Object {
  std::string TypeId;
  std::vector<Ptr<ServerAchievementLevel>> Levels;  // ascending
  FIELDS(ServerAchievement, TypeId, Levels)
};

struct FindAllResponseData : Object {
  std::vector<Ptr<ServerAchievement>> Achievements;
};

// A level whose reward was claimed.
struct UserAchievementResponseData : Object {
  std::string Identifier;
  FIELDS(UserAchievementResponseData, KEY(Identifier, "achievement_identifier"))
};

class IBackendAchievements : public Object {
 public:
  virtual int GetTotalAchievementPoints() const = 0;  // the maximum reachable
  virtual void ClaimReward(const std::string& achievementId, OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetAchievementPoints(OnSuccess<int> onSuccess, OnError onError, bool useCachedData) = 0;
};

}  // namespace vantor::backend::achievements
