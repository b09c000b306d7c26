/*
 * Binds small recording behaviours to contexts by path and compares what they were told with what
 * the contexts hold. The fixture puts a ContextHolder on an object named screen, Bind hangs a
 * binding on a child of it, and SetContext on the holder then feeds every binding below. Gauge and
 * Roll write down each call they get, while the console sink gathers error messages, so a test can
 * check both the order and the absence of calls.
 */
#include "engine/Binding/ItemsBinding.h"
#include "engine/Binding/TypedBindings.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

using ::testing::ElementsAre, ::testing::HasSubstr;

namespace binding_test {

struct Crew : Context {
  Property<int> Strength = 4;
  Collection<Ptr<Context>> Members;
  FIELDS(Crew, BASE(Context), Strength, Members)
};
struct Station : Context {
  // The type is written with its namespace because the member of the same name hides it inside
  // this struct.
  Property<Ptr<binding_test::Crew>> Crew;
  // A plain pointer tells nobody when it changes, so the tests set it before they hand the station
  // to the holder.
  Ptr<Station> Next;
  Property<int> Limit = 8;
  FIELDS(Station, BASE(Context), Crew, Next, Limit)
};

struct Gauge : BoundedBinding {
  std::vector<double> Shown;
  void ApplyNewCustomBoundsValue(double part) override { Shown.push_back(part); }
  FIELDS(Gauge, BASE(BoundedBinding))
};

// Mirrors a collection purely from the calls it gets, so a missed, doubled or misplaced call shows
// up as a difference in Shown.
struct Roll : CollectionBinding {
  std::vector<Value> Shown;
  std::function<void()> WhenNext;
  void OnItemInserted(const Value& item, int index) override {
    Shown.insert(Shown.begin() + index, item);
    // Emptied before the call, so an insertion caused by the call itself does not run it again.
    if (const auto call = std::exchange(WhenNext, nullptr)) call();
  }
  void OnItemRemoved(int index) override { Shown.erase(Shown.begin() + index); }
  FIELDS(Roll, BASE(CollectionBinding))
};

}  // namespace binding_test
using namespace binding_test;

struct BindingTest : ::testing::Test {
  Ptr<ContextHolder> holder;
  Ptr<Station> station = New<Station>();
  std::vector<std::string> errors;

  void SetUp() override {
    // The world is shared by all tests, so objects left by the one before must go first.
    World::Clear();
    holder = SceneObject::Create("screen")->Add<ContextHolder>();
  }
  // Declared after errors, which it writes to, so it is also destroyed before it.
  const ConsoleSink sink{[this](ConsoleLevel level, std::string_view text) {
    if (level == ConsoleLevel::Error) errors.emplace_back(text);
  }};
  template <class T>
  Ptr<T> Bind(const std::string& path) {
    auto binding = New<T>();
    // The path is set before the behaviour joins its object, so it is there from the first moment
    // the binding can look for a context.
    binding->Path = path;
    SceneObject::Create("part", &holder->GetObject())->Add(Ptr<Behaviour>(binding));
    return binding;
  }
};

TEST_F(BindingTest, PathsFollowExchangedContexts) {
  auto gauge = Bind<Gauge>("Next.Crew.Strength");
  gauge->MaxPath = "Limit";
  station->Next = New<Station>();
  holder->SetContext(station);
  EXPECT_THAT(std::exchange(gauge->Shown, {}), ElementsAre(0));  // there is no crew yet
  auto first = New<Crew>(), second = New<Crew>();
  second->Strength = 6;
  station->Next->Crew = first;
  station->Next->Crew = second;
  first->Strength = 1;
  station->Limit = 12;
  // The shares are 4/8 for the first crew, 6/8 for the second and 6/12 after the new limit. The
  // change to the first crew adds nothing, since it was already exchanged.
  EXPECT_THAT(std::exchange(gauge->Shown, {}), ElementsAre(.5, .75, .5));
  holder->SetContext(nullptr);
  second->Strength = 7;
  EXPECT_THAT(gauge->Shown, ElementsAre());
  EXPECT_THAT(errors, ElementsAre());
}

TEST_F(BindingTest, SwitchedOffObjectsAreBoundToo) {
  auto gauge = Bind<Gauge>("Limit");
  gauge->Max = 10;
  // Switched off before the context arrives, yet the gauge must still receive 8/10.
  gauge->GetObject().SetActive(false);
  holder->SetContext(station);
  EXPECT_THAT(gauge->Shown, ElementsAre(.8));
}

TEST_F(BindingTest, AWrongPathNamesItsPlace) {
  Bind<Gauge>("Next.Crw.Strength");
  station->Next = New<Station>();
  holder->SetContext(station);
  EXPECT_THAT(errors, ElementsAre("screen/part: Gauge \"Next.Crw.Strength\": Station lists no Crw in its FIELDS"));
}

// The second list hears of the new member after the first has already changed everything.
TEST_F(BindingTest, TheFirstToHearOfAnItemMayRemoveItAgain) {
  const auto first = Bind<Roll>("Crew.Members"), second = Bind<Roll>("Crew.Members");
  const auto crew = New<Crew>();
  station->Crew = crew;
  holder->SetContext(station);
  crew->Members.Add(New<Context>());
  // Both lists show item 0 when item 1 arrives. The first list removes it again while the second
  // has yet to hear of it, and the second must still end with item 0 alone.
  first->WhenNext = [&] { crew->Members.RemoveAt(1); };
  crew->Members.Add(New<Context>());
  EXPECT_THAT(second->Shown, ElementsAre(Value(crew->Members[0])));
  first->WhenNext = [&] { crew->Members.RemoveAt(0); };
  crew->Members.Add(New<Context>());
  EXPECT_THAT(second->Shown, ElementsAre(Value(crew->Members[0])));
  first->WhenNext = [&] { holder->SetContext(nullptr); };
  crew->Members.Add(New<Context>());
  // Shown shrinks only through OnItemRemoved, so losing the context in the middle of an insertion
  // must still take back every item that was shown.
  EXPECT_THAT(second->Shown, ElementsAre());
}

TEST_F(BindingTest, ItemsChooseTheirPatternByClassAndPlace) {
  auto items = Bind<ItemsBinding>("Crew.Members");
  auto add = [&](std::string name, std::string type, int index) {
    auto pattern = SceneObject::Create(std::move(name), &items->GetObject());
    // Patterns stay switched off, so names() sees only the objects made from them.
    pattern->SetActive(false);
    auto rule = pattern->Add<ItemPattern>();
    rule->Class = std::move(type);
    rule->Index = index;
  };
  // An empty class fits any item and index -1 any place. The station at 0 therefore takes "first",
  // the one at 1 "station", and the crew at 2 falls through to "other".
  add("first", "", 0);
  add("station", "Station", -1);
  add("other", "", -1);
  station->Crew = New<Crew>();
  holder->SetContext(station);
  // Refers into the crew, so it must not be used once the station lets go of that crew below.
  auto& members = station->Crew->Members;
  for (int i = 0; i < 2; ++i) members.Add(New<Station>());
  members.Add(New<Crew>());
  auto names = [&] {
    std::vector<std::string> shown;
    for (const auto& child : items->GetObject().GetChildren())
      if (child->IsActive()) shown.push_back(child->Name);
    return shown;
  };
  EXPECT_THAT(names(), ElementsAre("first", "station", "other"));
  members.RemoveAt(1);
  EXPECT_THAT(names(), ElementsAre("first", "other"));
  station->Crew = nullptr;
  EXPECT_THAT(names(), ElementsAre());
}

}  // namespace vantor::engine
