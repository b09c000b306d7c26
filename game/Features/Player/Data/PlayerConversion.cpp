/*
 * Replaces overlong default names by a localized guest name with a number computed from the
 * player's id alone.
 */
#include "game/Features/Player/Data/PlayerConversion.h"

#include "engine/Binding/Texts.h"
#include "engine/Core/TextValue.h"
#include "game/Core/TextLength.h"

namespace vantor::player {

bool PlayerConversion::IsGuest(const std::string& name) { return core::GetTextLength(name) >= 31; }

std::string PlayerConversion::ToGuestIfNecessary(const std::string& name, int id) {
  if (!IsGuest(name)) return name;
  return engine::Texts::Get("Player.Default.Name") + (id == 0 ? "" : GetGeneratedGuestId(id));
}

std::string PlayerConversion::ToGuestIfNecessary(const std::string& name, const std::string& id) {
  return ToGuestIfNecessary(name, ParseNumber<int>(id).value_or(0));
}

// Reverses the id's bits, so that consecutive ids get very different numbers.
std::string PlayerConversion::GetGeneratedGuestId(int id) {
  constexpr int bits = 26;
  int reversed = 0;
  for (int i = 0; i < bits; ++i)
    if (id >> i & 1) reversed |= 1 << (bits - 1 - i);
  // Scales the 26 bits to 10000000 up to 99999999: id 1 gives 55000000, id 2 gives 32500000.
  // Higher bits of an id are ignored.
  return std::to_string(static_cast<int>(reversed / double((1 << bits) - 1) * 89'999'999 + 10'000'000));
}

}  // namespace vantor::player
