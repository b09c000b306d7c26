#include "engine/Scene/World.h"
#include "game/Features/Features.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::shell {

using ui::InformationWindowContext;

struct WindowManagerTest : testing::Test {
  void SetUp() override {
    RegisterFeatures();
    manager = SceneObject::Create("Manager")->Add<WindowManager>();
  }
  Ptr<Window> OpenChild(const Ptr<Window>& parent) {
    auto window = manager->OpenWindow("FatalError", New<InformationWindowContext>(), parent,
                                      [this](const Value& value) { closedWith.push_back(value); });
    World::Step(.1f);
    return window;
  }
  Ptr<WindowManager> manager;
  std::vector<Value> closedWith;
};

TEST_F(WindowManagerTest, AWindowIsOpenOnceAndItsObjectsAreUsedAgain) {
  const auto first = manager->OpenWindow("Information", New<InformationWindowContext>());
  EXPECT_EQ(manager->OpenWindow("Information", New<InformationWindowContext>()), first);
  EXPECT_FALSE(first->Loaded);
  World::Step(.1f);
  ASSERT_TRUE(first->Loaded);
  const Ref<WindowRoot> root = first->Root;

  EXPECT_TRUE(manager->CloseWindow(first));
  EXPECT_FALSE(manager->CloseWindow(first));
  EXPECT_FALSE(root->GetObject().IsActive());
  const auto again = manager->OpenWindow("Information", New<InformationWindowContext>());
  EXPECT_TRUE(again->Loaded);
  EXPECT_EQ(again->Root, root);

  manager->CloseWindow(again);
  manager->RemoveDisableUIScene("Information");
  World::Step(.1f);
  EXPECT_FALSE(root);
}

TEST_F(WindowManagerTest, AChildStandsForItsParentsUntilItGoesBack) {
  auto model = New<InformationWindowContext>();
  const auto parent = manager->OpenWindow("Information", model);
  World::Step(.1f);
  auto child = OpenChild(parent);
  EXPECT_FALSE(parent->Root->GetObject().IsActive());
  manager->GoBack(child, 1);
  EXPECT_TRUE(parent->Root->GetObject().IsActive());

  child = OpenChild(parent);
  child->PausePlay();
  EXPECT_EQ(Time::GetScale(), 0);
  manager->CloseWindow(child, 2);
  EXPECT_TRUE(manager->GetWindows().empty());
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_THAT(closedWith, testing::ElementsAre(Value(1), Value(2)));
}

TEST_F(WindowManagerTest, AWindowThatIsStillLoadingClosesAfterwards) {
  manager->OpenWindow("Information", New<InformationWindowContext>(), nullptr, [this](const Value& value) { closedWith.push_back(value); });
  EXPECT_TRUE(manager->CloseWindow(manager->GetWindow("Information"), 3));
  World::Step(.1f);
  EXPECT_TRUE(manager->GetWindows().empty());
  EXPECT_THAT(closedWith, testing::ElementsAre(Value(3)));
}

TEST_F(WindowManagerTest, AWindowThatCannotBeLoadedIsNotInTheWay) {
  manager->OpenWindow("Nowhere");
  World::Step(.1f);
  EXPECT_TRUE(manager->GetWindows().empty());
}

}  // namespace vantor::shell
