#pragma once
#include "game/Core/GameEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::currency {

// The player lacks credits, and can pay for them with emeralds.
class InsufficientCreditsContext : public GameWindowContext {
 public:
  Property<int> Credits;   // the missing amount
  Property<int> Emeralds;  // their price
  Ptr<GameEvent> Action, FailedAction;

  void OnConfirm();
  void OnClose();
  FIELDS(InsufficientCreditsContext, BASE(GameWindowContext), Credits, Emeralds, OnConfirm, OnClose)
};

// The player lacks something that the shop may have.
class InsufficientContext : public GameWindowContext {
 public:
  FIELDS(InsufficientContext, BASE(GameWindowContext))

 protected:
  void GoToShop(EventWith<> counter);  // as if the player had tapped this currency
  void Decline();
};

// The shop does not sell emeralds.
class InsufficientEmeraldsContext : public InsufficientContext {
 public:
  void OnClose();
  FIELDS(InsufficientEmeraldsContext, BASE(InsufficientContext), OnClose)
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
  void OnConfirm() { GoToShop(ui::MenuBarUIEvent::REPClicked); }
  void OnClose() { Decline(); }
  FIELDS(InsufficientREPContext, BASE(InsufficientContext), OnConfirm, OnClose)
};

}  // namespace vantor::currency
