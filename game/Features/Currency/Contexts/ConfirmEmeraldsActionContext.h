#pragma once
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::currency {

// Asks the player before emeralds are spent.
class ConfirmEmeraldsActionContext : public GameWindowContext {
 public:
  static constexpr const char* ConfirmEmeraldsActionWindowId = "ConfirmEmeraldsAction";

  Property<int> Emeralds;
  Property<std::string> Title{"ConfirmEmeraldsAction.Title"}, Question;  // keys
  Property<std::string> Name, Details;  // keys of what is paid for, and of what it brings; they may be empty
  Property<std::string> Picture{"Icons/currency/heap/emeralds"};
  Ptr<GameEvent> Action;  // usually CurrencyAction::CheckBalance

  // Takes the price and runs the action once the player agrees and can pay.
  static Ptr<shell::Window> ShowConfirmEmeraldsUsageDialog(const std::string& question, const std::string& title, int emeralds,
                                                           const Ptr<GameEvent>& action,
                                                           shell::WindowManager::CloseCallback onClose = nullptr,
                                                           const std::string& name = "");

  void OnConfirm();
  void OnClose();
  FIELDS(ConfirmEmeraldsActionContext, BASE(GameWindowContext), Emeralds, Title, Question, Name, Details, Picture, OnConfirm, OnClose)
};

}  // namespace vantor::currency
