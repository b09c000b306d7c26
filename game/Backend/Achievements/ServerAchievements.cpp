#include "game/Backend/Achievements/ServerAchievements.h"

#include "game/Backend/KnownContent.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"

namespace vantor::backend::achievements {

using RewardData = AchievementRegistryData::RewardData;

static Ptr<ServerAchievementReward> CreateReward(const std::vector<RewardData>& rewards) {
  if (rewards.empty()) return nullptr;
  auto sum = New<ServerAchievementReward>();
  for (const auto& reward : rewards)
    if (reward.Type == RewardData::RewardTypeCredits)
      sum->Credits += reward.Amount;
    else if (reward.Type == RewardData::RewardTypeEmeralds)
      sum->Emeralds += reward.Amount;
    else if (reward.Type == RewardData::RewardTypeExperience)
      sum->Experience += reward.Amount;
    else if (reward.Type == RewardData::RewardTypePoints)
      sum->Points += reward.Amount;
    else
      Console::Warn("Unknwon reward type: " + reward.Type);
  return sum;
}

static Ptr<ServerAchievementLevel> CreateLevel(const AchievementRegistryData& data) {
  auto level = New<ServerAchievementLevel>();
  level->Identifier = data.Identifier;
  level->GameCenterID = data.GameCenterId;
  level->GooglePlayID = data.GooglePlayId;
  level->Reward = CreateReward(data.Rewards);
  if (!data.Conditions.empty()) {
    level->ValueType = data.Conditions[0].Identifier;
    level->TargetValue = data.Conditions[0].Operand;
  }
  if (data.Conditions.size() > 1) Console::Warn("More than one condition, currently only one supported on client side.");
  return level;
}

static void MarkClaimed(const FindAllResponseData& response, const std::string& identifier) {
  for (const auto& achievement : response.Achievements)
    for (const auto& level : achievement->Levels)
      if (level->Identifier == identifier) {
        level->ClaimedReward = true;
        return;
      }
}

void ServerAchievements::FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<AchievementRegistryData>>(
      "achievements",
      [=, this](const std::vector<AchievementRegistryData>& levels) {
        const auto response = CreateAchievements(levels);
        backend->Read<std::vector<UserAchievementResponseData>>(
            "user/achievements", {},
            [=](const std::vector<UserAchievementResponseData>& claimed) {
              for (const auto& level : claimed) MarkClaimed(*response, level.Identifier);
              onSuccess(response);
            },
            onError);
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

Ptr<FindAllResponseData> ServerAchievements::CreateAchievements(std::vector<AchievementRegistryData> levels) {
  totalAchievementPoints = 0;
  std::ranges::stable_sort(levels, {}, &AchievementRegistryData::GroupLevel);
  auto response = New<FindAllResponseData>();
  auto& achievements = response->Achievements;
  for (const auto& data : levels) {
    for (const auto& reward : data.Rewards)
      if (reward.Type == RewardData::RewardTypePoints) totalAchievementPoints += reward.Amount;
    if (!KnownContent::Includes(data)) continue;
    const auto& typeId = data.GroupId.empty() ? data.Identifier : data.GroupId;
    auto achievement = std::ranges::find(achievements, typeId, [](const auto& candidate) { return candidate->TypeId; });
    if (achievement == achievements.end()) {
      achievement = achievements.insert(achievements.end(), New<ServerAchievement>());
      (*achievement)->TypeId = typeId;
    }
    (*achievement)->Levels.push_back(CreateLevel(data));
  }
  return response;
}

void ServerAchievements::ClaimReward(const std::string& achievementId, OnSuccess<> onSuccess, OnError onError) {
  backend->Ensure("mission/grant", {{"identifier", achievementId}}, onSuccess, onError);
}

void ServerAchievements::GetAchievementPoints(OnSuccess<int> onSuccess, OnError onError, bool useCachedData) {
  backend->PlayerStatus->GetCounters(
      [=](const Ptr<playerstatus::CountersResponseData>& counters) { onSuccess(counters->AchievementPoints); }, onError, useCachedData);
}

}  // namespace vantor::backend::achievements
