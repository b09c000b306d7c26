#include "game/Input/AndroidHardwareBackButtonBehaviour.h"

#include "engine/Input/Input.h"
#include "engine/Widgets/Button.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::input {

static void PressCloseButton(const shell::Window& window) {
  const auto object = window.Root ? window.Root->GetObject().FindBelow("Close") : nullptr;
  const auto button = object ? object->Get<Button>() : nullptr;
  if (button && button->IsActive() && button->IsUsable()) button->Click();
}

void AndroidHardwareBackButtonBehaviour::OnUpdate() {
  if (!Input::IsKeyPressed("Escape")) return;
  const auto& windows = shell::WindowManager::Instance->GetWindows();
  const auto uppermost = std::find_if(windows.rbegin(), windows.rend(),
                                      [](const Ptr<shell::Window>& window) { return bool(As<shell::WindowContext>(window->Context)); });
  if (uppermost == windows.rend())
    WindowUtils::ShowInformationDialog("Game.Quit.Title", "Game.Quit.Text", New<GameEvent>(shell::HardwareButtonEvents::Back));
  else
    PressCloseButton(*Ptr<shell::Window>(*uppermost));
}

}  // namespace vantor::input
