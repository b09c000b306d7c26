#include "engine/Binding/ContextHolder.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "tests/Support/Ui.h"

namespace vantor::engine {

using test::Ui;

struct Player : Context {
  Property<std::string> Name = std::string("Robin");
  FIELDS(Player, BASE(Context), Name)
};

struct ShopScreen : Context {
  Property<Ptr<engine::Player>> Player = New<engine::Player>();
  Property<int> Credits = 1200;
  Property<bool> CanBuy = true;
  std::string bought;
  void Buy(const std::string& what) {
    bought += what;
    Credits = Credits - 1000;
    CanBuy = Credits >= 1000;
  }
  FIELDS(ShopScreen, BASE(Context), Player, Credits, CanBuy, Buy)
};

struct WidgetsTest : ::testing::Test {
  void SetUp() override {
    World::Clear();
    Widgets::Register();
    Input::Register();
  }
  template <class T>
  Ptr<T> Make(std::string name, const Ptr<SceneObject>& parent = nullptr) {
    return SceneObject::Create(std::move(name), parent)->Add<T>();
  }
};

TEST_F(WidgetsTest, AWidgetStandsWhereItIsAnchored) {
  struct Case {
    glm::vec2 Size, Anchor, Stretch, Position;
    Rect Expected;
  };
  const Case cases[] = {
      {{200, 100}, {.5f, .5f}, {0, 0}, {0, 0}, {{540, 310}, {740, 410}}},
      {{200, 100}, {1, 0}, {0, 0}, {-20, 20}, {{1060, 20}, {1260, 120}}},
      {{-40, 60}, {.5f, 1}, {1, 0}, {0, 0}, {{20, 660}, {1260, 720}}},
  };
  for (const auto& [size, anchor, stretch, position, expected] : cases) {
    auto widget = Make<Widget>("w");
    widget->Size = size;
    widget->Anchor = anchor;
    widget->Stretch = stretch;
    widget->GetObject().SetLocalPosition({position, 0});
    Widgets::Layout();
    EXPECT_EQ(widget->GetArea(), expected);
  }
}

TEST_F(WidgetsTest, ScreensFollowTheirContextAndCallIt) {
  auto screen = New<ShopScreen>();
  World::Instantiate("../../tests/content/Shop")->Get<ContextHolder>()->SetContext(screen);
  World::Step(.1f);
  EXPECT_EQ(Ui::Text("Name"), "Robin has 1,200");
  screen->Player->Name = "Kim";
  EXPECT_EQ(Ui::Text("Name"), "Kim has 1,200");
  auto other = New<Player>();
  other->Name = "Sam";
  screen->Player = other;
  EXPECT_EQ(Ui::Text("Name"), "Sam has 1,200");
  Ui::Tap("Buy");
  EXPECT_EQ(screen->bought, "Truck");
  EXPECT_EQ(Ui::Text("Name"), "Sam has 200");
  Ui::Tap("Buy");  // greyed out now
  EXPECT_EQ(screen->bought, "Truck");
}

}  // namespace vantor::engine
