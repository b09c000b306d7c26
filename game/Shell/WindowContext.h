#pragma once
#include "engine/Binding/Context.h"

namespace vantor::shell {

class Window;

// The base of window models: knows the window that shows it.
class WindowContext : public Context {
 public:
  Ref<shell::Window> Window;  // set when the window manager opens it

  virtual void Close(const Value& returnValue = {});  // also closes its parent windows
  void GoBack();                                      // returns to the parent window
  bool IsOpen() const;
  bool HasParentWindow() const;
  void OnClose() { Close(); }

  FIELDS(WindowContext, BASE(Context), OnClose, GoBack)
};

}  // namespace vantor::shell
