#pragma once
#include "engine/Binding/Binding.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::ui {

// Moves its widget aside while it would lie on what comes before its rank, on what it tells of (the scene object at the path, if any), or
// beyond the edge of the screen.
class StepAside : public PathBinding {
 public:
  ScreenRank Rank = ScreenRank::Warning;
  bool LeavesMiddleFree = false;  // where its own row is full, it goes to the left edge instead of straight down
  float Reach = 0;                // what belongs to a place in the scene goes no further from there. 0 for any distance.

  void OnWake() override { home = GetObject().GetLocalPosition(); }
  void OnEnable() override { hasArea = false; }
  void OnUpdate() override;
  FIELDS(StepAside, BASE(PathBinding), Rank, LeavesMiddleFree, Reach)

 private:
  Rect ChooseRoom(const Rect& present, const Rect& usual) const;

  glm::vec3 home{0};
  bool hasArea = false;  // from the layout
};

}  // namespace vantor::ui
