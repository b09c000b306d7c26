/*
 * Fills the window's properties from a message and carries out the chosen answer. Both buttons go
 * through Give; the close button has its own callback.
 */
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::ui {

InformationWindowContext::InformationWindowContext(ui::Message message)
    : Message(std::move(message)),
      Title(Message.Title),
      Text(Message.Text),
      Substition(Message.Substition),
      ButtonOkay(Message.Okay.Text),
      ButtonNo(Message.No.Text),
      Modal(Message.Modal),
      ShowCloseButton(Message.ShowCloseButton),
      TransparentBackground(Message.TransparentBackground) {}

void InformationWindowContext::Give(const Answer& answer) {
  if (auto events = GetEventManager(); events && answer.Action) events->QueueEvent(*answer.Action);
  if (answer.Callback) answer.Callback();
  if (!answer.StaysOpen) Close(false);
}

void InformationWindowContext::OnClose() {
  if (Message.CallbackClose) Message.CallbackClose();
  Close(false);
}

}  // namespace vantor::ui
