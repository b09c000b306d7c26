#pragma once
#include "game/Core/GameEvent.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::currency {

// The player lacks credits, and may be able to pay for them with emeralds.
class InsufficientCreditsContext : public GameWindowContext {
 public:
  Property<int> Credits;   // the missing amount
  Property<int> Emeralds;  // their price; 0 if the player can't pay it either
  Property<std::string> Text;
  Ptr<GameEvent> Action, FailedAction;

  // Says at once that something can't be paid for later, not even with the emeralds that are left then. False if it can.
  static bool TellAhead(int credits, int emeraldsSpentBefore = 0);

  void OnConfirm();
  void OnClose();
  FIELDS(InsufficientCreditsContext, BASE(GameWindowContext), Credits, Emeralds, Text, OnConfirm, OnClose)
};

// The player lacks something that he can get elsewhere.
class InsufficientContext : public GameWindowContext {
 public:
  FIELDS(InsufficientContext, BASE(GameWindowContext))

 protected:
  void Leave();  // for where there is more
  void Decline();
};

// The shop does not sell emeralds; achievements bring the most.
class InsufficientEmeraldsContext : public InsufficientContext {
 public:
  Property<int> Costs, Emeralds;  // the price, and what the player has
  Property<std::string> Name;     // the key of what he wants; may be empty
  Property<bool> CanEarn;         // the achievements are within reach

  static int GetOwned();
  static bool CanPay(int emeralds) { return GetOwned() >= emeralds; }
  static Ptr<shell::Window> Open(int costs, const std::string& name = "", shell::WindowManager::CloseCallback onClose = nullptr);

  void OnConfirm();
  void OnClose();
  FIELDS(InsufficientEmeraldsContext, BASE(InsufficientContext), Costs, Emeralds, Name, CanEarn, OnConfirm, OnClose)
};

// The shop does not sell TYP.
class InsufficientTYPContext : public InsufficientContext {
 public:
  void OnConfirm() { Decline(); }
  void OnClose() { Decline(); }
  FIELDS(InsufficientTYPContext, BASE(InsufficientContext), OnConfirm, OnClose)
};

class InsufficientREPContext : public InsufficientContext {
 public:
  void OnConfirm();
  void OnClose() { Decline(); }
  FIELDS(InsufficientREPContext, BASE(InsufficientContext), OnConfirm, OnClose)
};

}  // namespace vantor::currency
