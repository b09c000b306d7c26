#include "game/Shell/Startup/StartFailure.h"

#include "game/Core/Localization.h"

namespace vantor::shell {

// The texts may be among the damaged files.
std::string StartFailure::DescribeDamage() {
  static constexpr const char* key = "Error.GameDamaged";
  try {
    if (Localization::Exists(key)) return Localization::Get(key);
  } catch (const std::exception&) {
  }
  return "Some of the game's files are missing or damaged. Please install it again.";
}

}  // namespace vantor::shell
