#pragma once
#include "game/Features/RealTimeOperations/Paths/PathDriver.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"

namespace vantor::realtimeoperations {

ENUM(ControlType, PlayerControlled, AIControlled, Random)  // how forks are decided
ENUM(OffsetType, None, Constant, Random)

// Leads its object along the curves of a spline, connection after connection. The object's PathDriver does the moving.
class FollowSpline : public Behaviour {
 public:
  static constexpr int StepsPerCurve = 50;
  static constexpr int Finished = -1, ChoicePending = -2;  // special values for a way's index

  float offset = .01f;  // how far ahead on the curve the heading is taken
  int originalStartIndex = 0;
  ControlType controlType = ControlType::AIControlled;
  OffsetType offsetType = OffsetType::None;
  glm::vec3 pointOffset{0}, minOffset{0}, maxOffset{0};
  bool useReversedWays = true;
  std::string arrow;  // the template of the arrows that offer the player a choice
  Ref<SplineWindow> splineWindow;
  std::vector<Event<>> events;  // by node id: called on reaching the node, before the way on is chosen

  void InitFollowSpline();
  void SetSpline(const Ptr<SplineWindow>& window) { splineWindow = window; }
  const Ptr<Spline>& GetSpline() const { return spline; }  // null before InitFollowSpline
  void SetUpStartingPoint();
  bool StartMoving(int point, float segment = 0);  // false for an unknown node or a segment outside [0, 1)
  void Pause() { paused = true; }
  void Resume() { paused = false; }
  void Stop();
  void ResetToDefaults();
  bool IsMoving() const { return moving && !paused; }
  int GetCurrentPoint() const { return currPoint; }

  // Shows an arrow towards each candidate; a call after one was tapped sets subway and removes them.
  void ChooseSubwayPlayer(int& subway, const std::vector<glm::vec3>& candidates);
  void ChoosedSubway(int index) { selectedArrow = index; }

  void OnUpdate() override;
  FIELDS(FollowSpline, BASE(Behaviour), offset, originalStartIndex, controlType, offsetType, pointOffset, minOffset, maxOffset,
         useReversedWays, arrow, splineWindow)

 private:
  bool GoThrow();  // returns whether movement is left for another step
  void ToNewPos();
  void SetSubway();
  glm::vec3 GetCurvePoint(float t) const;
  int CountWays() const;
  int GetWay(int index) const;
  void ShowArrow(int index, glm::vec3 candidate);

  Ptr<Spline> spline;
  Ref<PathDriver> driver;
  int currPoint = 0, currSubway = 0;
  float currSeg = 0;
  float remainingUnusedMovement = 0;
  bool moving = false, paused = false;
  std::vector<Ref<SceneObject>> arrows;
  int selectedArrow = -1;
};

}  // namespace vantor::realtimeoperations
