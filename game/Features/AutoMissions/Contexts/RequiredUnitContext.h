#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::automissions {

// A unit type that a mission needs.
struct RequiredUnitContext : Context {
  RequiredUnitContext() = default;
  RequiredUnitContext(const std::string& typeId, int count);

  Property<std::string> TypeId, Name, CountAndType, SpriteName;
  Property<int> Count, Level;
  Property<bool> CategoryF, CategoryR, CategoryP, CategoryT;  // its department
  Property<glm::vec4> UnitTypeColor;
  Property<float> AeScalingFactor{1};
  Property<int> GroundCoins;    // what it earns before research
  Property<int> ResearchCoins;  // what that factor adds
  Property<std::string> MoneyValue, ExpValue;
  Property<bool> IsLocked;
  Property<std::string> LockReason;
  Property<int> NeededHqLevel;        // before its depot can hold so many, else 0
  Property<float> RemainingLockTime;  // seconds

  int GetMoneyAsInt() const;
  void SetAeScalingFactor(float factor);
  void ReadNeededHqLevel();
  FIELDS(RequiredUnitContext, BASE(Context), TypeId, Name, CountAndType, SpriteName, Count, Level, CategoryF, CategoryR, CategoryP,
         CategoryT, UnitTypeColor, AeScalingFactor, GroundCoins, ResearchCoins, MoneyValue, ExpValue, IsLocked, LockReason, NeededHqLevel,
         RemainingLockTime)

 private:
  void ReadLevel();
};

}  // namespace vantor::automissions
