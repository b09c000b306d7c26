#include "engine/Animation/Pose.h"

#include "engine/Core/Rotation.h"

namespace vantor::engine {

static JointPose Mix(const JointPose& from, const JointPose& to, float share) {
  return {from.Joint, glm::mix(from.Turn, to.Turn, share), glm::mix(from.Move, to.Move, share), glm::mix(from.Scale, to.Scale, share)};
}

glm::quat JointPose::GetRotation() const { return FromEulerAngles(Turn); }

const JointPose* Pose::Find(std::string_view joint) const {
  auto found = std::ranges::find(Joints, joint, &JointPose::Joint);
  return found == Joints.end() ? nullptr : &*found;
}

Pose Pose::Between(const Pose& from, const Pose& to, float share) {
  Pose result;
  for (auto& joint : from.Joints)
    if (!to.Find(joint.Joint)) result.Joints.push_back(Mix(joint, {joint.Joint}, share));
  for (auto& joint : to.Joints) {
    auto* start = from.Find(joint.Joint);
    result.Joints.push_back(Mix(start ? *start : JointPose{joint.Joint}, joint, share));
  }
  return result;
}

void Pose::Overlay(const Pose& other, float share) {
  for (auto& joint : other.Joints) {
    auto found = std::ranges::find(Joints, joint.Joint, &JointPose::Joint);
    if (found == Joints.end()) found = Joints.insert(found, {joint.Joint});
    *found = Mix(*found, joint, share);
  }
}

std::vector<glm::mat4> Pose::Apply(const MeshData& mesh) const {
  std::vector<glm::mat4> matrices;
  for (auto& joint : mesh.Joints) {
    glm::mat4 matrix = joint.Parent < 0 ? glm::mat4(1) : matrices[joint.Parent];
    if (auto* pose = Find(joint.Name)) {
      matrix = glm::translate(matrix, joint.Pivot + pose->Move) * glm::mat4_cast(pose->GetRotation());
      matrix = glm::translate(glm::scale(matrix, pose->Scale), -joint.Pivot);
    }
    matrices.push_back(matrix);
  }
  return matrices;
}

}  // namespace vantor::engine
