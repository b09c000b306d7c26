#pragma once
#include "game/Features/Hourglass/Data/Wait.h"
#include "game/Shell/WindowContext.h"

namespace vantor::hourglass {

// The window that covers the screen during a Wait.
class HourglassWindowContext : public shell::WindowContext {
 public:
  static constexpr const char* Id = "Hourglass";

  Property<std::string> Reason;  // the text's key; empty for the first seconds
  Property<bool> MayGiveUp;

  void OnGiveUp() { Wait::GiveUp(); }
  void OnClose() { Close(false); }
  FIELDS(HourglassWindowContext, BASE(shell::WindowContext), Reason, MayGiveUp, OnGiveUp, OnClose)
};

}  // namespace vantor::hourglass
