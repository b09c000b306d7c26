#pragma once
#include <functional>
#include <string>

namespace vantor::engine {

// The texts in the player's language. The game supplies the lookup from key to text.
class Texts {
 public:
  static void SetLookup(std::function<std::string(const std::string& key)> lookup);
  static std::string Get(const std::string& key);  // returns the key itself if no lookup is set

  // Call after a language change: sends OnLocalize to every behaviour, including those on inactive objects.
  static void Refresh();
  static int GetVersion();  // changes whenever the texts do
};

}  // namespace vantor::engine
