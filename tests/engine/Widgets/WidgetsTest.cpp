#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Cover.h"
#include "engine/Widgets/Grid.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "engine/Widgets/MessageBox.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Stack.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/Tween.h"
#include "engine/Widgets/WidgetTouches.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
#include "tests/Support/GalleryScreen.h"
#include "tests/Support/Haste.h"
#include "tests/Support/TestContent.h"
#include "tests/Support/Ui.h"

namespace vantor::engine {

using test::GalleryScreen, test::GalleryVehicle, test::Ui;

struct WidgetsTest : ::testing::Test {
  test::TestContent content;
  Ptr<GalleryScreen> screen = New<GalleryScreen>();

  void SetUp() override {
    World::Clear();
    Widgets::Register();
    Input::Register();
    Ui::SetScreen({1280, 720});
  }
  void Open(const std::string& scene) {
    for (const auto& root : World::LoadNow(scene, LoadMode::Additive)->GetRoots()) root->GetOrAdd<ContextHolder>()->SetContext(screen);
    Ui::Step(.5f);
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

TEST_F(WidgetsTest, ABrokenWidgetSpoilsNoOther) {
  struct Broken : Panel {
    bool CanMeasure = false;
    glm::vec2 Measure(glm::vec2 around) const override { return CanMeasure ? Size : throw Error("broken"); }
    void Paint(DrawList&) const override { throw Error("broken"); }
  };
  const auto broken = Make<Broken>("broken", &Make<Panel>("frame")->GetObject());
  const auto whole = Make<Label>("whole");
  whole->Text = "Hello";
  for (const bool canMeasure : {false, true}) {
    broken->CanMeasure = canMeasure;
    DrawList list;
    Ui::Step();
    Widgets::Paint(list);
    const auto isText = [](const DrawCommand& command) { return std::holds_alternative<TextShape>(command); };
    EXPECT_EQ(std::ranges::count_if(list.Commands, isText), 1);
  }
}

TEST_F(WidgetsTest, TheTopmostCoverHidesAllBelowItWhicheverCameFirst) {
  const auto countTexts = [] {
    DrawList list;
    Ui::Step();
    Widgets::Paint(list);
    return std::ranges::count_if(list.Commands, [](const DrawCommand& command) { return std::holds_alternative<TextShape>(command); });
  };
  std::vector<Ptr<Cover>> covers;
  for (const auto* order : {"dialog", "loading", "window"}) {
    const auto& cover = covers.emplace_back(Make<Cover>(order));
    cover->Order = order;
    Make<Label>("text", &cover->GetObject())->Text = order;
  }
  for (const auto& cover : covers) {
    EXPECT_EQ(countTexts(), 1) << cover->Order;
    cover->GetObject().SetActive(false);
  }
  EXPECT_EQ(countTexts(), 0);
}

TEST_F(WidgetsTest, TouchesFindTheTopmostWidgetAlsoWhenItIsTurnedAndClipped) {
  auto back = Make<Panel>("back"), window = Make<Panel>("window");
  back->Stretch = {1, 1};
  window->Size = {400, 100};
  window->Clip = true;
  window->GetObject().SetLocalRotation(glm::angleAxis(glm::radians(90.f), glm::vec3(0, 0, 1)));
  auto inner = Make<Panel>("inner", &window->GetObject());
  inner->Size = {100, 1000};
  Widgets::Layout();
  EXPECT_EQ(Widgets::Find({640, 360}), inner);
  EXPECT_EQ(Widgets::Find({640, 360 + 150}), window);
  EXPECT_EQ(Widgets::Find({640 + 150, 360}), back);
  back->Order = "dialog";
  Widgets::Layout();
  EXPECT_EQ(Widgets::Find({640, 360}), back);
  back->Touchable = false;
  Widgets::Layout();
  EXPECT_EQ(Widgets::Find({640, 360}), inner);
}

TEST_F(WidgetsTest, AWindowWorksUnderTheFinger) {
  Open("GalleryWindow");
  EXPECT_EQ(Ui::Text("Banner"), "Fire station");
  EXPECT_EQ(Ui::Text("Row"), "Ladder truck");

  Ui::Tap("Buy");
  Ui::Tap("Buy");
  EXPECT_EQ(screen->Credits, 12250);
  Ui::Tap("Buy");  // grey by now
  EXPECT_EQ(screen->Credits, 12250);

  auto list = World::Find<ScrollView>();
  EXPECT_FLOAT_EQ(list->GetNormalizedPosition().y, 1);
  Ui::Drag("Row/Title", {0, -2000});  // begins on a row and goes beyond the end
  Ui::Step(2);
  EXPECT_FLOAT_EQ(list->GetNormalizedPosition().y, 0);
  EXPECT_EQ(screen->Credits, 12250);

  Ui::Tap("OptionsTab");
  EXPECT_FALSE(Ui::IsShown("ShopTab/Selected"));
  EXPECT_FALSE(Ui::IsShown("Shop"));
  Ui::Tap("Vibration/Toggle");
  EXPECT_TRUE(screen->Vibration);
  Ui::Drag("Music/Slider", {2000, 0});
  EXPECT_FLOAT_EQ(screen->Music, 1);
  screen->Music = .25f;
  Ui::Type("Rows/Language/Name", "Größter Löschzug der Stadt");
  EXPECT_EQ(screen->NewName.Get(), "Größter Löschzug");  // 16 letters
  const auto field = Ui::Find("Rows/Language/Name");
  Ui::Tap(field->ToScreen({field->GetArea().Min.x + 18, field->GetArea().Centre().y}));  // before the first letter
  Ui::Press("Delete");
  EXPECT_EQ(screen->NewName.Get(), "rößter Löschzug");
  Ui::Press("Ctrl+A");
  TextInput::GetFocused()->Type("Rüst\nwagen");  // pasted
  EXPECT_EQ(screen->NewName.Get(), "Rüstwagen");
  Ui::Press("Escape");
  EXPECT_FALSE(TextInput::GetFocused());
  EXPECT_FALSE(Input::IsKeyPressed("Escape")) << "would close the window as well";
  Ui::Press("Escape");
  EXPECT_TRUE(Input::IsKeyPressed("Escape"));
  Ui::Tap("Language/List");
  Ui::Tap(Ui::Find("PopupMenu/Panel")->GetScreenCentre() + glm::vec2(0, 20));
  EXPECT_EQ(screen->Language.Get(), "Deutsch");
  Ui::Tap("Close");
  EXPECT_FALSE(Ui::IsShown("Window"));
}

TEST_F(WidgetsTest, AFieldShowsNoMoreThanCouldBeTypedIntoIt) {
  const auto field = Make<TextInput>("Description");
  field->Limit = 140;
  field->SetInput("Night\nshift" + std::string(100'000, 'W'));
  EXPECT_EQ(field->Text, "Nightshift" + std::string(130, 'W'));
}

struct Clicks : Object {
  int Count = 0;
  void OnClicked() { ++Count; }
};

TEST_F(WidgetsTest, ATouchStopsAFlungListAndPressesNothing) {
  const auto list = Make<ScrollView>("List");
  list->Size = {400, 400};
  const auto row = Make<Button>("Row", &list->GetObject());
  row->Size = {400, 5000};
  const auto clicks = New<Clicks>();
  row->Clicked.Add(clicks.Get(), &Clicks::OnClicked);
  Ui::Step();

  Ui::Drag("List", {0, -150});
  const auto thrown = list->GetOffset();
  Ui::Step(.2f);
  EXPECT_GT(list->GetOffset().y, thrown.y + 20);
  Ui::Touch(TouchPhase::Began, {640, 360});
  const auto caught = list->GetOffset();
  Ui::Step(.2f);
  Ui::Touch(TouchPhase::Ended, {640, 360});
  EXPECT_EQ(list->GetOffset(), caught);
  EXPECT_EQ(clicks->Count, 0);
  Ui::Tap("List");
  EXPECT_EQ(clicks->Count, 1);
}

// Closes or opens another widget.
struct Door : Object {
  Ptr<Widget> Window;
  void OnClicked() { Window->GetObject().SetActive(!Window->GetObject().IsSwitchedOn()); }
};

TEST_F(WidgetsTest, FurtherTapsInHasteReachNothingThatTheFirstHasBroughtToLight) {
  const auto behind = Make<Button>("Behind"), close = Make<Button>("Close");
  behind->Size = close->Size = {100, 100};
  const auto door = New<Door>();
  door->Window = close;
  close->Clicked.Add(door.Get(), &Door::OnClicked);
  const auto clicks = New<Clicks>();
  behind->Clicked.Add(clicks.Get(), &Clicks::OnClicked);
  Ui::Step();

  const glm::vec2 place(640, 360);
  for (int tap = 0; tap < 3; ++tap) test::TapInHaste(place);
  EXPECT_EQ(clicks->Count, 0);
  Ui::Step(.4f);
  for (int tap = 0; tap < 3; ++tap) test::TapInHaste(place);
  EXPECT_EQ(clicks->Count, 3);
  RawInput twice{.ScreenSize = Widgets::GetScreenSize()};
  for (const auto phase : {TouchPhase::Began, TouchPhase::Ended, TouchPhase::Began, TouchPhase::Ended})
    twice.Touches.push_back({0, phase, place});
  Input::Feed(twice);
  Ui::Step();
  EXPECT_EQ(clicks->Count, 4) << "one a frame";
  close->GetObject().SetActive(true);
  test::TapInHaste(place);
  EXPECT_TRUE(close->IsActive()) << "opened under the finger";
}

TEST_F(WidgetsTest, ATapInHasteReachesOnlyWhatWasThereBeforeTheLast) {
  const auto open = Make<Button>("Open"), neighbour = Make<Button>("Neighbour"), behind = Make<Button>("Behind");
  const auto window = Make<Button>("Window");
  for (const auto& button : {open, neighbour, behind, window}) button->Size = {100, 100};
  neighbour->GetObject().SetLocalPosition({200, 0, 0});
  for (const auto& button : {behind, window}) button->GetObject().SetLocalPosition({-200, 0, 0});
  const auto door = New<Door>();
  door->Window = window;
  window->GetObject().SetActive(false);
  open->Clicked.Add(door.Get(), &Door::OnClicked);
  const auto clicks = New<Clicks>();
  for (const auto& button : {neighbour, behind, window}) button->Clicked.Add(clicks.Get(), &Clicks::OnClicked);
  Ui::Step();

  const glm::vec2 centre(640, 360), left(440, 360), right(840, 360);
  test::TapInHaste(centre);
  test::TapInHaste(left);
  EXPECT_EQ(clicks->Count, 0) << "the window has just opened there";
  test::TapInHaste(right);
  EXPECT_EQ(clicks->Count, 1) << "the neighbour was there all the time";
  Ui::Step(.4f);
  test::TapInHaste(left);
  EXPECT_EQ(clicks->Count, 2);
  test::TapInHaste(centre);
  test::TapInHaste(left);
  EXPECT_EQ(clicks->Count, 2) << "the window has just closed there";

  Ui::Step(.4f);
  open->Toggles = true;
  for (int tap = 0; tap < 3; ++tap) test::TapInHaste(centre);
  EXPECT_TRUE(window->IsActive()) << "the further taps would only undo the first";
}

TEST_F(WidgetsTest, AWindowThatLosesTheFocusReleasesItsButtons) {
  const auto button = Make<Button>("Button");
  button->Size = {100, 100};
  const auto clicks = New<Clicks>();
  button->Clicked.Add(clicks.Get(), &Clicks::OnClicked);
  Ui::Step();
  Ui::Touch(TouchPhase::Began, {640, 360});
  EXPECT_TRUE(button->IsPressed());
  Input::Feed({.Notices = {WindowNotice::FocusLost}});
  Ui::Step();
  EXPECT_FALSE(button->IsPressed());
  Ui::Touch(TouchPhase::Ended, {640, 360});
  EXPECT_EQ(clicks->Count, 0);
}

TEST_F(WidgetsTest, AButtonIsHitUpToItsEdge) {
  const auto button = Make<Button>("Button");
  button->Style = "round.blue";
  button->Size = {400, 60};
  const auto clicks = New<Clicks>();
  button->Clicked.Add(clicks.Get(), &Clicks::OnClicked);
  Ui::Step();
  const glm::vec2 edge = button->GetScreenArea().Min + 1.f;
  Ui::Touch(TouchPhase::Began, edge);
  Ui::Step(.1f);
  EXPECT_LT(button->GetBounce(), 1);
  Ui::Touch(TouchPhase::Ended, edge);
  EXPECT_EQ(clicks->Count, 1) << "although it shrinks";
  for (const auto& [slip, count] : {std::pair(5.f, 2), std::pair(40.f, 2)}) {
    Ui::Step(.4f);
    Ui::Touch(TouchPhase::Began, edge);
    Ui::Touch(TouchPhase::Moved, edge - slip);
    Ui::Touch(TouchPhase::Ended, edge - slip);
    EXPECT_EQ(clicks->Count, count) << "the finger has slipped by " << slip;
  }
  Ui::Step(.4f);
  Ui::Touch(TouchPhase::Began, edge);
  button->GetObject().SetLocalPosition({0, 100, 0});  // as in a list that has grown above it
  Ui::Touch(TouchPhase::Ended, edge);
  EXPECT_EQ(clicks->Count, 3) << "although it has moved away";
}

TEST_F(WidgetsTest, ItemsComeAndGoWithTheirCollection) {
  Open("GalleryHud");
  const auto& shown = World::FindObject("Vehicles")->GetChildren();
  EXPECT_EQ(shown.size(), 6u);  // and the pattern
  screen->Vehicles.Insert(1, New<GalleryVehicle>("Motorcycle", "", "", 1));
  EXPECT_TRUE(shown.at(2)->IsActive());
  EXPECT_EQ(shown.at(2)->Get<ContextHolder>()->GetContext(), screen->Vehicles[1]);
  screen->Vehicles.RemoveAt(0);
  Ui::Step();
  EXPECT_EQ(Ui::Text("Vehicles/Vehicle/Name"), "Motorcycle");
}

// From 4:3 to 20:9 nothing leaves the screen or lies on a neighbour.
TEST_F(WidgetsTest, ScreensHoldInEveryFormat) {
  Open("GalleryHud");
  for (glm::vec2 size : {glm::vec2(1280, 960), glm::vec2(1280, 720), glm::vec2(1600, 720)}) {
    Ui::SetScreen(size);
    std::vector<Ptr<Widget>> buttons;
    for (const auto& button : World::FindAll<Button>()) buttons.push_back(button);
    for (const auto& a : buttons) {
      EXPECT_EQ(a->GetArea(), a->GetArea().Cut({{0, 0}, size})) << a->GetObject().GetPath();
      for (const auto& b : buttons) {
        const auto shared = a->GetArea().Cut(b->GetArea()).Size();
        EXPECT_TRUE(a == b || shared.x <= 0 || shared.y <= 0) << a->GetObject().GetPath() << " " << b->GetObject().GetPath();
      }
    }
  }
}

TEST_F(WidgetsTest, TweensRunInRealTimeAndStartAnew) {
  auto widget = Make<Panel>("w");
  Time::SetScale(0);
  auto tween = ScaleTween::Start(widget->GetObject(), 1, 1, 3);
  tween->Ease = TweenEase::Linear;
  Ui::Step(.5f);
  EXPECT_NEAR(widget->GetObject().GetLocalScale().x, 2, .1f);
  EXPECT_EQ(ScaleTween::Start(widget->GetObject(), 1, 5, 6), tween);
  EXPECT_EQ(widget->GetObject().GetLocalScale().x, 5);
  Ui::Step(1.1f);
  EXPECT_EQ(widget->GetObject().GetLocalScale().x, 6);
  EXPECT_FALSE(tween->IsPlaying());
}

TEST_F(WidgetsTest, ATweenTurnsOnAfterWeeksOfPlay) {
  auto tween = ScaleTween::Start(Make<Panel>("w")->GetObject(), 4, 0, 1);
  tween->Ease = TweenEase::Linear;
  tween->Loop = TweenLoop::Repeat;
  World::Step(2e6f);
  for (int i = 0; i < 60; ++i) World::Step(1 / 60.f);
  EXPECT_NEAR(tween->GetObject().GetLocalScale().x, .25f, .01f);
}

TEST_F(WidgetsTest, WhatSlidesInTakesNoTouchOnItsWay) {
  const auto behind = Make<Button>("Behind"), coming = Make<Button>("Coming");
  behind->Size = coming->Size = {100, 100};
  MoveTween::Start(coming->GetObject(), .3f, {-10, 0}, {0, 0});
  Ui::Step();
  EXPECT_EQ(Widgets::Find({640, 360}), behind);
  Ui::Step(.4f);
  EXPECT_EQ(Widgets::Find({640, 360}), coming);
}

TEST_F(WidgetsTest, AMessageStaysUntilItIsClosed) {
  int closed = 0;
  MessageBox::Show("Harbour", "The crane is on fire.", [&] { ++closed; });
  World::LoadNow("GalleryHud", LoadMode::Single);
  Ui::Step(.5f);
  EXPECT_EQ(Ui::Text("Content/Text"), "The crane is on fire.");
  Ui::Tap("Content/Okay");
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(Ui::IsShown("MessageBox"));
}

TEST_F(WidgetsTest, BadgesFollowTheirPlaceInTheScene) {
  auto camera = SceneObject::Create("camera");
  camera->Tag = "MainCamera";
  camera->SetPosition({0, 0, -10});
  camera->Add<Camera>();
  auto badge = Make<WorldWidget>("badge");
  badge->Size = {40, 40};
  badge->Distance = 12;
  const auto halfWidthAt = [&](float fieldOfView) {
    camera->Get<Camera>()->FieldOfView = fieldOfView;
    Widgets::Layout();
    return 640 - badge->ToScreen(badge->GetArea().Min).x;
  };
  EXPECT_NEAR(halfWidthAt(54), 24, .01f);  // nearer than its distance
  EXPECT_NEAR(halfWidthAt(48), 27.5f, .1f);
  EXPECT_NEAR(halfWidthAt(20), 30, .01f);  // the limit
  EXPECT_LT(glm::distance(badge->GetScreenCentre(), glm::vec2(640, 360)), .01f);
  badge->GetObject().SetPosition({1, 1, 0});
  Widgets::Layout();
  EXPECT_GT(badge->GetScreenCentre().x, 641);
  EXPECT_LT(badge->GetScreenCentre().y, 359);

  badge->Clearance = 80;
  EXPECT_EQ(badge->GetGroup().Opacity, 1);
  badge->GetObject().SetPosition({1, 1.6f, 0});  // under the controls at the upper edge
  Widgets::Layout();
  EXPECT_EQ(badge->GetGroup().Opacity, 0);
  badge->GetObject().SetPosition({1, 1, 0});

  const auto icon = Make<Button>("icon", &badge->GetObject());
  icon->Stretch = {1, 1};
  Widgets::Layout();
  EXPECT_EQ(Widgets::Find(badge->GetScreenCentre()), icon);
  EXPECT_FALSE(WidgetTouches::TurnWheel(badge->GetScreenCentre(), 1)) << "the scene can be zoomed";
  WidgetTouches::Begin(1, badge->GetScreenCentre(), icon, true);
  EXPECT_FALSE(WidgetTouches::Move(1, badge->GetScreenCentre() + glm::vec2(30, 0))) << "and moved";

  auto hud = Make<Button>("hud");
  hud->Stretch = {1, 1};
  hud->Order = "hud";
  Widgets::Layout();
  EXPECT_EQ(Widgets::Find(badge->GetScreenCentre()), hud);
  EXPECT_TRUE(WidgetTouches::TurnWheel(badge->GetScreenCentre(), 1));
}

struct Ladder : Context {
  Collection<int> Ranks;
  FIELDS(Ladder, BASE(Context), Ranks)
};

TEST_F(WidgetsTest, ALongListHasObjectsOnlyForTheRowsInView) {
  const auto view = Make<ScrollView>("View");
  view->Size = {400, 300};
  const auto grid = Make<Grid>("Rows", &view->GetObject());
  grid->Stretch = {1, 0};
  grid->Anchor = grid->Spacing = {0, 0};
  grid->Cell = {0, 100};
  grid->Columns = 1;
  auto& pattern = Make<Widget>("Row", &grid->GetObject())->GetObject();
  pattern.Get<Widget>()->Stretch = {1, 1};
  pattern.Add<ItemPattern>();
  pattern.SetActive(false);
  const auto rows = grid->GetObject().Add<LazyItemsBinding>();
  rows->Path = "Ranks";
  const auto ladder = New<Ladder>();
  for (int rank = 0; rank < 1000; ++rank) ladder->Ranks.Add(rank);
  view->GetObject().Add<ContextHolder>()->SetContext(ladder);
  const auto shownNextFrame = [&] {
    Ui::Step();
    std::vector<int> ranks;
    for (const auto& row : grid->GetInner())
      ranks.push_back(As<ItemContext>(row->GetObject().Get<ContextHolder>()->GetContext())->Value.As<int>());
    return ranks;
  };

  EXPECT_EQ(shownNextFrame(), (std::vector{0, 1, 2}));
  view->SetOffset({0, 50'050});
  EXPECT_EQ(shownNextFrame(), (std::vector{500, 501, 502, 503}));
  view->SetOffset({0, 49'900});
  EXPECT_EQ(shownNextFrame(), (std::vector{499, 500, 501}));
  EXPECT_EQ(grid->GetInner().front()->GetArea(), (Rect{{440, 210}, {840, 310}}));

  ladder->Ranks.RemoveAt(500);
  ladder->Ranks.Insert(0, -1);
  EXPECT_EQ(shownNextFrame(), (std::vector{498, 499, 501}));
  EXPECT_EQ(rows->Reveal(999)->Get<Widget>()->GetArea().Max, view->GetArea().Max);

  ladder->Ranks.Assign(std::vector{7, 8});
  EXPECT_EQ(shownNextFrame(), (std::vector{7, 8}));
}

}  // namespace vantor::engine
