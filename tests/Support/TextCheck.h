#pragma once
#include <set>
#include <string>

namespace vantor::test {

// Proofreads the screen: finds raw keys, missing letters and pictures, and texts that are cut, too small or lie on top of each other.
struct TextCheck {
  static std::set<std::string> Run();  // of the screen as it is, in every format and language
};

}  // namespace vantor::test
