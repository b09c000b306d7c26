#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {

// The windows that the menu bar opens. Each feature registers a function that makes its window's model. If that returns null, the feature
// opens the window by itself, once its data is there.
class WindowModels {
 public:
  using Maker = Ptr<GameWindowContext> (*)(const Value& data);

  static void Register(const std::string& windowId, Maker maker);
  // Returns false if the window is open already.
  static bool Open(const std::string& windowId, const Value& data = {});
};

}  // namespace vantor::ui
