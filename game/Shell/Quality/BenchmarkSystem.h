#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// Measures once in the game's life on a device how fast it draws, and lowers the resolution where that helps.
class BenchmarkSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(BenchmarkSystem, BASE(GameSystem))

 private:
  void OnStartBenchmark();
  void Measure();
  void EndRun(float framesPerSecond);
  void Finish();

  int framesLeft = 0;  // of the run under way
  float seconds = 0;
  std::vector<float> results;  // frames per second of each run
};

}  // namespace vantor::shell
