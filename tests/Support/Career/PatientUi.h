#pragma once
#include "engine/Binding/Context.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

// Ui for long plays, in which the game may speak up at any moment. It taps news and advice away, scrolls lists, and waits until a
// control can be used. It fails when that takes too long, so a window that the player did not ask for ends the play.
struct PatientUi {
  static void Tap(const std::string& name, Caller caller = Caller::current());
  static void TapItem(const std::string& name, const Context& item, Caller caller = Caller::current());  // in this item of a list
  static void Open(const std::string& button, const std::string& windowId, Caller caller = Caller::current());
  static void Close(const std::string& windowId, Caller caller = Caller::current());
  static void Until(const std::function<bool()>& condition, Caller caller = Caller::current());

  static void DismissNews();
  static bool TryTap(const Ptr<Widget>& widget);                              // at once; false if it is null, covered or switched off
  static Ptr<Widget> FindItem(const std::string& name, const Context& item);  // null if there is none
  [[noreturn]] static void GiveUp(const std::string& reason, Caller caller = Caller::current());
};

}  // namespace vantor::test
