#pragma once
#include "engine/Animation/AnimatorController.h"
#include "engine/Animation/ClipPlayback.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Runs a controller's state machine, driven by its parameters. It also runs off screen and headless, because the game's rules wait for
// states. Parameters that the controller lacks, or declares with another type, are ignored.
class Animator : public Behaviour {
 public:
  float Speed = 1;
  bool IgnoresTimeScale = false;

  void SetController(const std::string& name);  // restarts the animator

  bool HasParameter(std::string_view name) const { return FindParameter(name) >= 0; }
  void SetBool(std::string_view name, bool value) { Set(name, ParameterKind::Bool, value); }
  void SetNumber(std::string_view name, float value) { Set(name, ParameterKind::Number, value); }
  void SetTrigger(std::string_view name) { Set(name, ParameterKind::Trigger, 1); }  // stays set until a transition consumes it
  bool GetBool(std::string_view name) const { return GetNumber(name) != 0; }
  float GetNumber(std::string_view name) const;

  // Layer 0 moves the whole body; the others are blended over it by their weights.
  int FindLayer(std::string_view name) const;  // -1 if not found
  void SetLayerWeight(int layer, float weight);

  // Whether a layer is in this state. "Lift" also matches "Arms.Lift".
  bool IsIn(std::string_view state, int layer = 0) const;
  std::string GetStateName() const;       // of layer 0
  double GetRounds(int layer = 0) const;  // normalised time: completed loops plus the fraction of the current one
  float GetLength(int layer = 0) const;   // seconds per loop

  // Jumps to a state of layer 0, ignoring the transitions. The blend time defaults to the clip's.
  void Play(std::string_view state, double rounds = 0, std::optional<float> seconds = {});

  Pose GetPose() const;
  void Advance(float seconds);

  void OnWake() override;
  void OnEnable() override;  // resets every layer to its first state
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
  void Enter(Layer& layer, Ptr<const AnimatorState> state, double rounds = 0, std::optional<float> seconds = {});
  void FollowTransitions(Layer& layer);
  bool Take(const Layer& layer, const AnimatorTransition& transition);
  Ptr<const AnimationClip> ChooseClip(const AnimatorState& state) const;
  void MoveObject();

  std::string controllerName;
  Ptr<const AnimatorController> controller;
  std::vector<float> values;  // one per parameter of the controller
  std::vector<Layer> layers;
  glm::vec3 restPosition{0}, restScale{1};  // the object's own transform at rest
  glm::quat restRotation{1, 0, 0, 0};

  FIELDS(Animator, BASE(Behaviour), Speed, IgnoresTimeScale, KEY(controllerName, "Controller"))
};

}  // namespace vantor::engine
