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

// Messages that reach the player at their time, also while the game is not in front. Those of an earlier run still come; what fell due
// between two runs is past.
class Notifications {
 public:
  static void Register();

  static int Schedule(const std::string& title, const std::string& text, double seconds);  // the id, which never occurs again
  static void Cancel(int id);
  static void Clear();
  static const std::vector<Notification>& GetWaiting();
  static void Load();  // reads what was stored, as the first use does by itself

  static inline std::function<void(const Notification&)> Shower;  // set by the program's window; without one the console tells them
};

}  // namespace vantor::engine
