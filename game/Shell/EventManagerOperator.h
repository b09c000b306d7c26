#pragma once
#include "game/Core/Listening.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::shell {

// The base of scene behaviours that hear game events. It follows the host's game; its listeners are in place
// while it is enabled, from its first start on.
class EventManagerOperator : public Behaviour, public core::Listening {
 public:
  bool AddListenersOnStart = true;
  Ptr<core::EventManager> EventManager;  // of the game that it follows

  // Overrides call the base.
  void OnWake() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  virtual void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame);

  FIELDS(EventManagerOperator, BASE(Behaviour), AddListenersOnStart)

 protected:
  virtual void Init() {}  // declares the listeners: Listen(ShopEvent::ItemBought, &ShopCamera::OnItemBought)
  void AddListener(core::Subscription subscription) override { listeners.push_back(std::move(subscription)); }

 private:
  void AddListeners();
  void RemoveListeners();

  std::vector<core::Subscription> listeners;
  bool hasStarted = false, isListening = false;
};

}  // namespace vantor::shell
