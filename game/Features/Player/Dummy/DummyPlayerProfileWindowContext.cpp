/*
 * Fills the profile window's three parts, the player, the achievements and the finished
 * operations, with fixed values. Each helper builds one part, and the constructor puts them in
 * place.
 */
#include "game/Features/Player/Dummy/DummyPlayerProfileWindowContext.h"

#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/Operations/Contexts/OperationStatisticsContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"

namespace vantor::player {

static Ptr<PlayerStatusContext> MakeSampleStatus() {
  const auto status = New<PlayerStatusContext>();
  status->Name = "Dummy Player";
  status->Level = 12;
  status->CurrentExperience = 111;
  status->RequiredExperience = 999;
  // Uses the setter because it also updates the properties that depend on the league level.
  status->SetLeagueLevel(3);
  status->Statistics = New<PlayerStatisticsContext>();
  status->Statistics->Add(Counter::TreatedInjuries, 15);
  status->Statistics->Add(Counter::ExtinguishedFires, 12);
  status->Statistics->Add(Counter::RemovedWrecks, 10);
  return status;
}

static Ptr<achievements::AchievementsContext> MakeSampleAchievements() {
  const auto achievement = New<achievements::AchievementContext>();
  achievement->CurrentLevel = New<achievements::AchievementLevelContext>();
  // 2 of 5 makes a level that is begun but not reached.
  achievement->CurrentLevel->Value = 2;
  achievement->CurrentLevel->TargetValue = 5;

  const auto all = New<achievements::AchievementsContext>();
  // The totals are set by hand and are not the sum of the single achievement below.
  all->AchievementPoints = 12'345;
  all->TotalAchievementPoints = 99'999;
  all->Achievements.Add(achievement);
  return all;
}

static Ptr<operations::OperationStatisticsContext> MakeSampleOperations() {
  using enum operations::FinishedRealTimeEventTypeContext::EventType;
  const auto all = New<operations::OperationStatisticsContext>();
  // The first entry spells out std::pair so that the list's element type can be deduced; the bare
  // braces after it convert to that type. The 0 adds an event type that was never finished.
  for (const auto& [type, count] : {std::pair(BurningCar, 5), {CarAccident, 4}, {PersonInjury, 23}, {FlyerBomb, 0}})
    all->FinishedEventTypes.Add(New<operations::FinishedRealTimeEventTypeContext>(type, count));
  return all;
}

DummyPlayerProfileWindowContext::DummyPlayerProfileWindowContext() {
  Player = MakeSampleStatus();
  Achievements = MakeSampleAchievements();
  RealTimeOperations = MakeSampleOperations();
}

}  // namespace vantor::player
