#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// Measures the frame rate once per device, and lowers the resolution if that helps.
class BenchmarkSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(BenchmarkSystem, BASE(GameSystem))

 private:
  void OnStartBenchmark();
  void Measure();
  void GiveUp();
  void EndRun(float framesPerSecond);
  void Finish();

  bool isMeasuring = false;
  int frames = 0;  // of the current run
  float seconds = 0, shortest = 0, longest = 0;
  std::vector<float> results;  // frames per second of each run
};

}  // namespace vantor::shell
