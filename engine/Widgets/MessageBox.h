#pragma once
#include <functional>

#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A modal message that stays until the player closes it, even if the scenes below it change.
class MessageBox : public Context {
 public:
  static void Show(const std::string& title, const std::string& text, std::function<void()> closed = nullptr);

  Property<std::string> Title, Text;
  void OnClose();
  FIELDS(MessageBox, BASE(Context), Title, Text, OnClose)

 private:
  Ref<SceneObject> shown;
  std::function<void()> closed;
};

}  // namespace vantor::engine
