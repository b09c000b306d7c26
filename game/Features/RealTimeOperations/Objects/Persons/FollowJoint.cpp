/*
 * Places an object at a joint of its parent's animated model, late in the frame so that the pose
 * is current.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/FollowJoint.h"

#include "engine/Animation/Animator.h"
#include "engine/Graphics/Model.h"

namespace vantor::realtimeoperations {

void FollowJoint::OnLateUpdate() {
  auto& object = GetObject();
  if (object.GetChildren().empty()) return;  // an empty hand needs no update
  const auto animator = object.GetInParents<Animator>();
  const auto& mesh = object.GetParent()->Get<Model>()->GetMesh();
  if (!animator || !mesh) return;
  const auto joint = std::ranges::find(mesh->Joints, Joint, &MeshJoint::Name);
  if (joint == mesh->Joints.end()) return;
  // Starts from the position kept at wake, not from last frame's, so the movement does not add up.
  object.SetLocalPosition(animator->GetPose().Apply(*mesh)[joint - mesh->Joints.begin()] * glm::vec4(restPosition, 1));
}

}  // namespace vantor::realtimeoperations
