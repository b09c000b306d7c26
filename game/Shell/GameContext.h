#pragma once
#include "engine/Binding/Context.h"
#include "game/Core/EntityManager.h"
#include "game/Core/Listening.h"

namespace vantor::shell {

// The base of every screen model: a bindable context that hears game events, reads entities and has children.
// Constructors build the children; SetEventListeners declares the listeners, which end with the context.
class GameContext : public Context, public core::Listening {
 public:
  Ptr<core::EventManager> EventManager;
  Ptr<core::EntityManager> EntityManager;
  std::vector<Ptr<GameContext>> SubContexts;  // initialised, updated and ended in this order
  bool UpdateDisabled = false;                // of the whole subtree

  // The first call registers the listeners and initialises the children; later ones only exchange the managers.
  virtual void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager);
  virtual void DeInit();               // may come twice; the children go
  virtual void Update(float seconds);  // overrides call it, so that the children are reached
  void Advance(float seconds);         // updates it unless this frame already did: a context may sit in several trees

  FIELDS(GameContext, BASE(Context))

 protected:
  virtual void SetEventListeners() {}
  void AddListener(core::Subscription subscription) override { EventManager->RegisterListener(std::move(subscription)); }
  // Makes a child of this class, which lives and ends with this context.
  template <class T, class... Arguments>
  Ptr<T> AddSubContext(Arguments&&... arguments) {
    auto context = New<T>(std::forward<Arguments>(arguments)...);
    SubContexts.push_back(context);
    return context;
  }

 private:
  bool isInitialized = false;
  int64_t updatedInFrame = -1;
};

}  // namespace vantor::shell

namespace vantor {
using shell::GameContext;
}
