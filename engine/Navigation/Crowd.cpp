#include "engine/Navigation/Crowd.h"

#include <recastnavigation/DetourCrowd.h>

namespace vantor::engine {
namespace {

constexpr int MaxWalkers = 256;
constexpr float MaxRadius = 1;
constexpr float LongestStep = 0.1f;
constexpr float SecondsOfForesight = 0.6f;  // with more, a walker between a wall and a neighbour sees no way out and stays

// Beside somebody who stands in the way, obstacle avoidance makes a walker stop instead of squeezing past. A smaller radius opens a way.
constexpr float ArmsLength = 0.5f;   // between the two
constexpr float ThinShare = 0.6f;    // of the usual radius
constexpr float SlowestWalk = 0.5f;  // whoever is slower stands

glm::vec3 ToVector(const float* v) { return {v[0], v[1], v[2]}; }

dtCrowdAgentParams ToDetour(const WalkerSettings& settings) {
  dtCrowdAgentParams params{};
  params.radius = settings.Radius;
  params.height = settings.Height;
  params.maxSpeed = settings.Speed;
  params.maxAcceleration = settings.Acceleration;
  params.collisionQueryRange = settings.AvoidsOthers ? settings.Radius * 12 : 0;  // nobody stops a walker who doesn't avoid others
  params.pathOptimizationRange = settings.Radius * 30;
  params.updateFlags = DT_CROWD_OPTIMIZE_VIS;
  // A walker that does not avoid others heads straight for each corner of one route. Anticipating turns can pin it to a sharp corner.
  // DT_CROWD_OPTIMIZE_TOPO would let walkers run to and fro between the two ways around an obstacle.
  if (settings.AvoidsOthers) params.updateFlags |= DT_CROWD_OBSTACLE_AVOIDANCE | DT_CROWD_ANTICIPATE_TURNS;
  params.obstacleAvoidanceType = std::clamp(settings.AvoidancePriority, 0, 99) * DT_CROWD_MAX_OBSTAVOIDANCE_PARAMS / 100;
  return params;
}

}  // namespace

Crowd::Crowd(const WalkableMesh& mesh) : mesh(mesh), radii(MaxWalkers), crowd(dtAllocCrowd(), dtFreeCrowd) {
  crowd->init(MaxWalkers, MaxRadius, mesh.GetDetourMesh());
  // The agent with priority hardly minds a coming collision, so the others are the ones to step aside.
  for (int i = 0; i < DT_CROWD_MAX_OBSTAVOIDANCE_PARAMS; ++i) {
    auto params = *crowd->getObstacleAvoidanceParams(i);
    params.weightToi = 0.5f + 0.5f * i;
    params.horizTime = SecondsOfForesight;
    crowd->setObstacleAvoidanceParams(i, &params);
  }
}

Crowd::~Crowd() = default;

std::optional<WalkerId> Crowd::Add(const glm::vec3& point, const WalkerSettings& settings) {
  auto place = mesh.FindNearestPoint(point, PlacingReach);
  auto params = ToDetour(settings);
  int walker = place ? crowd->addAgent(&place->x, &params) : -1;
  if (walker < 0) return std::nullopt;
  radii[walker] = settings.Radius;
  return walker;
}

void Crowd::Remove(WalkerId walker) {
  crowd->removeAgent(walker);
  radii[walker] = 0;
}

void Crowd::Change(WalkerId walker, const WalkerSettings& settings) {
  radii[walker] = settings.Radius;
  const auto params = ToDetour(settings);
  crowd->updateAgentParameters(walker, &params);
}

void Crowd::SetDestination(WalkerId walker, const glm::vec3& point) {
  if (Get(walker).state == DT_CROWDAGENT_STATE_INVALID) FindGround(walker);
  if (auto goal = mesh.Locate(point, GoalReach)) crowd->requestMoveTarget(walker, goal->Polygon, &goal->Position.x);
}

// Detour drops walkers when an obstacle is placed on top of them.
void Crowd::FindGround(WalkerId walker) {
  dtCrowdAgent& agent = *crowd->getEditableAgent(walker);
  auto place = mesh.Locate(ToVector(agent.npos), GoalReach);
  if (!place) return;
  agent.corridor.reset(place->Polygon, &place->Position.x);
  agent.boundary.reset();
  agent.state = DT_CROWDAGENT_STATE_WALKING;
  std::copy_n(&place->Position.x, 3, agent.npos);
}

void Crowd::ResetPath(WalkerId walker) { crowd->resetMoveTarget(walker); }

const dtCrowdAgent& Crowd::Get(WalkerId walker) const { return *crowd->getAgent(walker); }
glm::vec3 Crowd::GetPosition(WalkerId walker) const { return mesh.PutOnGround(ToVector(Get(walker).npos)); }
glm::vec3 Crowd::GetVelocity(WalkerId walker) const { return ToVector(Get(walker).vel); }
bool Crowd::HasPath(WalkerId walker) const { return Get(walker).targetState == DT_CROWDAGENT_TARGET_VALID; }

bool Crowd::IsPathPending(WalkerId walker) const {
  int state = Get(walker).targetState;
  return state >= DT_CROWDAGENT_TARGET_REQUESTING && state <= DT_CROWDAGENT_TARGET_WAITING_FOR_PATH;
}

float Crowd::GetRemainingDistance(WalkerId walker) const {
  if (!HasPath(walker)) return 0;
  auto& corridor = Get(walker).corridor;
  glm::vec3 corners[64];
  int count = 0;
  bool known = dtStatusSucceed(crowd->getNavMeshQuery()->findStraightPath(corridor.getPos(), corridor.getTarget(), corridor.getPath(),
                                                                          corridor.getPathCount(), &corners[0].x, nullptr, nullptr, &count,
                                                                          std::size(corners)));
  if (!known) return std::numeric_limits<float>::infinity();
  float length = 0;
  for (int i = 1; i < count; ++i) length += glm::distance(corners[i - 1], corners[i]);
  return length;
}

bool Crowd::IsBesideBystander(WalkerId walker) const {
  const auto& agent = Get(walker);
  return std::any_of(agent.neis, agent.neis + agent.nneis, [&](const dtCrowdNeighbour& neighbour) {
    const auto& other = Get(neighbour.idx);
    const float reach = glm::length(ToVector(other.vel)) < SlowestWalk ? ArmsLength : 0;
    return glm::distance(ToVector(agent.npos), ToVector(other.npos)) < radii[walker] + radii[neighbour.idx] + reach;
  });
}

void Crowd::Step(float seconds) {
  for (WalkerId walker = 0; walker < MaxWalkers; ++walker)
    if (auto& params = crowd->getEditableAgent(walker)->params; radii[walker] > 0)
      params.radius = radii[walker] * (params.maxSpeed > 0 && IsBesideBystander(walker) ? ThinShare : 1);
  for (; seconds > 0; seconds -= LongestStep) crowd->update(std::min(seconds, LongestStep), nullptr);
}

}  // namespace vantor::engine
