#include "engine/Animation/Animator.h"

#include "engine/Scene/Time.h"

namespace vantor::engine {

void Animator::SetController(const std::string& name) {
  controllerName = name;
  controller = AnimatorController::Get(name);
  values.clear();
  for (auto& parameter : controller->Parameters) values.push_back(parameter.Start);
  layers.clear();
  for (auto& layer : controller->Layers) layers.push_back({.Description = layer, .Weight = layers.empty() ? 1 : layer->Weight});
  Restart();
}

void Animator::OnWake() {
  restPosition = GetObject().GetLocalPosition();
  restRotation = GetObject().GetLocalRotation();
  restScale = GetObject().GetLocalScale();
  if (!controllerName.empty()) SetController(controllerName);
}

void Animator::OnEnable() { Restart(); }

void Animator::Restart() {
  for (auto& layer : layers) {
    layer.Playback = {};
    Enter(layer, layer.Description->States.front());
  }
  MoveObject();
}

void Animator::Set(std::string_view name, ParameterKind kind, float value) {
  int index = FindParameter(name);
  if (index >= 0 && controller->Parameters[index].Kind == kind) values[index] = value;
}

float Animator::GetNumber(std::string_view name) const {
  int index = FindParameter(name);
  return index < 0 ? 0 : values[index];
}

int Animator::FindLayer(std::string_view name) const {
  auto found = std::ranges::find_if(layers, [&](auto& layer) { return layer.Description->Name == name; });
  return found == layers.end() ? -1 : int(found - layers.begin());
}

void Animator::SetLayerWeight(int layer, float weight) {
  if (size_t(layer) < layers.size()) layers[layer].Weight = weight;
}

bool Animator::IsIn(std::string_view state, int layer) const { return size_t(layer) < layers.size() && layers[layer].State->Is(state); }
std::string Animator::GetStateName() const { return layers.empty() ? "" : layers.front().State->Name; }
double Animator::GetRounds(int layer) const { return size_t(layer) < layers.size() ? layers[layer].Playback.Rounds : 0; }
float Animator::GetLength(int layer) const { return size_t(layer) < layers.size() ? layers[layer].Playback.Clip->Length : 0; }

void Animator::Play(std::string_view state, double rounds, std::optional<float> seconds) {
  if (layers.empty()) return;
  if (auto found = layers[0].Description->Find(state)) Enter(layers[0], found, rounds, seconds);
}

void Animator::Enter(Layer& layer, Ptr<const AnimatorState> state, double rounds, std::optional<float> seconds) {
  layer.State = state;
  layer.Playback.Start(ChooseClip(*state), rounds, seconds);
}

Ptr<const AnimationClip> Animator::ChooseClip(const AnimatorState& state) const {
  float choice = state.ChoiceParameter < 0 ? 0 : std::clamp(values[state.ChoiceParameter], 0.f, 1.f);
  return state.FoundClips[std::lround(choice * float(state.FoundClips.size() - 1))];
}

Pose Animator::GetPose() const {
  Pose pose;
  for (auto& layer : layers) layer.Playback.BlendInto(pose, layer.Weight);
  return pose;
}

void Animator::OnLateUpdate() {
  Advance(IgnoresTimeScale ? Time::UnscaledFrameTime() : Time::FrameTime());
  MoveObject();
}

// Most controllers leave the object itself alone.
void Animator::MoveObject() {
  if (!controller || !controller->MovesObject) return;
  Pose pose = GetPose();
  JointPose own = pose.Find(".") ? *pose.Find(".") : JointPose();
  GetObject().SetLocalPosition(restPosition + own.Move);
  GetObject().SetLocalRotation(restRotation * own.GetRotation());
  GetObject().SetLocalScale(restScale * own.Scale);
}

void Animator::Advance(float seconds) {
  std::vector<Ptr<ClipEvent>> events;
  for (auto& layer : layers) {
    std::ranges::copy(layer.Playback.Advance(seconds * Speed), std::back_inserter(events));
    FollowTransitions(layer);
  }
  for (auto& event : events) GetObject().Send(event->Call, event->Argument);
}

// Takes at most one transition per frame, so that code waiting for a state cannot miss it.
void Animator::FollowTransitions(Layer& layer) {
  for (auto* transitions : {&layer.Description->FromAnywhere, &layer.State->Transitions})
    for (auto& transition : *transitions)
      if (Take(layer, *transition))
        return Enter(layer, layer.Description->Find(transition->To), 0, transition->AtOnce ? std::optional(0.f) : std::nullopt);
  if (auto clip = ChooseClip(*layer.State); clip != layer.Playback.Clip) layer.Playback.Start(clip, layer.Playback.Rounds);
}

// Takes the transition if it is due, and consumes its triggers. Only a trigger can restart the current state.
bool Animator::Take(const Layer& layer, const AnimatorTransition& transition) {
  if (layer.Playback.Rounds < transition.After) return false;
  bool isTriggered = false;
  for (auto& [parameter, sign, wanted] : transition.Conditions) {
    float value = values[parameter];
    if (sign == '<' ? value >= wanted : sign == '>' ? value <= wanted : value != wanted) return false;
    isTriggered |= controller->Parameters[parameter].Kind == ParameterKind::Trigger;
  }
  if (layer.State->Is(transition.To) && !isTriggered) return false;
  for (auto& condition : transition.Conditions)
    if (controller->Parameters[condition.Parameter].Kind == ParameterKind::Trigger) values[condition.Parameter] = 0;
  return true;
}

}  // namespace vantor::engine
