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
  std::vector<std::string> When;  // all of these hold
  float After = 0;                // and so many rounds of the state's clip are over
  std::vector<AnimatorCondition> Conditions;

  FIELDS(AnimatorTransition, To, When, After)
};

struct AnimatorState : Object {
  std::string Name;
  std::vector<std::string> Clips;
  std::string Choice;              // the parameter that picks one of several clips: 0 the first, 1 the last
  std::vector<std::string> While;  // as long as these hold, the layer's first state leads here and nothing leads back
  std::vector<Ptr<AnimatorTransition>> Transitions;

  // "Arms.Lift" is also just "Lift".
  bool Is(std::string_view name) const;
  FIELDS(AnimatorState, Name, Clips, Choice, While)
};

struct AnimatorLayer : Object {
  std::string Name;
  float Weight = 0;
  std::vector<Ptr<AnimatorState>> States;  // it starts in the first
  std::vector<Ptr<AnimatorTransition>> FromAnywhere;

  Ptr<const AnimatorState> Find(std::string_view state) const;
  FIELDS(AnimatorLayer, Name, Weight)
};

// The states of an animated thing, what leads from one to the other, and how each looks. content/animators/README.md
// describes the files.
struct AnimatorController : Object {
  std::vector<AnimatorParameter> Parameters;
  std::vector<Ptr<AnimatorLayer>> Layers;
  std::vector<Ptr<AnimationClip>> Clips;
  bool MovesObject = false;  // a clip has the joint "."

  // From content/animators/NAME.xml, read once.
  static Ptr<const AnimatorController> Get(const std::string& name);

  int FindParameter(std::string_view name) const;  // -1 for none
  Ptr<const AnimationClip> FindClip(std::string_view name) const;
};

}  // namespace vantor::engine
