#pragma once
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::hqlevel {

class ServerBackendHQLevel : public ServerService<IBackendHqLevel> {
 public:
  using ServerService::ServerService;

  int GetCurrentHQLevel() const override { return currentHQLevel; }
  void SetCurrentHQLevel(int level) override { currentHQLevel = level; }
  int GetLevelThatHolds(int credits) const override;
  int GetMaximumUnlockedConstructionAreas(int level) const override;
  int GetMaximumAE(int level) const override { return GetAtLevel("VALUE_MAX_AE", level, 0); }
  int GetMaximumRTE(int level) const override { return GetAtLevel("VALUE_MAX_EV", level, 0); }
  int GetCurrentRTETriggerInterval(int level) const override { return GetAtLevel("EV_TRIGGER_FREQUENCE", level, 360); }
  int GetCurrentDifficulty(int level) const override { return GetAtLevel("RTE_DIFFICULTY_LEVEL", level, 1); }
  int GetDifficultyDifference(int level) const override { return GetAtLevel("RTE_DIFFICULTY_DIFFERENCE", level, 1); }

  float GetTimeBonusFactorCredits() const override { return GetAtLevel("TIMEBONUS_FACTOR_CREDITS", currentHQLevel, 1.f); }
  float GetTimeBonusFactorXP() const override { return GetAtLevel("TIMEBONUS_FACTOR_XP", currentHQLevel, 1.f); }
  float GetTimeBonusFactorEP() const override { return GetAtLevel("TIMEBONUS_FACTOR_EP", currentHQLevel, 1.f); }
  std::vector<std::string> GetUnlockedMaps() const override;
  std::vector<std::string> GetUnlockableMaps() const override { return GetColumn("UNLOCK_EVENT-MAP_TERRITORY"); }
  int GetDeleteEventCost() const override { return GetAtLevel("COST_DELETE_EV", currentHQLevel, 1); }
  int GetRTETriggerUnitPercentage() const override { return GetAtLevel("RTE_MIN_UNITS_PERCENTAGE", currentHQLevel, 1); }
  int GetRTETriggerUnits() const override { return GetAtLevel("RTE_MIN_UNITS", currentHQLevel, 1); }
  int GetRTENewUnits() const override { return GetAtLevel("RTE_NEW_UNITS", currentHQLevel, 1); }
  int GetAENewUnits() const override { return GetAtLevel("AE_NEW_UNITS", currentHQLevel, 1); }
  int GetSyndicateMaxUnits() const override { return GetValue("SYNDICATE_MAX_UNITS", currentHQLevel - 1, 0); }
  int GetSyndicateCreditsCost() const override { return GetValue("SYNDICATE_COST_CR", currentHQLevel - 1, 0); }
  int GetAETriggerPercentage() const override { return GetValue("AE_NEW_PERCENTAGE_WHEN_DEPOT_NOT_EXISTENT", currentHQLevel - 1, 30); }
  float GetQuickCallingFactor() const override { return GetValue("QUICKCALLING_FACTOR", currentHQLevel - 1, 1.f); }
  int GetTotalMaxCredits() const override { return GetAtLevel("TOTAL_MAX_CREDITS", currentHQLevel, 0); }
  int GetNextLevelTotalMaxCredits() const override { return GetValue("TOTAL_MAX_CREDITS", currentHQLevel, 0); }

  void Init(OnSuccess<> onSuccess, OnError onError) override;

 private:
  const std::vector<std::string>& GetColumn(const std::string& name) const;
  // The column's entry, or the fallback if it is missing or not a number.
  template <class Number>
  Number GetValue(const std::string& column, int index, Number fallback) const;
  // A level outside of the column gets its first or last entry.
  template <class Number>
  Number GetAtLevel(const std::string& column, int level, Number fallback) const;
  void SetHintData() const;

  int currentHQLevel = 0;
  std::map<std::string, std::vector<std::string>> columns;
};

}  // namespace vantor::backend::hqlevel
