#include "game/Input/Block.h"

#include "game/Core/PerGame.h"
#include "game/Shell/WindowManager.h"

namespace vantor::input {

static PerGame<std::vector<const Block*>> held;

Block::Block(const Ptr<core::EventManager>& events, Kind kind) : events(events), kind(kind) {
  held.push_back(this);
  if (IsOnlyOne()) events->FireImmediately(kind, true);
}

Block::~Block() {
  const bool wasOnlyOne = IsOnlyOne();
  if (std::erase(held, this) > 0 && wasOnlyOne && events) Protect(*this, [this] { events->FireImmediately(kind, false); });
}

bool Block::IsOnlyOne() const {
  return std::ranges::count_if(held, [this](const Block* other) { return other->kind == kind; }) == 1;
}

static Routine Hold(Ptr<Block> block, float realSeconds) { co_await RealSeconds(realSeconds); }

void Block::HoldFor(float realSeconds, const Ptr<core::EventManager>& events, Kind kind) {
  shell::WindowManager::Instance->StartRoutine(Hold(New<Block>(events, kind), realSeconds));
}

}  // namespace vantor::input
