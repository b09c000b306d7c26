#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// The game's systems. Features register theirs in any order; they start in the order of the one table in Systems.cpp.
class Systems {
 public:
  template <class... T>
  static void Register() {
    (Register(TypeName<T>(), &Create<T>), ...);
  }
  static std::vector<Ptr<core::GameSystem>> CreateAll();  // throws if a system in the table is not registered

 private:
  using Factory = Ptr<core::GameSystem> (*)();
  template <class T>
  static Ptr<core::GameSystem> Create() {
    return New<T>();
  }
  static void Register(const std::string& name, Factory factory);
};

}  // namespace vantor::shell

namespace vantor {
using shell::Systems;
}
