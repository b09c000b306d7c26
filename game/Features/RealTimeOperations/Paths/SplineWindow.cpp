/*
 * Builds a spline from a scene object's own points and its way nodes at the first request, then
 * keeps it. Its waypoints hold both world and local positions: SetLocalPositions derives the local
 * ones from the network, and SetAllWorldPositions turns them back into world ones at the start,
 * through the object's current transform. Init puts civil targets on the spline, each on a node of
 * its own.
 */
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Paths/CivilPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/NetworkBuilder.h"

namespace vantor::realtimeoperations {

Ptr<SplineWindow> SplineWindow::FindTagged(std::string_view tag) {
  const auto tagged = World::FindTagged(tag);
  return tagged.empty() ? nullptr : tagged.front()->Get<SplineWindow>();
}

const Ptr<Spline>& SplineWindow::GetSpline() {
  if (spline) return spline;
  auto lane = Points;
  for (auto& point : lane) point = GetObject().ToWorld(point);
  NetworkBuilder builder;
  builder.AddLane(lane, Loop);
  builder.AddNodes(FindNodes());
  spline = builder.Finish();
  // Needs the member to be set already: it calls GetSpline, which would otherwise build again
  // without end.
  SetLocalPositions();
  return spline;
}

std::vector<Ptr<WayNode>> SplineWindow::FindNodes() const {
  const auto& tag = GetObject().Tag;
  auto nodes = tag.empty() ? GetObject().GetAllBelow<WayNode>(true) : World::FindAll<WayNode>(true);
  std::erase_if(nodes, [&](const Ptr<WayNode>& node) {
    // A node below a window belongs to that window alone; one outside of all windows joins by
    // naming this object's tag as its path.
    const auto window = node->GetObject().GetInParents<SplineWindow>();
    return window ? window != this : node->Path != tag;
  });
  return nodes;
}

void SplineWindow::OnStart() { SetAllWorldPositions(); }

void SplineWindow::SetAllWorldPositions() {
  if (!spline) return;
  const auto& object = GetObject();
  bool lacksHandles = false;
  for (const auto& waypoint : *spline) {
    waypoint->position = object.ToWorld(waypoint->localPosition);
    const auto& stored = waypoint->localHandles;
    if (stored.size() > waypoint->handles.size()) waypoint->handles.resize(stored.size());
    for (size_t i = 0; i < stored.size(); ++i) waypoint->handles[i] = object.ToWorld(stored[i]);
    lacksHandles |= stored.size() < std::max(waypoint->handles.size(), waypoint->subways.size() + waypoint->reversedWays.size());
  }
  if (!lacksHandles) return;
  // Gives ways without a handle a straight one, from the world positions of both ends, so it has
  // to wait until the loop has set them all.
  spline->CleanWays();
  SetLocalPositions();
}

void SplineWindow::SetLocalPositions() {
  const auto toLocal = glm::inverse(GetObject().GetMatrix());
  const auto local = [&](glm::vec3 position) { return glm::vec3(toLocal * glm::vec4(position, 1)); };
  for (const auto& waypoint : *GetSpline()) {
    waypoint->localPosition = local(waypoint->position);
    waypoint->localHandles.clear();
    std::ranges::transform(waypoint->handles, std::back_inserter(waypoint->localHandles), local);
  }
}

void SplineWindow::Init() {
  const auto traffic = GetObject().Get<CivilPathRef>();
  if (!traffic) return;
  std::vector<int> starts;
  for (const auto& waypoint : *GetSpline())
    if (!waypoint->subways.empty()) starts.push_back(waypoint->id);
  std::ranges::shuffle(starts, core::Random::Source);

  for (const auto& target : traffic->targets) {
    if (!target) continue;
    // With three starts and four targets, the first three are started; the fourth is reported and
    // ends the loop.
    if (starts.empty()) return Logger(this).LogError("Editor | {0} has more civil targets than nodes to start them on", GetName());
    StartCivilTarget(*target, starts.back());
    starts.pop_back();
  }
}

void SplineWindow::StartCivilTarget(SceneObject& target, int startPoint) {
  const auto follower = target.Get<FollowSpline>();
  const auto driver = target.Get<CivilPath>();
  if (!follower || !driver) return Logger(this).LogError("Editor | {0} needs a FollowSpline and a CivilPath", target.Name);
  if (const auto placeHolder = target.Get<HumanPlaceHolder>()) placeHolder->Instantiate();
  follower->SetSpline(this);
  driver->startPoint = startPoint;
  // Activation comes last, when the spline and the start node are set.
  target.SetActive(true);
}

}  // namespace vantor::realtimeoperations
