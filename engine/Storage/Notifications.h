#pragma once
#include <functional>

#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

struct Notification : Object {
  std::string Name;  // its owner's; a new one replaces an earlier one of the same name
  std::string Title;
  std::string Text;
  int64_t Time = 0;  // in Unix milliseconds
  FIELDS(Notification, Name, Title, Text, Time)
};

// Scheduled notifications, which are also shown while the game is in the background. Those from an earlier run are kept, unless they fell
// due while the game was closed.
class Notifications {
 public:
  static void Register();

  static void Schedule(const std::string& name, const std::string& title, const std::string& text, double seconds);
  static void Cancel(const std::string& name);
  static void Clear();
  static const std::vector<Notification>& GetWaiting();
  static void Load();  // called automatically on first use

  static inline std::function<void(const Notification&)> Shower;  // set if the program has a window; otherwise they go to the console
};

}  // namespace vantor::engine
