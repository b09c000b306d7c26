/*
 * Holds the one mesh and crowd that the enabled grounds, scenery, obstacles and agents share.
 * GetMesh builds both on first use and ForgetMesh drops them. Step, registered as a simulation,
 * brings obstacles, mesh, agents and crowd up to date in that order, then lets the agents follow
 * their walkers.
 */
#include "engine/Navigation/Navigation.h"

#include "engine/Scene/World.h"

namespace vantor::engine {

void Navigation::Register() {
  Types::Register<NavigationAgent>();
  Types::Register<NavigationGround>();
  Types::Register<NavigationObstacle>();
  Types::Register<NavigationScenery>();
  World::AddSimulation(&Step);
}

std::optional<glm::vec3> Navigation::FindNearestPoint(const glm::vec3& point, float maxDistance, uint32_t areas) {
  return GetMesh() ? mesh->FindNearestPoint(point, maxDistance, areas) : std::nullopt;
}

WalkPath Navigation::FindPath(const glm::vec3& from, const glm::vec3& to, uint32_t areas) {
  return GetMesh() ? mesh->FindPath(from, to, areas) : WalkPath();
}

WalkableMesh* Navigation::GetMesh() {
  if (mesh || grounds.empty()) return mesh.get();
  std::vector<GroundPatch> patches;
  for (auto& ground : grounds) patches.push_back(ground->GetPatch());
  std::vector<Solid> solids;
  for (auto& scenery : sceneries) scenery->AddTo(solids, sceneryThings);
  mesh = std::make_unique<WalkableMesh>(patches, solids);
  crowd = std::make_unique<Crowd>(*mesh);
  // The holes come before the agents, which join at the nearest point of the mesh.
  for (auto& obstacle : obstacles) obstacle->Follow();
  mesh->Update();
  for (auto& agent : agents) agent->Join();
  return mesh.get();
}

std::vector<ObstacleBox> Navigation::FindThings(const SceneObject* asker) {
  // Building the mesh also fills sceneryThings.
  GetMesh();
  auto things = sceneryThings;
  for (auto& obstacle : obstacles)
    if (obstacle->Carves && &obstacle->GetObject() != asker) things.push_back(obstacle->GetBox());
  return things;
}

void Navigation::ForgetMesh() {
  sceneryThings.clear();
  // Hole ids and walkers belong to the old mesh and crowd. If they stayed, OnDisable would use
  // them after both are gone.
  for (auto& obstacle : obstacles) obstacle->known.reset();
  for (auto& agent : agents) agent->walker.reset();
  // The crowd refers to the mesh, so it goes first.
  crowd.reset();
  mesh.reset();
}

void Navigation::Step() {
  if (!GetMesh()) return;
  for (auto& obstacle : obstacles) obstacle->Follow();
  mesh->Update();
  for (auto& agent : agents) agent->PrepareStep();
  crowd->Step(Time::FrameTime());
  for (auto& agent : agents) agent->FollowStep();
}

}  // namespace vantor::engine
