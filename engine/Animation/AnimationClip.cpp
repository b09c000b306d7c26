#include "engine/Animation/AnimationClip.h"

namespace vantor::engine {

Pose AnimationClip::GetPose(double rounds) const {
  if (!Loops) rounds = std::min(rounds, 1.);
  Pose pose;
  for (auto& track : Tracks) {
    const auto swing = float(std::sin(2 * glm::pi<double>() * (rounds * track->Beats + track->Phase)));
    pose.Joints.push_back({track->Name, track->Turn + track->Swing * swing, track->Move + track->Sway * swing, track->Scale});
  }
  return pose;
}

}  // namespace vantor::engine
