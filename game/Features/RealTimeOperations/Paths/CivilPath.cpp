/*
 * Keeps ambient persons and cars moving through a network without end. OnStart sets up the
 * FollowSpline of the same object, which then calls Move for each step and OnFinish where no way
 * leads on; OnFinish puts the object back at a root. Cars move along the curve itself, while
 * persons get destinations for a NavigationAgent and use the curve only to pick them.
 */
#include "game/Features/RealTimeOperations/Paths/CivilPath.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"

namespace vantor::realtimeoperations {

Ptr<FollowSpline> CivilPath::FindFollower() const {
  auto follower = GetObject().Get<FollowSpline>();
  if (!follower) Logger(this).LogError("FollowSpline missing.");
  return follower;
}

void CivilPath::OnStart() {
  const auto follower = FindFollower();
  if (!follower) return;
  follower->InitFollowSpline();
  // With reversed ways counted, a dead end would still offer a way back and OnFinish would not be
  // called.
  follower->useReversedWays = false;
  if (follower->GetSpline()) StartAt(*follower, startPoint, 0);
}

void CivilPath::StartAt(FollowSpline& follower, int point, float segment) {
  if (!follower.StartMoving(point, segment))
    return Logger(this).LogWarning("Civilpath {0} can't start. Check editing. There is no node {1}", GetName(), point);
  GetObject().SetPosition((*follower.GetSpline())[point]->position);
}

void CivilPath::StartWalking() {
  if (const auto standing = GetObject().Get<NavigationObstacle>()) standing->Carves = false;
  agent = GetObject().GetOrAdd<NavigationAgent>();
  agent->Speed = speed;
  if (const auto human = GetObject().Get<Human>()) human->SetSpeed(speed);
}

// The remaining movement counts curve steps here, not metres. Returning 0 waits for the next
// frame; a positive value makes the follower step on, for at most 50 looks per frame, until a
// place is at least 5 m away and has walkable ground.
float CivilPath::Move(glm::vec3 target, glm::vec3, float remainingMovement) {
  constexpr float arrived = 1, nextPlace = 5, room = .3f, mostPatience = 10;
  if (!agent) StartWalking();
  const auto here = GetObject().GetPosition();
  const bool looksAhead = remainingMovement > 0;
  if (!looksAhead) {
    patience -= Time::FrameTime();
    if (patience > 0 && glm::distance(here, agent->GetDestination()) > arrived) return 0;
    remainingMovement = FollowSpline::StepsPerCurve;
  }
  if (glm::distance(here, target) < nextPlace || !Navigation::FindNearestPoint(target, room)) return remainingMovement - 1;
  agent->SetDestination(target);
  patience = mostPatience;
  return 0;
}

float CivilCarPath::Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) {
  return StepTowards(target, direction, remainingMovement > 0 ? remainingMovement : speed * Time::FrameTime());
}

void CivilPath::OnFinish() {
  const auto follower = FindFollower();
  if (!follower) return;
  const auto& spline = *follower->GetSpline();
  // Follows the first incoming connection back until a node has none.
  int root = 0;
  // The limit ends the walk in a network with a cycle.
  for (int steps = 0; steps < spline.Length() && !spline[root]->reversedWays.empty(); ++steps) root = spline[root]->reversedWays.front();
  StartAt(*follower, root, .5f);
}

}  // namespace vantor::realtimeoperations
