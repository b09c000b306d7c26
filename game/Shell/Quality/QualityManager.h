#pragma once
#include "engine/Core/Delegate.h"
#include "game/Shell/Quality/QualitySetting.h"

namespace vantor::shell {

// The graphics quality on this device. The level is chosen at the first start and kept until it is changed.
class QualityManager {
 public:
  static void Init();
  static bool IsDeviceUnsupported();

  static QualityLevel GetLevel();
  static void SetLevel(QualityLevel level);
  static const QualitySetting& GetSetting();
  static inline Event<> LevelChanged;

  // The fraction of the screen resolution at which the scene is drawn, as found by the benchmark.
  static bool HasResolutionFactor();
  static float GetResolutionFactor();
  static void SetResolutionFactor(float factor);

  static inline bool HasFrameLimit = true;  // 30 frames per second

 private:
  static QualityLevel Detect();
};

}  // namespace vantor::shell
