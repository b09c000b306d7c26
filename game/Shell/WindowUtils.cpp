#include "game/Shell/WindowUtils.h"

#include "game/Shell/Announcements.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/MessageText.h"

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

// It answers the player, and waits only for another dialog.
class Dialog : public WindowAnnouncement {
 public:
  explicit Dialog(const Ptr<InformationWindowContext>& model)
      : WindowAnnouncement(InformationWindowContext::InformationDialogId, model), model(model) {
    Priority = -1;
    Screen.clear();
    IsAnswer = MustBeRead = true;
  }

  bool Says(const InformationWindowContext& other) const {
    const auto getDeed = [](const InformationWindowContext& dialog) { return dialog.Action ? dialog.Action->ToText() : ""; };
    return model->Text.Get() == other.Text.Get() && model->Substition.Get() == other.Substition.Get() && getDeed(*model) == getDeed(other);
  }

  bool IsKnown() const override { return false; }
  bool IsUseful() const override { return !WindowManager::Instance->IsWindowAlreadyOpen(InformationWindowContext::InformationDialogId); }
  // A question ends with the scene in which it was asked.
  bool IsOutdated() const override { return hasBegun && (model->Action || model->CallbackOkay); }
  void Begin() override {
    hasBegun = true;
    WindowAnnouncement::Begin();
  }

 private:
  Ptr<InformationWindowContext> model;
  bool hasBegun = false;
};

void WindowUtils::ShowDialog(const Ptr<InformationWindowContext>& model, WindowManager::CloseCallback onClose) {
  for (const auto& other : Announcements::Get().GetAll())
    if (const auto same = As<Dialog>(other); same && same->Says(*model)) return same->Closed.push_back(std::move(onClose));
  const auto dialog = New<Dialog>(model);
  dialog->Closed.push_back(std::move(onClose));
  Announcements::Add(dialog);
}

// If the program ends before the HQ is reached, this was why.
static void RememberFailure(const InformationWindowContext& dialog) {
  if (LoadingSystem::IsHQLoaded) return;
  StartFailure::Reason = ui::MessageText::Write(dialog.Text, dialog.Substition);
  StartFailure::WasShown = true;
}

void WindowUtils::ShowErrorDialog(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                                  bool showCloseButton) {
  const auto dialog = MakeDialog(title, text);
  dialog->Modal = true;
  dialog->ShowCloseButton = showCloseButton;
  RememberFailure(*dialog);
  ShowDialog(dialog, std::move(onClose));
}

void WindowUtils::ShowFatalError(const Ptr<InformationWindowContext>& dialog, WindowManager::CloseCallback onClose) {
  if (WindowManager::Instance->IsWindowAlreadyOpen(InformationWindowContext::FatalErrorId)) return;
  RememberFailure(*dialog);
  dialog->Modal = true;
  WindowManager::Instance->OpenWindow(InformationWindowContext::FatalErrorId, dialog, nullptr, std::move(onClose))->PausePlay();
}

void WindowUtils::ShowFatalError(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                                 bool showCloseButton) {
  const auto dialog = MakeDialog(title, text);
  dialog->ShowCloseButton = showCloseButton;
  ShowFatalError(dialog, std::move(onClose));
}

void WindowUtils::ShowRestartDialog(const std::string& text) {
  ShowFatalError("Error.Title", text, [](const Value&) { SceneManager::Instance->RestartGame(); });
}

void WindowUtils::ShowNetworkErrorDialog(backend::MessageErrorCodes code) {
  ShowRestartDialog("Error.NetworkError " + std::to_string(static_cast<int>(code)) + "-Error");
}

void WindowUtils::Ask(const std::string& title, const std::string& question, const std::string& deed, const Ptr<core::GameEvent>& action,
                      const std::string& substition) {
  ShowInformationDialog(title, question, action, substition, deed, "Insufficient.Later");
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
  ShowDialog(dialog);
}

}  // namespace vantor::shell
