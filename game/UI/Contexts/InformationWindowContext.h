#pragma once
#include "game/Core/GameEvent.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {

// A message with up to two answers. Each button queues its event, calls its callback, and closes the window unless it is set to stay open.
class InformationWindowContext : public GameWindowContext {
 public:
  static constexpr const char* InformationDialogId = "Information";
  static constexpr const char* FatalErrorId = "FatalError";

  Property<std::string> Title, Text;                    // keys, or plain texts
  Property<std::string> Substition{"{No Substution}"};  // takes the place of {0} in the text
  Property<std::string> ButtonOkay, ButtonNo;
  Property<bool> Modal, ShowCloseButton{true}, TransparentBackground{true};

  Ptr<core::GameEvent> Action, ActionNo, ActionClose;
  std::function<void()> CallbackOkay, CallbackNo, CallbackClose;
  bool StayOpenOnOkay = false, StayOpenOnNo = false, StayOpen = false;

  void OnButtonClick() { Answer(Action, CallbackOkay, StayOpenOnOkay); }
  void OnButtonNoClick() { Answer(ActionNo, CallbackNo, StayOpenOnNo); }
  void OnClose() { Answer(ActionClose, CallbackClose, StayOpen); }
  FIELDS(InformationWindowContext, BASE(GameWindowContext), Title, Text, Substition, ButtonOkay, ButtonNo, Modal, ShowCloseButton,
         TransparentBackground, OnButtonClick, OnButtonNoClick, OnClose)

 private:
  void Answer(const Ptr<core::GameEvent>& action, const std::function<void()>& callback, bool staysOpen);
};

}  // namespace vantor::ui
