#pragma once
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::currency {

struct CheckBalanceData;

// Asks the player before emeralds are spent.
class ConfirmEmeraldsActionContext : public GameWindowContext {
 public:
  static constexpr const char* ConfirmEmeraldsActionWindowId = "ConfirmEmeraldsAction";
  using PriceFinder = std::function<int()>;

  Property<int> Emeralds;
  Property<std::string> Title{"ConfirmEmeraldsAction.Title"}, Question;  // keys
  Property<std::string> Name, Details;  // keys of what is paid for, and of what it brings; they may be empty
  Property<std::string> Warning;        // in the player's language, or empty
  Property<std::string> Picture{"Icons/currency/heap/emeralds"};
  Ptr<GameEvent> Action;  // the payment
  PriceFinder FindPrice;  // of what gets cheaper while the player thinks; 0 once there is nothing left to pay for

  // Opens the question. Who has too few emeralds is told so instead.
  Ptr<shell::Window> Ask(const Ptr<CheckBalanceData>& payment, shell::WindowManager::CloseCallback onClose = nullptr);
  // The same, for a deed that refreshes the balance once the server has agreed.
  static Ptr<shell::Window> ShowConfirmEmeraldsUsageDialog(const std::string& question, const std::string& title, PriceFinder findPrice,
                                                           const Ptr<GameEvent>& action, const std::string& name = "",
                                                           shell::WindowManager::CloseCallback onClose = nullptr);

  void Update(float seconds) override;
  void OnConfirm();
  void OnClose();
  FIELDS(ConfirmEmeraldsActionContext, BASE(GameWindowContext), Emeralds, Title, Question, Name, Details, Warning, Picture, OnConfirm,
         OnClose)

 private:
  Ptr<CheckBalanceData> payment;
};

// A price that its owner tells as long as he lives.
template <class T>
ConfirmEmeraldsActionContext::PriceFinder PriceFrom(T* owner, int (T::*getPrice)() const) {
  return [owner = Ref<T>(owner), getPrice] {
    const auto alive = owner.Lock();
    return alive ? (alive.Get()->*getPrice)() : 0;
  };
}

}  // namespace vantor::currency
