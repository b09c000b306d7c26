#pragma once
#include "engine/Core/Delegate.h"
#include "game/Shell/Quality/QualitySetting.h"

namespace vantor::shell {

// How much the game shows on this device. The level is chosen at the first start and stays until somebody sets another one.
class QualityManager {
 public:
  static void Init();
  static bool IsDeviceUnsupported();

  static QualityLevel GetLevel();
  static void SetLevel(QualityLevel level);
  static const QualitySetting& GetSetting();
  static inline Event<> LevelChanged;

  // The part of the screen's resolution in which the scene is drawn, found by the benchmark.
  static bool HasResolutionFactor();
  static float GetResolutionFactor();
  static void SetResolutionFactor(float factor);

  static inline bool HasFrameLimit = true;  // 30 a second

 private:
  static QualityLevel Detect();
};

}  // namespace vantor::shell
