#include "game/Shell/WindowUtils.h"

#include "game/Shell/Announcements.h"
#include "game/Shell/FatalError.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::shell {

using ui::InformationWindowContext;

// It answers the player, and waits only for another dialog.
class Dialog : public WindowAnnouncement {
 public:
  explicit Dialog(const ui::Message& message)
      : WindowAnnouncement(InformationWindowContext::InformationDialogId, New<InformationWindowContext>(message)), message(message) {
    Priority = -1;
    Screen.clear();
    IsAnswer = MustBeRead = true;
  }

  bool Says(const ui::Message& other) const {
    const auto getDeed = [](const ui::Message& said) { return said.Okay.Action ? said.Okay.Action->ToText() : ""; };
    return !isClosed && message.Text == other.Text && message.Substition == other.Substition && getDeed(message) == getDeed(other);
  }

  bool IsKnown() const override { return false; }
  bool IsUseful() const override { return !WindowManager::Instance->IsWindowAlreadyOpen(InformationWindowContext::InformationDialogId); }
  // A question ends with the scene in which it was asked.
  bool IsOutdated() const override { return hasBegun && (message.Okay.Action || message.Okay.Callback); }
  void Begin() override {
    hasBegun = true;
    WindowAnnouncement::Begin();
  }

 private:
  ui::Message message;
  bool hasBegun = false;
};

void WindowUtils::ShowDialog(const ui::Message& message, WindowManager::CloseCallback onClose) {
  for (const auto& other : Announcements::Get().GetAll())
    if (const auto same = As<Dialog>(other); same && same->Says(message)) return same->Closed.push_back(std::move(onClose));
  const auto dialog = New<Dialog>(message);
  dialog->Closed.push_back(std::move(onClose));
  Announcements::Add(dialog);
}

void WindowUtils::ShowErrorDialog(const std::string& title, const std::string& text, WindowManager::CloseCallback onClose,
                                  bool showCloseButton) {
  ShowDialog({.Title = title, .Text = text, .Modal = true, .ShowCloseButton = showCloseButton}, std::move(onClose));
}

void WindowUtils::ShowRestartDialog(const std::string& text) { FatalError::Show(text, FatalError::WayOut::TryAgain); }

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
  ShowDialog({.Title = title,
              .Text = text,
              .Substition = substition,
              .Okay = {.Text = okText, .Action = action},
              .No = {.Text = noText, .Action = actionNo}});
}

}  // namespace vantor::shell
