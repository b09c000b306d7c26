#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::hqlevel {

// One quantity in the game registry's "hqlevels", with a value for each HQ level.
struct HqLevelsData : Object {
  std::string Key;
  std::vector<std::string> Values;
  FIELDS(HqLevelsData, KEY(Key, "var_name"), KEY(Values, "var_values"))
};

// What depends on the level of the HQ. Levels count from 1.
class IBackendHqLevel : public Object {
 public:
  virtual int GetCurrentHQLevel() const = 0;  // 0 until the HQ is known
  virtual void SetCurrentHQLevel(int level) = 0;
  virtual int GetLevelThatHolds(int credits) const = 0;  // the first one; 0 if there is none
  virtual int GetMaximumUnlockedConstructionAreas(int level) const = 0;
  virtual int GetMaximumAE(int level) const = 0;
  virtual int GetMaximumRTE(int level) const = 0;
  virtual int GetCurrentRTETriggerInterval(int level) const = 0;
  virtual int GetCurrentDifficulty(int level) const = 0;
  virtual int GetDifficultyDifference(int level) const = 0;

  // For the current level:
  virtual float GetTimeBonusFactorCredits() const = 0;
  virtual float GetTimeBonusFactorXP() const = 0;
  virtual float GetTimeBonusFactorEP() const = 0;
  virtual std::vector<std::string> GetUnlockedMaps() const = 0;
  virtual std::vector<std::string> GetUnlockableMaps() const = 0;  // across all levels
  virtual int GetDeleteEventCost() const = 0;
  virtual int GetRTETriggerUnitPercentage() const = 0;
  virtual int GetRTETriggerUnits() const = 0;
  virtual int GetRTENewUnits() const = 0;
  virtual int GetAENewUnits() const = 0;
  virtual int GetSyndicateMaxUnits() const = 0;
  virtual int GetSyndicateCreditsCost() const = 0;
  virtual int GetAETriggerPercentage() const = 0;
  virtual float GetQuickCallingFactor() const = 0;
  virtual int GetTotalMaxCredits() const = 0;
  virtual int GetNextLevelTotalMaxCredits() const = 0;

  virtual void Init(OnSuccess<> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::hqlevel
