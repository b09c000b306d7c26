#pragma once
#include <string>

namespace vantor::player {

// Players who never chose a name have a very long one: they are shown as guests with a number. Whoever knows that name can log in as them.
struct PlayerConversion {
  static bool IsGuest(const std::string& name);
  static std::string ToGuestIfNecessary(const std::string& name, int id);
  static std::string ToGuestIfNecessary(const std::string& name, const std::string& id);  // unchanged if the id is not a number
  static std::string GetGeneratedGuestId(int id);                                         // eight digits, the same on every device
};

}  // namespace vantor::player
