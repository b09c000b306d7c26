#pragma once
#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Core/Object.h"

namespace vantor::engine {

namespace detail {

// Converts an argument to the listener's parameter type: as it is, by a downcast, or by unpacking an event's data.
template <class P, class A>
decltype(auto) Adapt(A&& argument) {
  using Wanted = std::decay_t<P>;
  if constexpr (std::is_convertible_v<A, P>)
    return std::forward<A>(argument);
  else if constexpr (requires { argument.template CastEventData<Wanted>(); })
    return argument.template CastEventData<Wanted>();
  else
    return Wanted(dynamic_cast<decltype(std::declval<Wanted>().Get())>(argument.Get()));
}

}  // namespace detail

// An object and one of its methods. Unlike a closure it can be compared, so a listener can be removed again.
// The method takes the arguments, or nothing, or what an event carries: OnLevelChanged(int level).
template <class... Arguments>
class Delegate {
 public:
  Delegate() = default;
  template <class T, class R, class... P>
  Delegate(T* target, R (std::type_identity_t<T>::*method)(P...)) : target(target), call(&Call<T, R, P...>) {
    static_assert(sizeof(method) <= sizeof(this->method));
    std::memcpy(this->method.data(), &method, sizeof(method));
  }

  void operator()(Arguments... arguments) const {
    if (auto object = target.Lock()) call(*object, method.data(), arguments...);
  }
  // Skips the check that the target still exists: the caller keeps it alive.
  void CallOn(Object& object, Arguments... arguments) const { call(object, method.data(), arguments...); }

  const Ref<Object>& GetTarget() const { return target; }
  bool operator==(const Delegate& other) const { return target == other.target && method == other.method && call == other.call; }
  explicit operator bool() const { return bool(target); }

 private:
  template <class T, class R, class... P>
  static void Call(Object& object, const std::byte* bytes, Arguments... arguments) {
    R (T::*method)(P...);
    std::memcpy(&method, bytes, sizeof(method));
    auto& self = static_cast<T&>(object);
    if constexpr (sizeof...(P) == 0)
      (self.*method)();
    else
      (self.*method)(detail::Adapt<P>(arguments)...);
  }

  Ref<Object> target;
  std::array<std::byte, 16> method{};
  void (*call)(Object&, const std::byte*, Arguments...) = nullptr;
};

// Listeners in the order of their registration. Each call runs the list as it stood when the call began:
// a listener removed during the call still runs, with its object kept alive; only destroyed objects are skipped.
// All listeners run before their exceptions are rethrown. Listeners of destroyed objects are dropped automatically.
// A listener may even destroy the event itself.
template <class... Arguments>
class Event {
 public:
  using Listener = Delegate<Arguments...>;

  template <class T, class R, class... P>
  void Add(T* target, R (std::type_identity_t<T>::*method)(P...)) {
    Add(Listener(target, method));
  }
  void Add(Listener listener) { Change().push_back(std::move(listener)); }

  // Removes the most recent registration of this listener.
  template <class T, class R, class... P>
  void Remove(T* target, R (std::type_identity_t<T>::*method)(P...)) {
    Remove(Listener(target, method));
  }
  void Remove(const Listener& listener) {
    for (size_t i = Count(); i-- > 0;)
      if ((*listeners)[i] == listener) return void(Change().erase(Change().begin() + static_cast<long>(i)));
  }
  void RemoveAll(const Object* target) {
    if (listeners) std::erase_if(Change(), [&](const Listener& listener) { return listener.GetTarget() == target; });
  }
  void Clear() { listeners.reset(); }

  size_t Count() const { return listeners ? listeners->size() : 0; }
  const std::vector<Listener>& GetListeners() const {
    static const std::vector<Listener> none;
    return listeners ? *listeners : none;
  }

  void operator()(Arguments... arguments) const {
    if (!listeners || listeners->empty()) return;
    const auto list = listeners;
    constexpr size_t few = 16;
    std::array<Ptr<Object>, few> targets;
    std::vector<Ptr<Object>> more;
    bool anyGone = false;
    for (size_t i = 0; i < list->size(); ++i) {
      auto target = (*list)[i].GetTarget().Lock();
      anyGone |= !target;
      if (i < few)
        targets[i] = std::move(target);
      else
        more.push_back(std::move(target));
    }
    if (anyGone) std::erase_if(Change(), [](const Listener& listener) { return !listener; });
    ErrorCollector errors;
    for (size_t i = 0; i < list->size(); ++i) {
      const auto& target = i < few ? targets[i] : more[i - few];
      if (target && !target->IsGone()) errors.Run([&] { (*list)[i].CallOn(*target, arguments...); });
    }
    errors.Finish();
  }

 private:
  // The list itself, or a copy when a running call still reads it.
  std::vector<Listener>& Change() const {
    if (!listeners)
      listeners = std::make_shared<std::vector<Listener>>();
    else if (listeners.use_count() > 1)
      listeners = std::make_shared<std::vector<Listener>>(*listeners);
    return *listeners;
  }

  mutable std::shared_ptr<std::vector<Listener>> listeners;
};

// Wraps a one-off callback, such as one for a server response, so that it runs only while its owner is alive.
template <class T, class Call>
auto Guarded(T* owner, Call call) {
  return [owner = Ref<T>(owner), call = std::move(call)](auto&&... arguments) {
    if (auto alive = owner.Lock()) call(std::forward<decltype(arguments)>(arguments)...);
  };
}

}  // namespace vantor::engine
