#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Marks the outermost object of a window's scene. Its id is the scene's name.
class WindowRoot : public Behaviour {
 public:
  std::string WindowId;
  Event<const Ptr<WindowRoot>&, bool> WindowDestroyed;  // the flag says whether the object itself is destroyed

  void OnWindowDestroy(bool isDestroyed) { WindowDestroyed(this, isDestroyed); }
  void OnDestroy() override { OnWindowDestroy(true); }
  FIELDS(WindowRoot, BASE(Behaviour), WindowId)
};

// Lets a window finish something before it closes, such as an animation. It raises WindowCloseFinished when it is done.
class WindowCloseHandler : public Behaviour {
 public:
  std::function<void()> WindowCloseFinished;

  virtual void OnClose() { Finish(); }
  FIELDS(WindowCloseHandler, BASE(Behaviour))

 protected:
  void Finish() {
    if (auto finished = std::exchange(WindowCloseFinished, nullptr)) finished();
  }
};

}  // namespace vantor::shell
