#pragma once
#include "engine/Animation/AnimationClip.h"

namespace vantor::engine {

// A playing clip, including the blend from the previous pose.
class ClipPlayback {
 public:
  Ptr<const AnimationClip> Clip;
  double Rounds = 0;  // normalised time: completed loops plus the fraction of the current one

  // The blend time defaults to the clip's.
  void Start(Ptr<const AnimationClip> clip, double rounds = 0, std::optional<float> easeSeconds = {});
  // Returns the events that were passed.
  std::vector<Ptr<ClipEvent>> Advance(float seconds);
  // Blends the clip's joints into a pose with the given weight.
  void BlendInto(Pose& pose, float share) const;

 private:
  Pose before;
  double ease = 0, eased = 0;
};

}  // namespace vantor::engine
