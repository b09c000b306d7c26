#include "game/Features/Achievements/Dummy/DummyAchievementOverviewWindowContext.h"

namespace vantor::achievements {

namespace {

struct SampleAchievement {
  const char* TypeId;
  int Level, Value, TargetValue;
  int Credits, Emeralds, Experience;
};

constexpr SampleAchievement sampleAchievements[] = {
    {"PLAYER_LEVEL", 2, 0, 2, 2500, 0, 0}, {"OPERATIONS", 0, 2, 2, 0, 2500, 50}, {"CREDITS", 0, 1, 2, 2500, 321, 0},
    {"LEAGUE", 0, 1, 2, 0, 111, 0},        {"HQ_LEVEL", 1, 2, 5, 2500, 0, 32},
};

Ptr<AchievementContext> MakeSampleAchievement(const SampleAchievement& sample) {
  const auto level = New<AchievementLevelContext>();
  level->Value = sample.Value;
  level->TargetValue = sample.TargetValue;
  level->Reward = New<AchievementRewardContext>();
  level->Reward->Credits = sample.Credits;
  level->Reward->Emeralds = sample.Emeralds;
  level->Reward->Experience = sample.Experience;

  const auto achievement = New<AchievementContext>();
  achievement->TypeId = std::string(sample.TypeId);
  achievement->Level = sample.Level;
  achievement->MaxLevel = 3;
  achievement->CurrentLevel = level;
  achievement->Present();
  return achievement;
}

}  // namespace

DummyAchievementOverviewWindowContext::DummyAchievementOverviewWindowContext() {
  Achievements = New<AchievementsContext>();
  Achievements->AchievementPoints = 68'000;
  Achievements->TotalAchievementPoints = 100'000;
  Achievements->CompletedAchievementsCount = 2;
  Achievements->TotalAchievementsCount = 20;
  for (const auto& sample : sampleAchievements) Achievements->Achievements.Add(MakeSampleAchievement(sample));
}

}  // namespace vantor::achievements
