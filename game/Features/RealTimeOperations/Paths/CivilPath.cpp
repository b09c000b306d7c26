#include "game/Features/RealTimeOperations/Paths/CivilPath.h"

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/RoadSense.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Ptr<FollowSpline> CivilPath::FindFollower() const {
  auto follower = GetObject().Get<FollowSpline>();
  if (!follower) Logger(this).LogError("FollowSpline missing.");
  return follower;
}

void CivilPath::OnStart() {
  const auto follower = FindFollower();
  if (!follower) return;
  human = GetObject().Get<Human>();
  follower->InitFollowSpline();
  follower->useReversedWays = false;
  if (follower->GetSpline()) StartAt(*follower, startPoint, 0);
}

void CivilPath::StartAt(FollowSpline& follower, int point, float segment) {
  if (!follower.StartMoving(point, segment))
    return Logger(this).LogWarning("Civilpath {0} can't start. Check editing. There is no node {1}", GetName(), point);
  GetObject().SetPosition((*follower.GetSpline())[point]->position);
}

glm::vec2 CivilPath::FindDetour(glm::vec2 place, glm::vec2 heading) const {
  constexpr float roomBeside = .7f, roomAhead = 2;
  glm::vec2 detour(0);
  const auto keepClearOf = [&](Footprint area) {
    if (std::abs(glm::dot(heading, area.Forward)) < std::abs(glm::dot(heading, area.GetRight())))
      area = {area.Centre, area.GetRight(), area.HalfLength, area.HalfWidth};
    const auto fromCentre = place - area.Centre;
    const float side = std::copysign(1.f, glm::dot(fromCentre + aside, area.GetRight()));  // it keeps to the side that it has chosen
    const float missing = area.HalfWidth + roomBeside - side * glm::dot(fromCentre + detour, area.GetRight());
    if (missing > 0 && std::abs(glm::dot(fromCentre, area.Forward)) < area.HalfLength + roomAhead)
      detour += area.GetRight() * (side * missing);
  };
  const auto& scene = VantorEnviroment::Current();
  for (const auto& car : scene.CarList)
    if (const auto unit = car ? car->Get<RoadSense>() : nullptr; unit && !unit->IsDriving()) keepClearOf(unit->GetFootprint());
  for (const auto& person : scene.HumanList)
    if (person && person->IsActive() && person->GetSpeed() == 0) keepClearOf({Footprint::OnGround(person->GetPosition())});
  return detour;
}

float CivilPath::Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) {
  if (human) human->SetSpeed(speed);
  if (remainingMovement == 0)
    aside = glm::mix(FindDetour(Footprint::OnGround(target), Footprint::OnGround(direction)), aside, std::exp(-2 * Time::FrameTime()));
  target += glm::vec3(aside.x, 0, aside.y);
  return StepTowards(target, direction, remainingMovement > 0 ? remainingMovement : speed * Time::FrameTime());
}

void CivilPath::OnFinish() {
  const auto follower = FindFollower();
  if (!follower) return;
  const auto& spline = *follower->GetSpline();
  int root = 0;
  // The limit ends the walk in a network with a cycle.
  for (int steps = 0; steps < spline.Length() && !spline[root]->reversedWays.empty(); ++steps) root = spline[root]->reversedWays.front();
  StartAt(*follower, root, .5f);
}

}  // namespace vantor::realtimeoperations
