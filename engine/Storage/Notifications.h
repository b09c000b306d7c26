#pragma once
#include <functional>

#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

struct Notification : Object {
  int Id = 0;
  std::string Title;
  std::string Text;
  int64_t Time = 0;  // in Unix milliseconds
  FIELDS(Notification, Id, Title, Text, Time)
};

// Scheduled notifications, which are also shown while the game is in the background. Those from an earlier run are kept, unless they fell
// due while the game was closed.
class Notifications {
 public:
  static void Register();

  static int Schedule(const std::string& title, const std::string& text, double seconds);  // returns a unique id
  static void Cancel(int id);
  static void Clear();
  static const std::vector<Notification>& GetWaiting();
  static void Load();  // called automatically on first use

  static inline std::function<void(const Notification&)> Shower;  // set if the program has a window; otherwise they go to the console
};

}  // namespace vantor::engine
