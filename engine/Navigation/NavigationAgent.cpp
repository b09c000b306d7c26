/*
 * Keeps one walker in the crowd for its object. In each step PrepareStep passes on the settings
 * and any move of the object, the crowd walks, and FollowStep copies the walker's position back
 * and turns the object. The goal is stored apart from the walker, so that Join can restore it
 * after the mesh was rebuilt.
 */
#include "engine/Navigation/NavigationAgent.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Scene/Time.h"

namespace vantor::engine {

void NavigationAgent::OnEnable() {
  Navigation::agents.push_back(this);
  // A goal set earlier, even while disabled, is dropped.
  hasGoal = false;
  if (Navigation::GetMesh()) Join();
}

void NavigationAgent::OnDisable() {
  std::erase(Navigation::agents, this);
  Leave();
}

void NavigationAgent::Leave() {
  if (walker) Navigation::crowd->Remove(*walker);
  walker.reset();
}

void NavigationAgent::Join() {
  // GetMesh may already have joined this agent while building, so a former walker is removed
  // first.
  Leave();
  place = GetObject().GetPosition();
  walker = Navigation::crowd->Add(place, GetSettings());
  if (walker && hasGoal) Navigation::crowd->SetDestination(*walker, destination);
}

WalkerSettings NavigationAgent::GetSettings() const {
  // With a radius of 0.3, a stopped agent takes up 0.18.
  return {.Radius = IsStopped ? Radius * StandingRoom : Radius,
          .Speed = IsStopped || Hold > 0 ? 0 : Speed,
          .Acceleration = Acceleration,
          .AvoidsOthers = AvoidsOthers,
          .AvoidancePriority = AvoidancePriority};
}

void NavigationAgent::SetDestination(const glm::vec3& point) {
  destination = point;
  hasGoal = true;
  if (walker)
    Navigation::crowd->SetDestination(*walker, point);
  else if (IsActive() && Navigation::GetMesh())
    Join();
}

void NavigationAgent::ResetPath() {
  hasGoal = false;
  if (walker) Navigation::crowd->ResetPath(*walker);
}

bool NavigationAgent::Warp(const glm::vec3& point) {
  auto target = Navigation::FindNearestPoint(point, Crowd::PlacingReach);
  if (!target) return false;
  ResetPath();
  // The walker stays behind until PrepareStep sees that the object has left its place and joins
  // again.
  GetObject().SetPosition(*target);
  return true;
}

bool NavigationAgent::HasPath() const { return walker && Navigation::crowd->HasPath(*walker); }
bool NavigationAgent::IsPathPending() const { return walker && Navigation::crowd->IsPathPending(*walker); }
float NavigationAgent::GetRemainingDistance() const { return walker ? Navigation::crowd->GetRemainingDistance(*walker) : 0; }
glm::vec3 NavigationAgent::GetVelocity() const { return walker ? Navigation::crowd->GetVelocity(*walker) : glm::vec3(0); }

void NavigationAgent::PrepareStep() {
  if (GetObject().GetPosition() != place) Join();  // something else has moved the object
  Hold = std::max(0.f, Hold - Time::FrameTime());
  if (walker) Navigation::crowd->Change(*walker, GetSettings());
}

void NavigationAgent::FollowStep() {
  if (!walker || !MovesObject) return;
  SceneObject& object = GetObject();
  object.SetPosition(Navigation::crowd->GetPosition(*walker));
  // Read back from the object, so that the exact comparison in PrepareStep notices only moves made
  // by others.
  place = object.GetPosition();

  glm::vec3 velocity = GetVelocity(), forward = object.GetForward();
  if (glm::length(velocity) < 0.1f) return;
  float yaw = std::atan2(forward.x, forward.z), most = glm::radians(AngularSpeed) * Time::FrameTime();
  // Takes the shorter way round: from 170 to -170 degrees is -340, which becomes 20.
  float turn = std::remainder(std::atan2(velocity.x, velocity.z) - yaw, 2 * glm::pi<float>());
  object.SetRotation(glm::angleAxis(yaw + glm::clamp(turn, -most, most), glm::vec3(0, 1, 0)));
}

}  // namespace vantor::engine
