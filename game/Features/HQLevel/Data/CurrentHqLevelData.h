#pragma once
#include "game/Core/PerGame.h"

namespace vantor::hqlevel {

// Factors for what a quick operation earns.
struct TimeBonusFactorData : Object {
  float Credits = 0, XP = 0, EP = 0;
};

// Seconds after which a running operation offers each hint.
struct HintTimeData : Object {
  int DLFHint = 0, CutHint = 0, TowHint = 0, ShatterHint = 0;
  int HealHint = 0;       // shown when fewer seconds of life are left
  int ExplosionHint = 0;  // how many seconds before the explosion
  int GaperHint = 0, DefectHint = 0, DefuseHint = 0, MissingPersonHint = 0;
};

// What operations and their screens need to know of the HQ's level, without asking a service.
struct CurrentHqLevelData {
  int CurrentHqLevel = 0;
  Ptr<hqlevel::TimeBonusFactorData> TimeBonusData;
  Ptr<hqlevel::HintTimeData> HintTimeData;
  float QuickScalingFactor = 0;

  bool IsInALeague() const { return CurrentHqLevel >= 2; }  // the player: operations earn points, and more with a good rank

  static CurrentHqLevelData& GetInstance() {
    static PerGame<CurrentHqLevelData> instance;
    return instance;
  }
};

}  // namespace vantor::hqlevel
