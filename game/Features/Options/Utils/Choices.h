#pragma once
#include "engine/Binding/Context.h"

namespace vantor::options {

// Sets one flag of a group, such as a row of tabs, and clears the others.
inline void Choose(int index, std::initializer_list<engine::Property<bool>*> flags) {
  int place = 0;
  for (auto* flag : flags) *flag = place++ == index;
}

}  // namespace vantor::options
