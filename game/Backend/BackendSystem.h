#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::backend {

// The base of every system that talks to the server:
//   Backend->Constructions->Demolish(id, false, Then(&DemolitionSystem::OnAccepted, entityId), Backend->DefaultError(code));
class BackendSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(BackendSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

  // Repeats a request while the server throttles it. For whatever the player already sees done, or waits for.
  void AskUntilServed(MessageErrorCodes code, std::function<void(const OnError&)> ask);
  void AskUntilServed(std::function<void(const OnError&)> ask, const OnError& onError);

 protected:
  // A callback that runs only while this system lives. The method receives the extras, and then the answer if it takes it.
  template <class T, class Result, class... Parameters, class... Extras>
  auto Then(Result (T::*method)(Parameters...), Extras... extras) {
    return Guarded(this, [self = static_cast<T*>(this), method, extras...](const auto&... answer) {
      if constexpr (sizeof...(Parameters) == sizeof...(Extras))
        (self->*method)(extras...);
      else
        (self->*method)(extras..., answer...);
    });
  }
  template <class Closure>
  requires std::is_class_v<Closure>
  auto Then(Closure closure) { return Guarded(this, std::move(closure)); }
};

template <class T>
using BackendSystemSingleton = core::GameSystemSingleton<T, BackendSystem>;

}  // namespace vantor::backend

namespace vantor {
using backend::BackendSystem;
using backend::BackendSystemSingleton;
}  // namespace vantor
