#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// The game's systems. Features register theirs in any order; they start in the order of the one table in Systems.cpp.
class Systems {
 public:
  template <class T>
  static void Register() {
    Register(TypeName<T>(), [] { return Ptr<core::GameSystem>(New<T>()); });
  }
  static std::vector<Ptr<core::GameSystem>> CreateAll();

 private:
  using Factory = Ptr<core::GameSystem> (*)();
  static void Register(const std::string& name, Factory factory);
};

}  // namespace vantor::shell
