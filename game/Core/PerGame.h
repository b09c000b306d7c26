#pragma once
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/Core/Value.h"

namespace vantor::core {

// Resets every PerGame to its initial value. Called when the game restarts.
void ResetPerGameState();
void AtRestart(std::function<void()> reset);

// Static state that belongs to one run of the game: static inline PerGame<bool> IsLoaded{false}; It reads and writes like the value itself.
// A plain mutable static survives a restart, and needs a comment that says why.
template <class T>
class PerGame {
 public:
  explicit PerGame(T initial = {}) : value(initial) {
    AtRestart([this, initial] { value = initial; });
  }
  PerGame(const PerGame&) = delete;

  PerGame& operator=(T changed) {
    value = changed;
    return *this;
  }
  operator T&() { return value; }
  operator const T&() const { return value; }
  operator Value() const { return value; }

 private:
  T value;
};

template <class T>
  requires std::is_class_v<T>
class PerGame<T> : public T {
 public:
  explicit PerGame(T initial = {}) : T(initial) {
    AtRestart([this, initial] { *this = initial; });
  }
  PerGame(const PerGame&) = delete;

  PerGame& operator=(T changed) {
    T::operator=(std::move(changed));
    return *this;
  }
};

}  // namespace vantor::core

namespace vantor {
using core::PerGame;
}
