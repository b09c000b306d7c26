#pragma once
#include "engine/Core/Delegate.h"
#include "game/Core/PerGame.h"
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
  static std::string GetInfo();  // "Lvl 3, Tex: 8192": the level and the largest texture of the device
  static inline Event<> LevelChanged;

  static float GetParticleShare();    // the fraction of all particles that is drawn
  static float GetSceneResolution();  // as a fraction of the window's: the setting's, lowered by the benchmark's factor

  // What the benchmark has found to be fast enough.
  static bool HasResolutionFactor();
  static float GetResolutionFactor();
  static void SetResolutionFactor(float factor);
  static void TryResolutionFactor(float factor);  // until one is set; a game that ends meanwhile starts without it
  static void ForgetResolutionFactor();

  static inline PerGame<bool> HasFrameLimit{true};  // 30 frames per second

 private:
  static QualityLevel Detect();
  static QualityLevel GetQualityByMemory(int megabytes);
};

}  // namespace vantor::shell
