#pragma once
#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// A joint's transform relative to the model at rest.
struct JointPose {
  std::string Joint;
  glm::vec3 Turn{0};  // degrees: pitch, yaw, roll
  glm::vec3 Move{0};
  glm::vec3 Scale{1};

  glm::quat GetRotation() const;
};

// The joints that an animation moves; all others are at rest.
class Pose {
 public:
  std::vector<JointPose> Joints;

  const JointPose* Find(std::string_view joint) const;
  // Interpolates between two poses. A joint that is missing from one of them counts as at rest there.
  static Pose Between(const Pose& from, const Pose& to, float share);
  // Blends in only the joints that the other pose has.
  void Overlay(const Pose& other, float share);
  // The matrix of each joint of the mesh, in the model's own space.
  std::vector<glm::mat4> Apply(const MeshData& mesh) const;
};

}  // namespace vantor::engine
