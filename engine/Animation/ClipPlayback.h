#pragma once
#include "engine/Animation/AnimationClip.h"

namespace vantor::engine {

// A clip while it plays, with the way into it from the pose before.
class ClipPlayback {
 public:
  Ptr<const AnimationClip> Clip;
  float Rounds = 0;  // how often it was played, with the share of the current round

  // Without seconds the joints take as long as the clip says to get from where they are into it.
  void Start(Ptr<const AnimationClip> clip, float rounds = 0, std::optional<float> easeSeconds = {});
  // Returns the events that were passed.
  std::vector<Ptr<ClipEvent>> Advance(float seconds);
  // Moves the joints of the clip in a pose, this share of the way.
  void Bend(Pose& pose, float share) const;

 private:
  Pose before;
  float ease = 0, eased = 0;
};

}  // namespace vantor::engine
