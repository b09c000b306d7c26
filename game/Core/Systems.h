#pragma once
#include <span>

#include "game/Core/GameSystem.h"

namespace vantor::core {

// The game's systems. Features register theirs in any order; they start in the order of one table.
class Systems {
 public:
  static void SetStartOrder(std::span<const char* const> names);
  template <class... T>
  static void Register() {
    (Register(TypeName<T>(), &Create<T>), ...);
  }
  static std::vector<Ptr<GameSystem>> CreateAll();  // throws if the table lacks one, or names one that no feature has registered

 private:
  using Factory = Ptr<GameSystem> (*)();
  template <class T>
  static Ptr<GameSystem> Create() {
    return New<T>();
  }
  static void Register(const std::string& name, Factory factory);

  static inline std::span<const char* const> startOrder;
  static inline std::map<std::string, Factory> factories;
};

}  // namespace vantor::core

namespace vantor {
using core::Systems;
}
