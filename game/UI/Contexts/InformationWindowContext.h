#pragma once
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {

// A button of a message. It queues its event, calls its callback, and closes the window unless that stays open.
struct Answer {
  std::string Text;  // without a text there is no button
  Ptr<core::GameEvent> Action;
  std::function<void()> Callback;
  bool StaysOpen = false;
};

// What a message says and offers. Texts are keys, or plain texts.
struct Message {
  std::string Title = "Information.Title", Text;
  std::string Substition = shell::WindowUtils::NoSubstitution;  // takes the place of {0} in the text
  Answer Okay{.Text = "OK"}, No;
  std::function<void()> CallbackClose;  // for the close button
  bool Modal = false, ShowCloseButton = true, TransparentBackground = true;
};

// Shows a message in a window.
class InformationWindowContext : public GameWindowContext {
 public:
  static constexpr const char* InformationDialogId = "Information";
  static constexpr const char* FatalErrorId = "FatalError";

  explicit InformationWindowContext(ui::Message message = {});

  const ui::Message Message;
  Property<std::string> Title, Text, Substition, ButtonOkay, ButtonNo;
  Property<bool> Modal, ShowCloseButton, TransparentBackground;

  void OnButtonClick() { Give(Message.Okay); }
  void OnButtonNoClick() { Give(Message.No); }
  void OnClose();
  FIELDS(InformationWindowContext, BASE(GameWindowContext), Title, Text, Substition, ButtonOkay, ButtonNo, Modal, ShowCloseButton,
         TransparentBackground, OnButtonClick, OnButtonNoClick, OnClose)

 private:
  void Give(const Answer& answer);
};

}  // namespace vantor::ui
