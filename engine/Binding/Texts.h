#pragma once
#include <functional>
#include <string>

namespace vantor::engine {

// The texts in the player's language. The game says how a key leads to its text.
class Texts {
 public:
  static void SetLookup(std::function<std::string(const std::string& key)> lookup);
  static std::string Get(const std::string& key);  // without a lookup the key itself

  // After a change of the language: every behaviour that has an OnLocalize gets this message, on switched-off objects too.
  static void Refresh();
  static int GetVersion();  // counts the changes
};

}  // namespace vantor::engine
