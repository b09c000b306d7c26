#include "game/Features/RealTimeOperations/UI/LoadingScreenMedals.h"

#include "engine/Core/TextFormat.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Utils/OperationUtils.h"

namespace vantor::realtimeoperations {

std::string LoadingScreenMedals::FormatBonusTime(int seconds) {
  const int hours = seconds / 3600, minutes = seconds / 60 % 60;
  if (hours == 0) return Format("{0:00}m {1:00}s", minutes, seconds % 60);
  return Format("{0:00}h {1:00}m {2:00}s", hours, minutes, seconds % 60);
}

std::string LoadingScreenMedals::GetDescriptionKey(std::string titleKey) {
  for (size_t at = 0; (at = titleKey.find("_T", at)) != titleKey.npos;) titleKey[++at] = 'D';
  return titleKey;
}

void LoadingScreenMedals::SetEventDifficulty(int difficulty) {
  EventDifficulty = difficulty;
  EventStrength = operations::OperationUtils::ToStrength(difficulty);
}

void LoadingScreenMedals::SetEventStrength(int strength) {
  EventStrength = strength;
  EventDifficulty = operations::OperationUtils::ToDifficulty(strength);
}

void LoadingScreenMedals::SetOperation(const operations::OperationData& operation) {
  SetEventDifficulty(std::max(operation.Difficulty, 1));
  SetBestTime(operation.BestTime);
  SetAchievedMedal(operation.AchievedMedal);

  struct Limit {
    int Seconds;
    Property<int>& Time;
    Property<std::string>& Text;
  };
  for (const auto& [seconds, time, text] :
       {Limit{operation.BonusTimeBronze, TimeBronze, TimeForBronze}, Limit{operation.BonusTimeSilver, TimeSilver, TimeForSilver},
        Limit{operation.BonusTimeGold, TimeGold, TimeForGold}, Limit{operation.BonusTimePlatin, TimePlatinum, TimeForPlatinum},
        Limit{operation.BonusTimeDiamond, TimeDiamond, TimeForDiamond}}) {
    time = seconds;
    text = FormatBonusTime(seconds);
  }
}

void LoadingScreenMedals::SetBestTime(float seconds) {
  BestTime = seconds;
  BestTimeText = FormatBonusTime(static_cast<int>(seconds));
}

void LoadingScreenMedals::SetAchievedMedal(MedalType medal) {
  AchievedMedal = medal;
  AchievedBronze = medal >= MedalType::MEDAL_BRONZE;
  AchievedSilver = medal >= MedalType::MEDAL_SILVER;
  AchievedGold = medal >= MedalType::MEDAL_GOLD;
  AchievedPlatinum = medal >= MedalType::MEDAL_PLATINUM;
  AchievedDiamond = medal >= MedalType::MEDAL_DIAMOND;
  MarkOnly(medal,
           {&AchievedExactlyBronze, &AchievedExactlySilver, &AchievedExactlyGold, &AchievedExactlyPlatinum, &AchievedExactlyDiamond});
}

void LoadingScreenMedals::SelectMedal(const std::string& name) {
  auto medal = MedalType::MEDAL_NONE;
  FromName(name, medal);
  SelectedMedal = medal;
  MarkOnly(medal, {&SelectedBronze, &SelectedSilver, &SelectedGold, &SelectedPlatinum, &SelectedDiamond});
}

void LoadingScreenMedals::MarkOnly(MedalType medal, std::array<Property<bool>*, 5> fromBronzeToDiamond) {
  int number = static_cast<int>(MedalType::MEDAL_BRONZE);
  for (auto* flag : fromBronzeToDiamond) *flag = number++ == static_cast<int>(medal);
}

}  // namespace vantor::realtimeoperations
