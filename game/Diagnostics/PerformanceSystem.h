#pragma once
#include "game/Core/GameSystem.h"
#include "game/Diagnostics/Tools/HeldKeys.h"

namespace vantor::diagnostics {

// The keys of development builds: F9 opens and closes the developer window, and Shift with a digit from 1 to 8 sets the speed of play.
class PerformanceSystem : public core::GameSystemSingleton<PerformanceSystem> {
 public:
  bool GetShowPerformanceStatistic() const { return showPerformanceStatistic; }
  void SetShowPerformanceStatistic(bool show);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(PerformanceSystem, BASE(GameSystem))

 private:
  void ReadKeys();
  void OnComponentAdded(const Ptr<EntityComponentData>& data);
  void OnComponentRemoved(const Ptr<EntityComponentData>& data);

  bool showPerformanceStatistic = false;
  HeldKeys keys;
};

}  // namespace vantor::diagnostics
