#pragma once
#include "game/Shell/WindowContext.h"

namespace vantor::shell {

// A text for developers.
class DebugErrorWindowContext : public WindowContext {
 public:
  static constexpr const char* Id = "DebugError";

  Property<std::string> Text;

  static void Open(const std::string& text);
  void OnClose() { Close(false); }
  FIELDS(DebugErrorWindowContext, BASE(WindowContext), Text, OnClose)
};

}  // namespace vantor::shell
