#pragma once
#include "engine/Navigation/NavigationAgent.h"
#include "engine/Navigation/NavigationGround.h"
#include "engine/Navigation/NavigationObstacle.h"

namespace vantor::engine {

// The walkable mesh of the loaded scenes. It is built from their grounds when it is first needed, and anew when these change.
class Navigation {
 public:
  // None when the mesh is farther away, or when there is none.
  static std::optional<glm::vec3> FindNearestPoint(const glm::vec3& point, float maxDistance, uint32_t areas = AllAreas);
  static WalkPath FindPath(const glm::vec3& from, const glm::vec3& to, uint32_t areas = AllAreas);
  static const std::vector<Ref<NavigationObstacle>>& GetObstacles() { return obstacles; }

  static void Register();

 private:
  friend class NavigationAgent;
  friend class NavigationGround;
  friend class NavigationObstacle;
  static WalkableMesh* GetMesh();  // none without any ground
  static void ForgetMesh();
  static void Step();

  // Those that are enabled.
  static inline std::vector<Ref<NavigationGround>> grounds;
  static inline std::vector<Ref<NavigationObstacle>> obstacles;
  static inline std::vector<Ref<NavigationAgent>> agents;
  static inline std::unique_ptr<WalkableMesh> mesh;
  static inline std::unique_ptr<Crowd> crowd;
};

}  // namespace vantor::engine
