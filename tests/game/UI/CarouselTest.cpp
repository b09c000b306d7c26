/*
 * Checks a carousel whose items snap into a scroll view. SetUp builds the view, a stack with a
 * hidden pattern for the items, and a context with three of them; the view and each item are 300
 * wide. Tests then drag, call an item or wait, and read from the items' contexts which one is
 * snapped.
 */
#include "engine/Scene/World.h"
#include "engine/Widgets/Stack.h"
#include "game/Features/Features.h"
#include "game/UI/Widgets/HorizontalScrollRectSnap.h"
#include "tests/Support/Ui.h"

namespace vantor::ui {

struct PackagesContext : Context {
  Collection<Ptr<SnapItemContext>> Packages;
  FIELDS(PackagesContext, BASE(Context), Packages)
};

struct CarouselTest : testing::Test {
  void SetUp() override {
    RegisterFeatures();
    const auto view = SceneObject::Create("View");
    view->Add<ScrollView>()->Size = {300, 100};
    view->Get<ScrollView>()->Horizontal = true;
    view->Get<ScrollView>()->Vertical = false;
    const auto packages = SceneObject::Create("Packages", view);
    const auto stack = packages->Add<Stack>();
    stack->Direction = StackDirection::Right;
    stack->Anchor = {0, 0};
    stack->Spacing = 0;
    const auto pattern = SceneObject::Create("Package", packages);
    // The pattern itself stays hidden, so that it takes no place in the row beside the items of
    // the collection.
    pattern->SetActive(false);
    pattern->Add<ItemPattern>();
    pattern->Add<Widget>()->Size = {300, 100};
    carousel = packages->Add<HorizontalScrollRectSnap>();
    carousel->Path = "Packages";
    for (int i = 0; i < 3; ++i) context->Packages.Add(New<SnapItemContext>());
    view->Add<ContextHolder>()->SetContext(context);
    test::Ui::Step(.5f);
  }
  int GetSnapped() const {
    // Not a mere query: it lets a second pass first so that the movement can end. Tests on timing
    // must count that second. The result is -1 when no item is snapped.
    test::Ui::Step(1);
    for (int i = 0; i < 3; ++i)
      if (context->Packages[i]->IsSnapped) return i;
    return -1;
  }
  Ptr<PackagesContext> context = New<PackagesContext>();
  Ptr<HorizontalScrollRectSnap> carousel;
};

TEST_F(CarouselTest, RestsAtWholeItems) {
  EXPECT_EQ(GetSnapped(), 0);
  // Two thirds of an item to the left are enough to go on to the next, whose offset is its width
  // of 300.
  test::Ui::Drag("View", {-200, 0});
  EXPECT_EQ(GetSnapped(), 1);
  EXPECT_NEAR(carousel->GetObject().GetInParents<ScrollView>()->GetOffset().x, 300, 2);
  context->Packages[2]->OnSnapToTarget();
  EXPECT_EQ(GetSnapped(), 2);
}

TEST_F(CarouselTest, GoesOnByItself) {
  carousel->AutoChangeTime = 5;
  // With the game's time stopped the carousel must still go on.
  Time::SetScale(0);
  for (const int next : {1, 2, 0}) {
    // With the second in GetSnapped a round takes 5.2 seconds, just over AutoChangeTime, so each
    // round sees one change. After the last item it starts again at the first.
    test::Ui::Step(4.2f);
    EXPECT_EQ(GetSnapped(), next);
  }
}

}  // namespace vantor::ui
