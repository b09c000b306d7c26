/*
 * Places and moves the player's camera during an operation. Init sets it at a start marker, limits
 * it to the event area and fits the border fog around that area. LeadTo brings one of several
 * targets into view, LeadTowards shifts the view part of the way to a unit, and Stay stops a
 * movement. These three look up the mover on each call, do nothing if there is none, and only set
 * its target position, so they judge by where the camera is now as well as where it is heading.
 */
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"

#include "engine/Input/Input.h"
#include "engine/Scene/Layers.h"
#include "engine/Scene/World.h"
#include "game/Camera/CameraMarkers.h"
#include "game/Camera/CameraUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/MapAssembly.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::realtimeoperations {

using ui::ScreenPlan;

namespace {

constexpr float BorderHalfLength = 150;  // of a fog strip at scale 1

glm::vec3 FindLookAtPoint(const SceneObject& eventGroup, const std::string& name) {
  const auto markers = eventGroup.GetAllBelow<camera::CameraStartPositionBehaviour>();
  if (markers.empty()) {
    Logger<OperationCamera>().LogWarning("Camera start position '{0}' not found.", name);
    return glm::vec3(0);
  }
  // The first marker is the fallback for an empty or unknown name. If several markers bear the
  // name, the last one wins.
  auto chosen = markers.front();
  for (const auto& marker : markers)
    if (!name.empty() && marker->Name == name) chosen = marker;
  // Drops the height, so the camera looks at a point on the ground plane.
  return chosen->GetObject().GetPosition() * glm::vec3(1, 0, 1);
}

void FitFogStrip(const camera::BorderFogBehaviour& strip, const Bounds& fog) {
  using enum camera::BorderFogSide;
  // Axis 0 is x and axis 2 is z: the S and N strips run along x and are placed on z, the other two
  // the other way round.
  const int along = strip.Side == S || strip.Side == N ? 0 : 2, across = 2 - along;
  const float overlap = strip.Side == W ? .1f : .01f;
  glm::vec3 position = fog.Centre() * glm::vec3(1, 0, 1), scale(1);
  position[across] = strip.Side == S || strip.Side == W ? fog.Max[across] : fog.Min[across];
  if (across == 0) position.y = .015f;  // no surface of one strip lies in one of another, where they would flicker
  // The overlap makes a strip slightly longer than its side. For a N strip, an extent of 74.99
  // gives (74.99 + .01) / 150 = a scale of .5.
  scale[along] = (fog.Extents()[along] + overlap) / BorderHalfLength;

  auto& object = strip.GetObject();
  // Clears the children's own offsets, so that the position and scale of the strip alone decide
  // where the fog lies.
  for (const auto& child : object.GetChildren()) child->SetLocalPosition(glm::vec3(0));
  object.SetPosition(position);
  object.SetLocalScale(scale);
}

// With the fog switched off in the quality settings the strips are destroyed, not hidden, so a
// later call finds none to fit.
void SetBorderFog(const Bounds& area) {
  for (const auto& strip : World::FindAll<camera::BorderFogBehaviour>())
    if (shell::QualityManager::GetSetting().BorderFog)
      FitFogStrip(*strip, MapAssembly::BorderFogMargins.Widen(area));
    else
      strip->GetObject().Destroy();
}

// Of a burning house, the player may see only the roof.
std::vector<glm::vec3> FindSeenTasks() {
  std::vector<glm::vec3> places;
  for (const auto& objective : GameSession::Instance().Operation->GetObjectives())
    for (const auto& each : objective->CurrentTargetObjects)
      if (const auto target = As<VantorGameObject>(each))
        for (const auto place : {target->GetPosition(), target->GetTop()})
          if (ScreenPlan::IsSeen(place)) places.push_back(place);
  return places;
}

// The shortest movement of the camera after which no control covers the place.
glm::vec3 FindWayToUncover(const camera::EasedMovementBehaviour& mover, glm::vec3 place) {
  // The place must be on the screen, since the results of Locate and ToScreen are used untested.
  // LeadTo makes sure of that with IsSeen.
  const auto area = *ScreenPlan::Locate(place), room = ScreenPlan::Get().FindRoom(area, ui::ScreenRank::Scene);
  // Moves the place's screen point by the same offset that takes its area to the free room: from a
  // corner at x 40 to one at x 100, the point moves by 60.
  const auto point = glm::vec2(*Camera::GetMain()->ToScreen(place)) + room.Min - area.Min;
  // Returned as a movement, not a position, so that LeadTo can compare the lengths.
  return camera::CameraUtils::GetCameraPositionToShow(mover, place, point) - mover.GetCurrentPosition();
}

glm::vec3 GetGoal(const camera::EasedMovementBehaviour& mover, const VantorGameObject& object) {
  return camera::CameraUtils::GetCameraPositionByLookAtPosition(mover, object.GetPosition());
}

}  // namespace

bool OperationCamera::Init(const SceneObject& eventGroup, const std::string& startPositionName, bool fitBorderFog) {
  const auto mover = World::Find<camera::EasedMovementBehaviour>();
  if (!mover) return false;
  mover->SetPosition(camera::CameraUtils::GetCameraPositionByLookAtPosition(*mover, FindLookAtPoint(eventGroup, startPositionName)));
  mover->GetObject().GetOrAdd<SelectionManagement>();

  // Soft and hard bounds share one volume. If the event group has no such area, the mover keeps
  // the bounds it had, and the fog below is fitted to those.
  if (const auto area = eventGroup.FindPath(MapAssembly::EventAreaName); area && area->Get<camera::BoundsVolume>())
    mover->SoftBounds = mover->HardBounds = area->Get<camera::BoundsVolume>();
  if (fitBorderFog && mover->SoftBounds) SetBorderFog(mover->SoftBounds->GetBounds());
  return true;
}

void OperationCamera::RemoveSelection() {
  for (const auto& selection : World::FindAll<SelectionManagement>(true)) selection->Destroy();
}

// Makes the current position the goal, which ends any movement still under way.
void OperationCamera::Stay() {
  if (const auto mover = camera::EasedMovementBehaviour::FindMain()) mover->SetTargetPosition(mover->GetCurrentPosition());
}

// Goes from the least movement to the greatest: a target in plain view stops the camera, one
// merely covered by a control needs a small shift, and only then is a target outside the view
// approached. The list may be empty, but its references must be valid.
void OperationCamera::LeadTo(const std::vector<Ref<VantorGameObject>>& targets) {
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  if (!mover || targets.empty()) return;
  const auto from = mover->GetCurrentPosition();
  std::vector<glm::vec3> waysToUncover;
  for (const auto& target : targets) {
    const auto place = target->GetPosition();
    if (ScreenPlan::IsSeen(place)) return Stay();  // a finger may already aim at it
    // Seen at this rank but not in the test above means that the place is on the screen with a
    // control over it.
    if (ScreenPlan::IsSeen(place, ui::ScreenRank::Control)) waysToUncover.push_back(FindWayToUncover(*mover, place));
  }
  if (!waysToUncover.empty())
    return mover->SetTargetPosition(from + std::ranges::min(waysToUncover, {}, [](glm::vec3 way) { return glm::length(way); }));

  // The camera may still be on its way to a goal. Going from x 10 to x 4 makes wayBack -6, so a
  // target at x 3 is tested at x 9, where it would appear in the present view. If any target will
  // be seen on arrival, the movement is left alone.
  const auto wayBack = mover->GetTargetPosition() - from;  // from where the ring menu has moved the view to
  if (std::ranges::any_of(targets, [&](const auto& target) { return ScreenPlan::IsSeen(target->GetPosition() - wayBack); })) return;
  // Compares camera positions, not the targets' own, so the target that needs the shortest
  // movement is chosen.
  const auto getDistance = [&](const Ref<VantorGameObject>& target) { return glm::distance(GetGoal(*mover, *target), from); };
  // Also while the ring menu still holds the camera.
  mover->SetTargetPosition(GetGoal(*mover, *std::ranges::min(targets, {}, getDistance)));
}

void OperationCamera::LeadTowards(const VantorGameObject& unit) {
  constexpr float atRest = .5f;
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  // Leaves the view alone while the player touches the screen, or if the unit can be seen already.
  if (!mover || ScreenPlan::IsSeen(unit.GetPosition()) || Input::IsTouched()) return;
  const auto from = mover->GetCurrentPosition(), way = GetGoal(*mover, unit) - from;
  // A camera still on its way to another goal is not diverted.
  if (glm::distance(from, mover->GetTargetPosition()) >= atRest) return;
  const auto tasks = FindSeenTasks();
  const auto keepsTasksInView = [&](glm::vec3 movement) {
    // Moving the camera by some amount looks the same as moving the task the opposite way, so the
    // present view can test a future one.
    return std::ranges::all_of(tasks, [&](glm::vec3 task) { return ScreenPlan::IsSeen(task - movement); });
  };
  // Tries the largest step first: for a way of 20 it tests 10, 8, 6, 4 and 2. Without tasks in
  // view the first step is taken at once; if even the smallest would lose one, the camera stays.
  for (const float part : {.5f, .4f, .3f, .2f, .1f})
    if (keepsTasksInView(way * part)) return mover->SetTargetPosition(from + way * part);
}

std::vector<Ptr<SceneObject>> OperationCamera::FindSceneCameras() {
  std::vector<Ptr<SceneObject>> objects;
  // Cameras on the GUI layer are left out, so the list holds only those that show the scene.
  for (const auto& sceneCamera : World::FindAll<Camera>())
    if (sceneCamera->GetObject().GetLayer() != Layers::Get("GUI")) objects.push_back(&sceneCamera->GetObject());
  return objects;
}

}  // namespace vantor::realtimeoperations
