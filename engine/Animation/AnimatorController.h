#pragma once
#include "engine/Animation/AnimationClip.h"

namespace vantor::engine {

enum class ParameterKind { Bool, Number, Trigger };

struct AnimatorParameter {
  std::string Name;
  ParameterKind Kind;
  float Start = 0;
};

// "Walk", "not Walk" or a comparison: "UsingDoor > 0".
struct AnimatorCondition {
  int Parameter;
  char Sign;  // one of < = >
  float Value;
};

struct AnimatorTransition : Object {
  std::string To;
  std::vector<std::string> When;  // conditions that must all hold
  float After = 0;                // loops of the state's clip that must have finished
  bool AtOnce = false;            // without easing over from the last pose
  std::vector<AnimatorCondition> Conditions;

  FIELDS(AnimatorTransition, To, When, After, AtOnce)
};

struct AnimatorState : Object {
  std::string Name;
  std::vector<std::string> Clips;
  std::string Choice;              // the parameter that picks one of several clips: 0 is the first, 1 the last
  std::vector<std::string> While;  // while these conditions hold, the layer's first state leads here and no transition leaves
  std::vector<Ptr<AnimatorTransition>> Transitions;
  // Clips and Choice, looked up once:
  std::vector<Ptr<const AnimationClip>> FoundClips;
  int ChoiceParameter = -1;

  // "Lift" also matches "Arms.Lift".
  bool Is(std::string_view name) const;
  FIELDS(AnimatorState, Name, Clips, Choice, While)
};

struct AnimatorLayer : Object {
  std::string Name;
  float Weight = 0;
  std::vector<Ptr<AnimatorState>> States;  // the first is the initial state
  std::vector<Ptr<AnimatorTransition>> FromAnywhere;

  Ptr<const AnimatorState> Find(std::string_view state) const;
  FIELDS(AnimatorLayer, Name, Weight)
};

// An animation state machine: states, transitions and clips. content/animators/README.md describes the files.
struct AnimatorController : Object {
  std::vector<AnimatorParameter> Parameters;
  std::vector<Ptr<AnimatorLayer>> Layers;
  std::vector<Ptr<AnimationClip>> Clips;
  bool MovesObject = false;  // true if a clip animates the joint "."

  // From content/animators/NAME.xml, read once.
  static Ptr<const AnimatorController> Get(const std::string& name);

  int FindParameter(std::string_view name) const;  // -1 if not found
  Ptr<const AnimationClip> FindClip(std::string_view name) const;
};

}  // namespace vantor::engine
