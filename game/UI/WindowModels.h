#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::shell {
class GameRootContext;
}

namespace vantor::ui {

// The windows that the menu bar opens. Each feature registers how its window's model is made: WindowModels::Register("DailyScore", [](const
// auto& root, const Value&) { return New<DailyScoreWindowContext>(root->DailyScore); }); A factory that returns null opens its window by
// itself, once its data is there.
class WindowModels {
 public:
  using Maker = Ptr<GameWindowContext> (*)(const Ptr<shell::GameRootContext>& root, const Value& data);

  static void Register(const std::string& windowId, Maker maker);
  // Returns false if the window is open already.
  static bool Open(const std::string& windowId, const Value& data = {});
};

}  // namespace vantor::ui
