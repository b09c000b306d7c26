#pragma once
#include <string>

namespace vantor::player {

// Players who never chose a name have a very long one: they are shown as guests with a number. Whoever knows that name can log in as them,
// so the services replace it in every answer, before anything can show, log or search it.
struct PlayerConversion {
  static bool IsGuest(const std::string& name);
  static std::string ToGuestIfNecessary(const std::string& name, int id);  // without a number if the id is 0, which means unknown
  static std::string ToGuestIfNecessary(const std::string& name, const std::string& id);
  static std::string GetGeneratedGuestId(int id);  // eight digits, the same on every device
};

}  // namespace vantor::player
