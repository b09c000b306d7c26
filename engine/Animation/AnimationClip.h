#pragma once
#include "engine/Animation/Pose.h"
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// One joint of a clip: its base pose, and how far it swings to either side.
struct JointTrack : Object {
  std::string Name;
  glm::vec3 Turn{0};  // degrees: pitch, yaw, roll
  glm::vec3 Move{0};
  glm::vec3 Scale{1};
  glm::vec3 Swing{0};  // amplitude of the rotation
  glm::vec3 Sway{0};   // amplitude of the translation
  float Beats = 1;     // swings per loop of the clip
  float Phase = 0;     // 0.5 swings the other way round

  FIELDS(JointTrack, Name, Turn, Move, Scale, Swing, Sway, Beats, Phase)
};

// Calls a method by name on the animated object's behaviours.
struct ClipEvent : Object {
  float At = 1;  // as a fraction of the clip
  std::string Call, Argument;

  FIELDS(ClipEvent, At, Call, Argument)
};

struct AnimationClip : Object {
  std::string Name;
  float Length = 1;  // seconds
  bool Loops = true;
  float Ease = 0.2f;  // seconds to blend from the previous pose into this clip
  std::vector<Ptr<JointTrack>> Tracks;
  std::vector<Ptr<ClipEvent>> Events;

  Pose GetPose(double rounds) const;
  FIELDS(AnimationClip, Name, Length, Loops, Ease)
};

}  // namespace vantor::engine
