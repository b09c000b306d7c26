#pragma once
#include "game/Core/GameSystem.h"
#include "game/Shell/WindowManager.h"

namespace vantor::hourglass {

// Opens and closes the wait window. Requests do not nest: one close ends any number of opens.
class HourglassSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(HourglassSystem, BASE(GameSystem))

 private:
  void OnOpenWindow();
  void OnCloseWindow();

  Ptr<shell::Window> hourglassWindow;
};

}  // namespace vantor::hourglass
