#pragma once
#include "engine/Animation/Pose.h"
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// One joint of a clip: where it stands, and how far it swings to both sides of that.
struct JointTrack : Object {
  std::string Name;
  glm::vec3 Turn{0};  // degrees: pitch, yaw, roll
  glm::vec3 Move{0};
  glm::vec3 Scale{1};
  glm::vec3 Swing{0};  // of the turn
  glm::vec3 Sway{0};   // of the move
  float Beats = 1;     // swings in one round of the clip
  float Phase = 0;     // 0.5 swings the other way round

  FIELDS(JointTrack, Name, Turn, Move, Scale, Swing, Sway, Beats, Phase)
};

// Calls a method by name on the animated object's behaviours.
struct ClipEvent : Object {
  float At = 1;  // as a share of the clip
  std::string Call, Argument;

  FIELDS(ClipEvent, At, Call, Argument)
};

struct AnimationClip : Object {
  std::string Name;
  float Length = 1;  // seconds
  bool Loops = true;
  float Ease = 0.2f;  // seconds that the joints take to get from where they are into this clip
  std::vector<Ptr<JointTrack>> Tracks;
  std::vector<Ptr<ClipEvent>> Events;

  Pose GetPose(float rounds) const;
  FIELDS(AnimationClip, Name, Length, Loops, Ease)
};

}  // namespace vantor::engine
