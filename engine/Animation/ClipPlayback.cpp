#include "engine/Animation/ClipPlayback.h"

namespace vantor::engine {

void ClipPlayback::Start(Ptr<const AnimationClip> clip, double rounds, std::optional<float> easeSeconds) {
  Pose now;
  BlendInto(now, 1);
  before = std::move(now);
  ease = Clip ? easeSeconds.value_or(clip->Ease) : 0;
  eased = 0;
  Clip = std::move(clip);
  Rounds = rounds;
}

std::vector<Ptr<ClipEvent>> ClipPlayback::Advance(float seconds) {
  const double start = Rounds;
  Rounds += seconds / Clip->Length;
  eased += std::abs(seconds);
  std::vector<Ptr<ClipEvent>> passed;
  for (auto& event : Clip->Events)
    if (std::ceil(Rounds - event->At) > std::ceil(start - event->At) && (Clip->Loops || start <= event->At)) passed.push_back(event);
  return passed;
}

void ClipPlayback::BlendInto(Pose& pose, float share) const {
  if (!Clip || share == 0) return;
  const Pose now = Clip->GetPose(Rounds);
  if (eased >= ease) return pose.Overlay(now, share);
  Pose old = pose;
  old.Overlay(before, share);
  pose.Overlay(now, share);
  pose = Pose::Between(old, pose, float(glm::smoothstep(0., 1., eased / ease)));
}

}  // namespace vantor::engine
