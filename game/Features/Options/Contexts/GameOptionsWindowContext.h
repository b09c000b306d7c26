#pragma once
#include "game/Features/Options/Contexts/GameOptionsRootContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::options {

// The options window. Its tabs live on with the HQ screen.
class GameOptionsWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Options";

  explicit GameOptionsWindowContext(Ptr<GameOptionsRootContext> options = nullptr) : GameOptionsContext(std::move(options)) {
    IsFullscreen = true;
  }
  void Close(const Value& returnValue = {}) override {
    if (GameOptionsContext) GameOptionsContext->Save();
    GameWindowContext::Close(returnValue);
  }

  Ptr<GameOptionsRootContext> GameOptionsContext;
  FIELDS(GameOptionsWindowContext, BASE(GameWindowContext), GameOptionsContext)
};

}  // namespace vantor::options
