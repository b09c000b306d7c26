#include "engine/Animation/AnimatorController.h"

#include "engine/Core/TextValue.h"
#include "engine/Core/XmlFile.h"

namespace vantor::engine {
namespace {

class ControllerReader {
 public:
  explicit ControllerReader(const std::string& name) : file("animators/" + name + ".xml") {}

  Ptr<const AnimatorController> Read() {
    auto root = file.GetRoot();
    ReadParameters(root.child("bools"), ParameterKind::Bool);
    ReadParameters(root.child("numbers"), ParameterKind::Number);
    ReadParameters(root.child("triggers"), ParameterKind::Trigger);
    for (auto element : root.children("clip")) controller->Clips.push_back(ReadClip(element));
    ReadLayer(root);
    for (auto element : root.children("layer")) ReadLayer(element);
    return controller;
  }

 private:
  template <class T>
  Ptr<T> Fill(pugi::xml_node element) {
    auto record = New<T>();
    file.Fill(element, *record);
    return record;
  }

  // "Walk, Run" or, with a start value, "Count=3".
  void ReadParameters(pugi::xml_node element, ParameterKind kind) {
    for (auto& item : Split(element.text().get(), ',')) {
      auto parts = Split(item, '=');
      if (!item.empty()) controller->Parameters.push_back({parts[0], kind, parts.size() > 1 ? FromText<float>(parts[1]) : 0});
    }
  }

  Ptr<AnimationClip> ReadClip(pugi::xml_node element) {
    auto clip = Fill<AnimationClip>(element);
    if (clip->Length <= 0) file.Fail(element, "a clip lasts some time");
    for (auto child : element.children("joint")) clip->Tracks.push_back(Fill<JointTrack>(child));
    for (auto& track : clip->Tracks) controller->MovesObject |= track->Name == ".";
    for (auto child : element.children("event")) clip->Events.push_back(Fill<ClipEvent>(child));
    return clip;
  }

  void ReadLayer(pugi::xml_node element) {
    auto layer = Fill<AnimatorLayer>(element);
    for (auto child : element.children("state")) layer->States.push_back(ReadState(child));
    if (layer->States.empty()) return;
    controller->Layers.push_back(layer);
    ReadTransitions(element, *layer, layer->FromAnywhere);
    size_t next = 0;
    for (auto child : element.children("state")) {
      auto& state = *layer->States[next++];
      ReadTransitions(child, *layer, state.Transitions);
      ReadWhile(child, state, *layer->States.front());
    }
  }

  void ReadWhile(pugi::xml_node element, AnimatorState& state, AnimatorState& first) {
    if (state.While.empty()) return;
    Add(first.Transitions, element, state.Name, state.While);
    for (auto& text : state.While) Add(state.Transitions, element, first.Name, {text.starts_with("not ") ? text.substr(4) : "not " + text});
  }

  Ptr<AnimatorState> ReadState(pugi::xml_node element) {
    auto state = Fill<AnimatorState>(element);
    if (state->Clips.empty()) file.Fail(element, "a state needs a clip");
    for (auto& clip : state->Clips) {
      state->FoundClips.push_back(controller->FindClip(clip));
      if (!state->FoundClips.back()) file.Fail(element, "there is no clip " + clip);
    }
    if (!state->Choice.empty()) state->ChoiceParameter = FindParameter(element, state->Choice);
    return state;
  }

  void ReadTransitions(pugi::xml_node element, const AnimatorLayer& layer, std::vector<Ptr<AnimatorTransition>>& transitions) {
    for (auto child : element.children("go")) {
      auto read = Fill<AnimatorTransition>(child);
      if (!layer.Find(read->To)) file.Fail(child, "there is no state " + read->To);
      Add(transitions, child, read);
    }
  }

  void Add(std::vector<Ptr<AnimatorTransition>>& transitions, pugi::xml_node element, const std::string& to,
           const std::vector<std::string>& when) {
    auto transition = New<AnimatorTransition>();
    transition->To = to;
    transition->When = when;
    Add(transitions, element, transition);
  }

  void Add(std::vector<Ptr<AnimatorTransition>>& transitions, pugi::xml_node element, const Ptr<AnimatorTransition>& transition) {
    for (auto& text : transition->When) transition->Conditions.push_back(ReadCondition(element, text));
    transitions.push_back(transition);
  }

  AnimatorCondition ReadCondition(pugi::xml_node element, const std::string& text) {
    if (text.starts_with("not ")) return {FindParameter(element, text.substr(4)), '=', 0};
    auto sign = text.find_first_of("<=>");
    if (sign == text.npos) return {FindParameter(element, text), '>', 0};
    return {FindParameter(element, Trim(text.substr(0, sign))), text[sign], FromText<float>(text.substr(sign + 1))};
  }

  int FindParameter(pugi::xml_node element, std::string_view name) {
    int index = controller->FindParameter(name);
    if (index < 0) file.Fail(element, "there is no parameter " + std::string(name));
    return index;
  }

  XmlFile file;
  Ptr<AnimatorController> controller = New<AnimatorController>();
};

}  // namespace

bool AnimatorState::Is(std::string_view name) const {
  return Name == name || (Name.ends_with(name) && Name[Name.size() - name.size() - 1] == '.');
}

Ptr<const AnimatorState> AnimatorLayer::Find(std::string_view state) const {
  auto found = std::ranges::find_if(States, [&](auto& candidate) { return candidate->Is(state); });
  return found == States.end() ? nullptr : *found;
}

Ptr<const AnimatorController> AnimatorController::Get(const std::string& name) {
  static std::map<std::string, Ptr<const AnimatorController>> controllers;
  auto found = controllers.find(name);
  return found != controllers.end() ? found->second : controllers[name] = ControllerReader(name).Read();
}

int AnimatorController::FindParameter(std::string_view name) const {
  auto found = std::ranges::find(Parameters, name, &AnimatorParameter::Name);
  return found == Parameters.end() ? -1 : int(found - Parameters.begin());
}

Ptr<const AnimationClip> AnimatorController::FindClip(std::string_view name) const {
  auto found = std::ranges::find_if(Clips, [&](auto& clip) { return clip->Name == name; });
  return found == Clips.end() ? nullptr : *found;
}

}  // namespace vantor::engine
