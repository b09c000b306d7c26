#pragma once
#include "engine/Navigation/NavigationAgent.h"
#include "engine/Navigation/NavigationGround.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Navigation/NavigationScenery.h"

namespace vantor::engine {

// The walkable mesh of the loaded scenes. It is built from their grounds and scenery on first use, and rebuilt when they change.
class Navigation {
 public:
  // Nullopt if the mesh is farther away or does not exist.
  static std::optional<glm::vec3> FindNearestPoint(const glm::vec3& point, float maxDistance, uint32_t areas = AllAreas);
  static WalkPath FindPath(const glm::vec3& from, const glm::vec3& to, uint32_t areas = AllAreas);
  static const std::vector<Ref<NavigationAgent>>& GetAgents() { return agents; }
  // All single things that stand somewhere, whether they are obstacles or scenery, but for the asker's own obstacle.
  static std::vector<ObstacleBox> FindThings(const SceneObject* asker = nullptr);

  static void Register();

 private:
  friend class NavigationAgent;
  friend class NavigationGround;
  friend class NavigationObstacle;
  friend class NavigationScenery;
  static WalkableMesh* GetMesh();  // null without any ground
  static void ForgetMesh();
  static void Step();

  // The enabled ones.
  static inline std::vector<Ref<NavigationGround>> grounds;
  static inline std::vector<Ref<NavigationScenery>> sceneries;
  static inline std::vector<Ref<NavigationObstacle>> obstacles;
  static inline std::vector<Ref<NavigationAgent>> agents;
  static inline std::vector<ObstacleBox> sceneryThings;
  static inline std::unique_ptr<WalkableMesh> mesh;
  static inline std::unique_ptr<Crowd> crowd;
};

}  // namespace vantor::engine
