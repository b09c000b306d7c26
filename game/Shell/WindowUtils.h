#pragma once
#include "game/Backend/MessageErrorCodes.h"
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowManager.h"

namespace vantor::ui {
class InformationWindowContext;
}

namespace vantor::shell {

// The standard dialogs. Titles and texts are keys.
class WindowUtils {
 public:
  static constexpr const char* NoSubstitution = "{No Substitution}";

  // There is one dialog at a time. A further one waits for its turn, unless it says the same.
  static void ShowDialog(const Ptr<ui::InformationWindowContext>& dialog, WindowManager::CloseCallback onClose = nullptr);
  // The same for an error after which the game can't go on: it closes a dialog that is no error.
  static void ShowError(const Ptr<ui::InformationWindowContext>& dialog, WindowManager::CloseCallback onClose = nullptr);
  static void ShowErrorDialog(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                              bool showCloseButton);
  // However it is closed, the game starts anew.
  static void ShowRestartDialog(const std::string& text);
  static void ShowDecoBoostHelp(const std::string& typeId);  // of a statue, the event tent or an antenna
  static void ShowNetworkErrorDialog(backend::MessageErrorCodes code);
  // The events are queued when the player presses the button.
  static void ShowInformationDialog(const std::string& title, const std::string& text, const Ptr<GameEvent>& action = nullptr,
                                    const std::string& substition = NoSubstitution, const std::string& okText = "OK",
                                    const std::string& noText = "", const Ptr<GameEvent>& actionNo = nullptr);
};

}  // namespace vantor::shell

namespace vantor {
using shell::WindowUtils;
}
