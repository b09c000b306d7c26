#pragma once
#include "game/Backend/MessageErrorCodes.h"
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowManager.h"

namespace vantor::ui {
struct Message;
}

namespace vantor::shell {

// The standard dialogs. Titles and texts are keys.
class WindowUtils {
 public:
  static constexpr const char* NoSubstitution = "{No Substitution}";

  // Shows one dialog at a time. Identical ones are shown once, and closing that tells all who asked.
  static void ShowDialog(const ui::Message& message, WindowManager::CloseCallback onClose = nullptr);
  static void ShowErrorDialog(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                              bool showCloseButton);
  static void ShowRestartDialog(const std::string& text);  // a FatalError after which the game can only start again
  static void ShowNetworkErrorDialog(backend::MessageErrorCodes code);
  // Asks before a deed; the button names it. The other one declines.
  static void Ask(const std::string& title, const std::string& question, const std::string& deed, const Ptr<GameEvent>& action,
                  const std::string& substition = NoSubstitution);
  // The events are queued when the player presses the button.
  static void ShowInformationDialog(const std::string& title, const std::string& text, const Ptr<GameEvent>& action = nullptr,
                                    const std::string& substition = NoSubstitution, const std::string& okText = "OK",
                                    const std::string& noText = "", const Ptr<GameEvent>& actionNo = nullptr);
};

}  // namespace vantor::shell

namespace vantor {
using shell::WindowUtils;
}
