#pragma once
#include <set>

#include "engine/Input/Input.h"

namespace vantor::diagnostics {

// The keys that are down. Its owner updates it once per frame.
class HeldKeys {
 public:
  void Update() {
    for (const auto& key : Input::GetFrame().Keys) {
      if (key.Down)
        keys.insert(key.Key);
      else
        keys.erase(key.Key);
    }
  }
  bool Contains(const std::string& key) const { return keys.contains(key); }

 private:
  std::set<std::string> keys;
};

}  // namespace vantor::diagnostics
