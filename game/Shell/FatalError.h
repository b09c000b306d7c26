#pragma once
#include <string>

namespace vantor::shell {

// The game can't go on. One window says why, and each of its buttons leads on. Nothing covers it, nor does a change of scene close it. Only
// the first error is shown.
class FatalError {
 public:
  enum class WayOut { None, TryAgain, Restart, LogIn, Quit, Support, News, Update };  // the last three open a page, and the window stays

  static void Show(const std::string& text, WayOut way, WayOut otherWay = WayOut::None, const std::string& title = "Error.Title");
  static void ShowOutdated();  // the server wants a newer game
};

}  // namespace vantor::shell
