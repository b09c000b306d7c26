#pragma once
#include "game/Core/Listening.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::shell {

// The base of scene behaviours that listen to game events. It follows the host's current game; its listeners are registered while it is
// enabled, once it has started.
class EventManagerOperator : public Behaviour, public core::Listening {
 public:
  bool AddListenersOnStart = true;
  Ptr<core::EventManager> EventManager;  // the current game's

  // Overrides call the base.
  void OnWake() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  virtual void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame);

  FIELDS(EventManagerOperator, BASE(Behaviour), AddListenersOnStart)

 protected:
  virtual void Init() {}  // declares the listeners: Listen(ShopEvent::ItemBought, &ShopCamera::OnItemBought)
  void AddListener(const core::Subscription& subscription) override { listeners.push_back(subscription); }

 private:
  void AddListeners();
  void RemoveListeners();

  std::vector<core::Subscription> listeners;
  bool hasStarted = false, isListening = false;
};

}  // namespace vantor::shell
