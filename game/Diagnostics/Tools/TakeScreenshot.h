#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Diagnostics/Tools/HeldKeys.h"

namespace vantor::diagnostics {

// A camera rig that flies with W, A, S and D, and saves a numbered screenshot on L.
class TakeScreenshot : public Behaviour {
 public:
  static inline std::function<void(const std::string& path, int sizeFactor)> SaveScreen;  // set if the program has a window

  bool Controlable = false;
  float MoveSpeed = 1;
  int Resolution = 3;  // a multiple of the window's
  std::string ImageName = "Screenshot_";
  std::string CustomPath;  // a folder; the persistent data's if empty
  bool ResetIndex = false;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(TakeScreenshot, BASE(Behaviour), Controlable, MoveSpeed, Resolution, ImageName, CustomPath, ResetIndex)

 private:
  void Move();
  void Save();

  HeldKeys keys;
};

}  // namespace vantor::diagnostics
