#include "game/Shell/WindowUtils.h"

#include "game/Shell/SceneManager.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::shell {

using ui::InformationWindowContext;

static Ptr<InformationWindowContext> MakeDialog(const std::string& title, const std::string& text) {
  auto dialog = New<InformationWindowContext>();
  dialog->Title = title;
  dialog->Text = text;
  dialog->Substition = std::string(WindowUtils::NoSubstitution);
  dialog->ButtonOkay = std::string("OK");
  return dialog;
}

void WindowUtils::ShowErrorDialog(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                                  bool showCloseButton) {
  const auto dialog = MakeDialog(title, text);
  dialog->Modal = true;
  dialog->ShowCloseButton = showCloseButton;
  WindowManager::Instance->OpenWindow(InformationWindowContext::InformationDialogId, dialog, nullptr, std::move(onClose));
}

void WindowUtils::ShowRestartDialog(const std::string& text) {
  ShowErrorDialog(
      "Error.Title", text, [](const Value&) { SceneManager::Instance->RestartGame(); }, true);
}

void WindowUtils::ShowNetworkErrorDialog(backend::MessageErrorCodes code) {
  ShowRestartDialog("Error.NetworkError " + std::to_string(static_cast<int>(code)) + "-Error");
}

void WindowUtils::ShowInformationDialog(const std::string& title, const std::string& text, const Ptr<core::GameEvent>& action,
                                        const std::string& substition, const std::string& okText, const std::string& noText,
                                        const Ptr<core::GameEvent>& actionNo) {
  const auto dialog = MakeDialog(title, text);
  dialog->Substition = substition;
  dialog->ButtonOkay = okText;
  dialog->ButtonNo = noText;
  dialog->Action = action;
  dialog->ActionNo = actionNo;
  WindowManager::Instance->OpenWindow(InformationWindowContext::InformationDialogId, dialog);
}

}  // namespace vantor::shell
