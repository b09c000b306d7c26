#include "game/Input/AndroidHardwareBackButtonBehaviour.h"

#include "engine/Input/Input.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::input {

void AndroidHardwareBackButtonBehaviour::OnUpdate() {
  const auto isDialog = [](const Ptr<shell::Window>& window) { return bool(As<shell::WindowContext>(window->Context)); };
  if (!Input::IsKeyPressed("Escape") || std::ranges::any_of(shell::WindowManager::Instance->GetWindows(), isDialog)) return;
  WindowUtils::ShowInformationDialog("Game.Quit.Title", "Game.Quit.Text", New<GameEvent>(shell::HardwareButtonEvents::Back));
}

}  // namespace vantor::input
