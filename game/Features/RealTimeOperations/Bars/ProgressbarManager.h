#pragma once
#include "game/Features/RealTimeOperations/Bars/ProgressbarUI.h"

namespace vantor::options {
enum class StatusBarStyle;
}

namespace vantor::realtimeoperations {

// Lends an operation's objects their bars from a fixed pool.
class ProgressbarManager : public Object {
 public:
  static constexpr int MaxProgressbarsCount = 40;

  ProgressbarManager();
  static ProgressbarManager& Current();  // the session's

  void Init();
  void Destroy();

  // An owner calls one of these every frame, passing its own bar member; the first call assigns a bar if one is free.
  void UpdateBars(float fraction, Ptr<ProgressbarUI>& bar, bool isVisible, const Ptr<VantorGameObject>& owner, ProgressType type);
  void UpdateBars(float value, float maxValue, Ptr<ProgressbarUI>& bar, const Ptr<VantorGameObject>& owner, ProgressType type);
  void MakeProgressBarAvailable(Ptr<ProgressbarUI>& bar);  // returns it to the pool and clears the reference; accepts null

  bool IsProgressbarAvailable() const { return !availableBars.empty(); }
  Ptr<ProgressbarUI> GetProgressbar(const Ptr<VantorGameObject>& owner);

 private:
  void UpdateAllBarsAfterOptionsChange(options::StatusBarStyle style);
  void TakeBack(Ptr<ProgressbarUI> bar);
  void TakeAllBack();

  Ref<SceneObject> root;
  std::vector<Ptr<ProgressbarUI>> availableBars, usedBars;
};

}  // namespace vantor::realtimeoperations
