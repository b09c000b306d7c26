#pragma once
#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// The label over a bomb that shows the time left. It goes away with its owner.
class CountdownTimer : public Context {
 public:
  Property<std::string> Text;
  Property<glm::vec4> Colour{glm::vec4(1)};

  void Init(const Ptr<VantorGameObject>& newOwner);
  void UpdateTime(float timeRemaining);  // shows the label, unless the bomb is invisible
  void Stop();                           // the bomb was defused
  void Hide();
  FIELDS(CountdownTimer, BASE(Context), Text, Colour)

 private:
  Ref<VantorGameObject> owner;
  Ref<SceneObject> label;
  std::optional<int> shownSeconds;
};

}  // namespace vantor::realtimeoperations
