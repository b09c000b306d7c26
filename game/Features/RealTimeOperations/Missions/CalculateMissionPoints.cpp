/*
 * Turns the time since Init and the points gathered on the way into a total, and the total into a
 * medal. CalcGameResult adds up the speed points, currentPoints and the survival bonus, then
 * raises Best if the medal is better. A failed mission gets its time and no points.
 */
#include "game/Features/RealTimeOperations/Missions/CalculateMissionPoints.h"

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

static constexpr float FullSpeedPoints = 100000, PointsPerEarlySecond = 1000, LowestSpeedShare = .01f;
static constexpr int PointStep = 100;

void CalculateMissionPoints::Init(bool resetAll) {
  // Clears the time limits, so a mission has to set its own after this call.
  if (resetAll) timeMin = timeMax = 0;
  isSecredTargetActive = true;
  currentPoints = 0;
  missionStartTime = Time::Now();
}

float CalculateMissionPoints::GetTimeTaken() const { return static_cast<float>(Time::Now() - missionStartTime); }

// With limits of 120 and 600, a time of 360 is 240 late in a window of 480: the share is .5, which
// gives 50000 and returns 50100. A time of 110 is 10 early, which gives 110000 and returns 110100.
int CalculateMissionPoints::GetPoints() const {
  const float late = GetTimeTaken() - timeMin, window = timeMax - timeMin;
  const float share = window > 0 ? std::clamp(1 - late / window, LowestSpeedShare, 1.f) : LowestSpeedShare;
  const float points = late <= 0 ? FullSpeedPoints - PointsPerEarlySecond * late : FullSpeedPoints * share;
  const auto rounded = static_cast<int>(std::lround(points));
  return rounded - rounded % PointStep + PointStep;
}

MedalType CalculateMissionPoints::GetMedal(int points) const {
  using enum MedalType;
  if (!medalPoints) return MEDAL_NONE;
  const auto [diamond, platinum, gold, silver, bronze] = *medalPoints;
  const std::pair<int, MedalType> medals[] = {
      {diamond, MEDAL_DIAMOND}, {platinum, MEDAL_PLATINUM}, {gold, MEDAL_GOLD}, {silver, MEDAL_SILVER}, {bronze, MEDAL_BRONZE}};
  // Runs from the highest medal down, so the first threshold that is reached gives the best one.
  for (const auto& [needed, medal] : medals)
    if (points >= needed) return medal;
  return MEDAL_NONE;
}

GameResult CalculateMissionPoints::CalcGameResult(bool succeeded, const std::map<int, Ptr<Objective>>& objectives) {
  GameResult result;
  result.succeeded = succeeded;
  result.timeTaken = GetTimeTaken();
  if (!succeeded) return result;

  result.allSurvived = allSurvived;
  result.allSurvivedPoints = allSurvived ? allSurvivedBonus : 0;
  if (allSurvived) ReportAllSurvivedBonus(result);
  result.efficiencyPoints = GetPoints();
  result.totalPoints = result.efficiencyPoints + currentPoints + result.allSurvivedPoints;
  result.achievedSpecialGoal = isSecredTargetActive;
  if (medalPoints) {
    result.neededForSilver = medalPoints->silver;
    result.neededForGold = medalPoints->gold;
  }
  result.achievedMedal = GetMedal(result.totalPoints);
  // Has to be compared before Best is raised on the next line, or it would be true every time.
  result.medalWasAchievedBefore = Best.medal >= result.achievedMedal;
  Best.medal = std::max(Best.medal, result.achievedMedal);
  for (const auto& [id, objective] : objectives) result.grObjectives[id] = As<MissionObjective>(objective);
  return result;
}

void CalculateMissionPoints::ReportAllSurvivedBonus(const GameResult& result) {
  Logger<CalculateMissionPoints>().LogInfo("All survived: {0} bonus points", result.allSurvivedPoints);
}

}  // namespace vantor::realtimeoperations
