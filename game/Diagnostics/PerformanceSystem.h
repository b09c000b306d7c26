#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::diagnostics {

// Keeps the developers' window open while it is wanted. In development builds F9 switches it.
class PerformanceSystem : public core::GameSystemSingleton<PerformanceSystem> {
 public:
  bool GetShowPerformanceStatistic() const { return showPerformanceStatistic; }
  void SetShowPerformanceStatistic(bool show);

  void UpdateSystem(float seconds) override;
  FIELDS(PerformanceSystem, BASE(GameSystem))

 private:
  bool showPerformanceStatistic = false;
};

}  // namespace vantor::diagnostics
