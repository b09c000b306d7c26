#include "game/Input/Block.h"

namespace vantor::input {

TEST(BlockTest, TheInputIsFreeOnceNobodyBlocksIt) {
  struct Listener : Object {
    std::vector<bool> Heard;
    void OnBlock(bool isBlocked) { Heard.push_back(isBlocked); }
  };
  const auto events = New<core::EventManager>();
  const auto listener = New<Listener>();
  events->RegisterListener({BlockEvent::BlockEverything, listener.Get(), &Listener::OnBlock});
  auto first = Block::Begin(events), second = Block::Begin(events);
  const auto ofGestures = Block::Begin(events, BlockEvent::BlockAllGestures);
  first = nullptr;
  EXPECT_EQ(listener->Heard, (std::vector<bool>{true}));
  second = nullptr;
  EXPECT_EQ(listener->Heard, (std::vector<bool>{true, false}));
}

}  // namespace vantor::input
