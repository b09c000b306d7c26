#pragma once
#include "engine/Binding/Context.h"
#include "game/Core/EntityManager.h"
#include "game/Core/Listening.h"

namespace vantor::shell {

// The base of every screen model: a bindable context that listens to game events, reads entities and has children. Constructors build the
// children; SetEventListeners declares the listeners, which are removed with the context.
class GameContext : public Context, public core::Listening {
 public:
  Ptr<core::EventManager> EventManager;
  Ptr<core::EntityManager> EntityManager;
  std::vector<Ptr<GameContext>> SubContexts;  // initialised, updated and deinitialised in this order
  bool UpdateDisabled = false;                // applies to the whole subtree

  // The first call registers the listeners and initialises the children; later ones only replace the managers.
  virtual void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager);
  virtual void DeInit();               // may be called twice; removes the children
  virtual void Update(float seconds);  // overrides must call it, to update the children
  void Advance(float seconds);         // updates it at most once per frame, since a context may be in several trees

  // The uppermost context of the class T in this tree, or null.
  template <class T>
  Ptr<T> Find() {
    if (const auto model = dynamic_cast<T*>(this)) return model;
    std::vector<GameContext*> parents{this};
    for (size_t i = 0; i < parents.size(); ++i)
      for (const auto& child : parents[i]->SubContexts) {
        if (const auto model = dynamic_cast<T*>(child.Get())) return model;
        parents.push_back(child.Get());
      }
    return nullptr;
  }

  FIELDS(GameContext, BASE(Context))

 protected:
  virtual void SetEventListeners() {}
  void AddListener(const core::Subscription& subscription) override { EventManager->RegisterListener(subscription); }
  // Creates a child context whose lifetime is tied to this one.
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
