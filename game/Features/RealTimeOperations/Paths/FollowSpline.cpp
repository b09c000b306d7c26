/*
 * Steps an object along one curve after another, a fiftieth of a curve at a time. Each frame
 * OnUpdate lets GoThrow hand the current curve point to the driver, and as long as the driver
 * returns unused movement, ToNewPos advances and the loop repeats. currPoint, currSubway and
 * currSeg together name the place on the network. InitFollowSpline has to run first, since
 * StartMoving fails without a spline.
 */
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Markers/Arrow.h"

namespace vantor::realtimeoperations {

void FollowSpline::InitFollowSpline() {
  if (offsetType == OffsetType::Random)
    for (int axis = 0; axis < 3; ++axis) pointOffset[axis] = core::Random::Between(minOffset[axis], maxOffset[axis]);
  spline = splineWindow ? splineWindow->GetSpline() : nullptr;
  driver = GetObject().Get<PathDriver>();
  if (!driver) Logger(this).LogError("No move method found");
}

void FollowSpline::SetUpStartingPoint() {
  // An empty spline gives -1, which CountWays answers with 0 ways.
  if (spline) currPoint = std::min(originalStartIndex, spline->Length() - 1);
}

bool FollowSpline::StartMoving(int point, float segment) {
  if (segment < 0 || segment >= 1 || !spline || point < 0 || point >= spline->Length()) return false;
  currPoint = point;
  SetSubway();
  currSeg = segment;
  paused = false;
  moving = true;
  return true;
}

void FollowSpline::Stop() {
  ResetToDefaults();
  Logger(this).LogDebug("Stop got called");
}

void FollowSpline::ResetToDefaults() {
  moving = paused = false;
  currSeg = 0;
  SetUpStartingPoint();
  SetSubway();
}

void FollowSpline::OnUpdate() {
  while (moving && GoThrow()) ToNewPos();
}

bool FollowSpline::GoThrow() {
  if (currSubway == Finished) moving = false;
  // A pending choice has a negative index too, so the object waits here while moving stays set.
  if (paused || !driver || currSubway < 0 || currSubway >= CountWays()) return false;
  const auto progressPoint = GetCurvePoint(currSeg);
  remainingUnusedMovement = driver->Move(progressPoint, GetCurvePoint(currSeg + offset) - progressPoint, remainingUnusedMovement);
  return remainingUnusedMovement > 0;
}

glm::vec3 FollowSpline::GetCurvePoint(float t) const {
  const int reversedWay = (*spline)[currPoint]->GetReverseWayFromHandle(currSubway);
  const auto point =
      reversedWay < 0 ? spline->GetPointAtTime(t, currPoint, currSubway) : spline->GetPointAtTimeReversed(t, currPoint, reversedWay);
  return offsetType == OffsetType::None ? point : point + pointOffset;
}

// With 2 subways and 1 reversed way the valid indices are 0 to 2, or 0 to 1 without
// useReversedWays.
int FollowSpline::CountWays() const {
  if (!spline || currPoint < 0) return 0;
  const auto& node = *(*spline)[currPoint];
  return static_cast<int>(node.subways.size() + (useReversedWays ? node.reversedWays.size() : 0));
}

int FollowSpline::GetWay(int index) const {
  const auto& node = *(*spline)[currPoint];
  const int reversedWay = node.GetReverseWayFromHandle(index);
  return reversedWay < 0 ? node.subways.at(index) : node.reversedWays.at(reversedWay);
}

void FollowSpline::SetSubway() {
  // A driver that leaves this value alone thereby halts the object at the fork.
  currSubway = ChoicePending;
  if (controlType == ControlType::Random && CountWays() > 0) currSubway = core::Random::Between(0, CountWays());
  if (controlType == ControlType::AIControlled && driver) driver->ChooseSubway(currSubway, currPoint);
}

// The segment first reaches exactly 1, so that the driver gets the curve's end as a target; the
// call after that moves on to the next node.
void FollowSpline::ToNewPos() {
  if (currSeg < 1) {
    currSeg = std::min(1.f, currSeg + 1.f / StepsPerCurve);
    return;
  }
  currSeg = 0;
  currPoint = GetWay(currSubway);
  const int ways = CountWays();
  // Set before OnFinish, because a driver may call StartMoving there and its choice must not be
  // overwritten. A single way is taken without asking the driver.
  currSubway = ways == 0 ? Finished : 0;
  if (ways == 0) driver->OnFinish();
  if (currPoint < std::ssize(events)) events[currPoint]();
  if (ways > 1) SetSubway();
}

void FollowSpline::ChooseSubwayPlayer(int& subway, const std::vector<glm::vec3>& candidates) {
  if (arrows.empty()) {
    for (int index = 0; const auto& candidate : candidates) ShowArrow(index++, candidate);
  } else if (selectedArrow != -1) {
    // Both members are emptied, so that the next fork shows new arrows.
    subway = std::exchange(selectedArrow, -1);
    for (const auto& shown : std::exchange(arrows, {}))
      if (shown) shown->Destroy();
  }
}

void FollowSpline::ShowArrow(int index, glm::vec3 candidate) {
  constexpr float distance = 1.5f, height = .1f;
  const auto position = GetObject().GetPosition();
  const auto object = World::Instantiate(arrow);
  object->SetPosition(position);
  // The arrow turns at the object's own height to stay level, and only then moves out along its
  // new forward direction.
  object->LookAt({candidate.x, position.y, candidate.z});
  object->SetPosition(position + object->GetForward() * distance + glm::vec3(0, height, 0));
  const auto clickable = object->GetOrAdd<Arrow>();
  clickable->CallBack = Guarded(this, [this](int chosen) { ChoosedSubway(chosen); });
  clickable->subWay = index;
  arrows.emplace_back(object);
}

}  // namespace vantor::realtimeoperations
