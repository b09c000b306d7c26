#include "engine/Scene/World.h"
#include "game/Shell/GameContext.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::shell {

ENUM(Bell, Ring)

struct Screen : GameContext {
  int rings = 0, updates = 0;
  void SetEventListeners() override { Listen(Bell::Ring, &Screen::OnRing); }
  void OnRing() { ++rings; }
  void Update(float seconds) override {
    ++updates;
    GameContext::Update(seconds);
  }
};

struct Root : GameContext {
  Ptr<Screen> A = AddSubContext<Screen>(), B = AddSubContext<Screen>();
  Root() { B->SubContexts.push_back(A); }  // one context in two trees
};

TEST(GameContextTest, IsInitialisedOnceAndUpdatedOnceAFrame) {
  auto events = New<core::EventManager>();
  auto root = New<Root>();
  root->Init(events, nullptr);
  root->Init(events, nullptr);
  events->FireImmediately(Bell::Ring);
  EXPECT_EQ(root->A->rings, 1);

  World::Step(0.1f);
  root->Advance(0.1f);
  EXPECT_EQ(root->A->updates, 1);
  root->B->UpdateDisabled = true;
  World::Step(0.1f);
  root->Advance(0.1f);
  EXPECT_EQ(root->B->updates, 1);
  EXPECT_EQ(root->A->updates, 2);

  const auto a = root->A;
  root->DeInit();
  root->DeInit();
  events->FireImmediately(Bell::Ring);
  EXPECT_EQ(a->rings, 1);
}

}  // namespace vantor::shell
