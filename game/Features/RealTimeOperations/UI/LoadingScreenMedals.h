#pragma once
#include "game/Features/RealTimeOperations/Data/MedalType.h"
#include "game/Shell/GameContext.h"

namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

// What the briefing and the debriefing share: medals, their time limits and the difficulty.
class LoadingScreenMedals : public GameContext {
 public:
  Property<int> EventDifficulty, EventStrength;

  Property<int> TimeBronze, TimeSilver, TimeGold, TimePlatinum, TimeDiamond;  // seconds that earn each medal
  Property<std::string> TimeForBronze, TimeForSilver, TimeForGold, TimeForPlatinum, TimeForDiamond;
  // True if this medal or a better one is held.
  Property<bool> AchievedBronze, AchievedSilver, AchievedGold, AchievedPlatinum, AchievedDiamond;
  Property<bool> AchievedExactlyBronze, AchievedExactlySilver, AchievedExactlyGold, AchievedExactlyPlatinum, AchievedExactlyDiamond;
  Property<bool> SelectedBronze, SelectedSilver, SelectedGold, SelectedPlatinum, SelectedDiamond;  // tapped to show its name
  Property<MedalType> AchievedMedal, SelectedMedal;
  Property<float> BestTime;
  Property<std::string> BestTimeText;

  void SetOperation(const operations::OperationData& operation);
  void SetEventDifficulty(int difficulty);  // two views of one value
  void SetEventStrength(int strength);
  void SetBestTime(float seconds);
  void SetAchievedMedal(MedalType medal);
  void SelectMedal(const std::string& medal);  // "MEDAL_GOLD"
  static std::string GetDescriptionKey(std::string titleKey);
  static std::string FormatBonusTime(int seconds);

  FIELDS(LoadingScreenMedals, BASE(GameContext), EventDifficulty, EventStrength, TimeBronze, TimeSilver, TimeGold, TimePlatinum,
         TimeDiamond, TimeForBronze, TimeForSilver, TimeForGold, TimeForPlatinum, TimeForDiamond, AchievedBronze, AchievedSilver,
         AchievedGold, AchievedPlatinum, AchievedDiamond, AchievedExactlyBronze, AchievedExactlySilver, AchievedExactlyGold,
         AchievedExactlyPlatinum, AchievedExactlyDiamond, SelectedBronze, SelectedSilver, SelectedGold, SelectedPlatinum, SelectedDiamond,
         AchievedMedal, SelectedMedal, BestTime, BestTimeText, SelectMedal)

 protected:
  static void MarkOnly(MedalType medal, std::array<Property<bool>*, 5> fromBronzeToDiamond);
};

}  // namespace vantor::realtimeoperations
