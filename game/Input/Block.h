#pragma once
#include "game/Core/EventManager.h"
#include "game/Input/Events/BlockEvent.h"

namespace vantor::input {

// Blocks the player's input, or the part of it that the event names, while it exists. Whoever blocks it holds one, and can't lift the block
// of anybody else.
class Block : public Object {
 public:
  using Kind = core::EventWith<bool>;

  Block(const Ptr<core::EventManager>& events, Kind kind);
  ~Block() override;

  static Ptr<Block> Begin(const Ptr<core::EventManager>& events, Kind kind = BlockEvent::BlockEverything) {
    return New<Block>(events, kind);
  }
  static void HoldFor(float realSeconds, const Ptr<core::EventManager>& events, Kind kind = BlockEvent::BlockEverything);

 private:
  bool IsOnlyOne() const;

  const Ref<core::EventManager> events;
  const Kind kind;
};

}  // namespace vantor::input
