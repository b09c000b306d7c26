#pragma once
#include "engine/Animation/AnimatorController.h"
#include "engine/Animation/ClipPlayback.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Plays the states of a controller, led by its parameters. It does so off screen and without a window too, since the game's
// rules wait for states. Parameters that the controller doesn't have, or has of another kind, are ignored.
class Animator : public Behaviour {
 public:
  float Speed = 1;
  bool IgnoresTimeScale = false;

  void SetController(const std::string& name);  // begins anew

  bool HasParameter(std::string_view name) const { return FindParameter(name) >= 0; }
  void SetBool(std::string_view name, bool value) { Set(name, ParameterKind::Bool, value); }
  void SetNumber(std::string_view name, float value) { Set(name, ParameterKind::Number, value); }
  void SetTrigger(std::string_view name) { Set(name, ParameterKind::Trigger, 1); }  // waits until a transition takes it
  bool GetBool(std::string_view name) const { return GetNumber(name) != 0; }
  float GetNumber(std::string_view name) const;

  // Layer 0 moves the whole body; the others bend their joints over it, as far as their weight says.
  int FindLayer(std::string_view name) const;  // -1 for none
  void SetLayerWeight(int layer, float weight);

  // The current state of a layer. "Arms.Lift" is also just "Lift".
  bool IsIn(std::string_view state, int layer = 0) const;
  std::string GetStateName() const;      // of layer 0
  float GetRounds(int layer = 0) const;  // how often it was played, with the share of the current round
  float GetLength(int layer = 0) const;  // seconds of one round

  // Goes to a state of layer 0, whatever usually leads there. Without seconds the joints take as long as its clip says.
  void Play(std::string_view state, float rounds = 0, std::optional<float> seconds = {});

  Pose GetPose() const;
  void Advance(float seconds);

  void OnWake() override;
  void OnEnable() override;  // every layer begins with its first state
  void OnLateUpdate() override;

 private:
  struct Layer {
    Ptr<const AnimatorLayer> Description;
    float Weight;
    Ptr<const AnimatorState> State;
    ClipPlayback Playback;
  };
  int FindParameter(std::string_view name) const { return controller ? controller->FindParameter(name) : -1; }
  void Set(std::string_view name, ParameterKind kind, float value);
  void Restart();
  void Enter(Layer& layer, Ptr<const AnimatorState> state, float rounds = 0, std::optional<float> seconds = {});
  void FollowTransitions(Layer& layer);
  bool Take(const Layer& layer, const AnimatorTransition& transition);
  Ptr<const AnimationClip> ChooseClip(const AnimatorState& state) const;
  void MoveObject();

  std::string controllerName;
  Ptr<const AnimatorController> controller;
  std::vector<float> values;  // of the controller's parameters
  std::vector<Layer> layers;
  glm::vec3 restPosition{0}, restScale{1};  // of the object itself
  glm::quat restRotation{1, 0, 0, 0};

  FIELDS(Animator, BASE(Behaviour), Speed, IgnoresTimeScale, KEY(controllerName, "Controller"))
};

}  // namespace vantor::engine
