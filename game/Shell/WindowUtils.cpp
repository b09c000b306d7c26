#include "game/Shell/WindowUtils.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Help/Contexts/HelpWindowContexts.h"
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

static Ptr<Window> FindOpenDialog() { return WindowManager::Instance->GetWindow(InformationWindowContext::InformationDialogId); }

static Routine ShowInTurn(Ptr<InformationWindowContext> dialog, WindowManager::CloseCallback onClose) {
  while (const auto open = FindOpenDialog()) {
    const auto shown = As<InformationWindowContext>(open->Context);
    const bool isSame = shown->Text.Get() == dialog->Text.Get() && shown->Substition.Get() == dialog->Substition.Get();
    if (isSame) co_return;
    co_await NextFrame();
  }
  WindowManager::Instance->OpenWindow(InformationWindowContext::InformationDialogId, dialog, nullptr, std::move(onClose));
}

void WindowUtils::ShowDialog(const Ptr<InformationWindowContext>& dialog, WindowManager::CloseCallback onClose) {
  WindowManager::Instance->StartRoutine(ShowInTurn(dialog, std::move(onClose)));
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

void WindowUtils::ShowDecoBoostHelp(const std::string& typeId) {
  static constexpr std::pair<bool (*)(TypeIdComparator::Id), const char*> windows[] = {
      {TypeIdComparator::IsFirefighterStatue, "HelpStatueFiredepartment"},
      {TypeIdComparator::IsPoliceStatue, "HelpStatuePolicedepartment"},
      {TypeIdComparator::IsMedicStatue, "HelpStatueMedicaldepartment"},
      {TypeIdComparator::IsTechStatue, "HelpStatueEngineerdepartment"},
      {TypeIdComparator::IsEventTent, "HelpOktoberfestzelt"},
      {TypeIdComparator::IsAntenna, "HelpAntennas"}};
  for (const auto& [fits, windowId] : windows)
    if (fits(typeId)) return void(WindowManager::Instance->OpenWindow(windowId, New<help::HelpSupportWindowContext>()));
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
  ShowDialog(dialog);
}

}  // namespace vantor::shell
