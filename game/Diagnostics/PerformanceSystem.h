#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::diagnostics {

// Keeps the developer window open while it is enabled. In development builds F9 toggles it.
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
