#include "game/Features/Hourglass/Data/Wait.h"

#include "game/Core/PerGame.h"

namespace vantor::hourglass {

static PerGame<std::vector<Wait*>> waits;

Wait::Wait(std::function<void()> onGivenUp) : onGivenUp(std::move(onGivenUp)) { waits.push_back(this); }
Wait::~Wait() { std::erase(waits, this); }

bool Wait::IsOn() { return !waits.empty(); }

bool Wait::MayGiveUp() {
  return std::ranges::all_of(waits, [](const Wait* wait) { return bool(wait->onGivenUp); });
}

// Each ends with its owner's next step, or at once.
void Wait::GiveUp() {
  if (!MayGiveUp()) return;  // another wait has begun since it was offered
  std::vector<std::function<void()>> owners;
  for (const auto* wait : waits) owners.push_back(wait->onGivenUp);
  for (const auto& giveUp : owners) giveUp();
}

}  // namespace vantor::hourglass
