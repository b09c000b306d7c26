/*
 * Checks when the world calls its behaviours and routines, and in what order. Recorders append
 * their label and the callback's name to one shared list, which the tests take and empty between
 * steps. Waking and enabling happen as soon as an active object gets its behaviour, while
 * starting, updating and continuing routines are left to World::Step. Other tests cover
 * destruction, errors, placement in the tree and copying.
 */
#include "engine/Scene/World.h"

namespace vantor::engine {

// Shared by the recorders and the routines below, so that their calls end up in one order. SetUp
// clears it for each test.
static std::vector<std::string> calls;

struct Recorder : Behaviour {
  std::string Label;
  void Note(const std::string& what) { calls.push_back(Label + "." + what); }
  void OnWake() override { Note("wake"); }
  void OnEnable() override { Note("enable"); }
  void OnStart() override { Note("start"); }
  void OnUpdate() override { Note("update"); }
  void OnDisable() override { Note("disable"); }
  void OnDestroy() override { Note("destroy"); }
  FIELDS(Recorder, BASE(Behaviour), Label)
};

struct Early : Recorder {
  // Lower numbers run first, so this one starts and updates ahead of a plain Recorder even if it
  // was made later.
  int GetExecutionOrder() const override { return -10; }
  FIELDS(Early, BASE(Recorder))
};

struct WorldTest : ::testing::Test {
  void SetUp() override {
    World::Clear();
    calls.clear();
  }
  template <class T = Recorder>
  Ptr<T> Make(const std::string& label, const Ptr<SceneObject>& parent = nullptr) {
    auto behaviour = New<T>();
    // Has to come before Add, which may wake the behaviour at once and so note the label.
    behaviour->Label = label;
    SceneObject::Create(label, parent)->Add(Ptr<Behaviour>(behaviour));
    return behaviour;
  }
  std::vector<std::string> Take() { return std::exchange(calls, {}); }
};
using ::testing::ElementsAre;

TEST_F(WorldTest, CallbacksComeInOrder) {
  auto late = Make("late");
  auto early = Make<Early>("early");
  World::Step(0.1f);
  // Waking follows the order of creation, the rest the execution order. All starts come before the
  // first update.
  EXPECT_THAT(Take(), ElementsAre("late.wake", "late.enable", "early.wake", "early.enable", "early.start", "late.start", "early.update",
                                  "late.update"));
  late->GetObject().SetActive(false);
  World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre("late.disable", "early.update"));
  late->GetObject().SetActive(true);
  early->SetEnabled(false);
  World::Step(0.1f);
  // Enabled again, late neither wakes nor starts a second time.
  EXPECT_THAT(Take(), ElementsAre("late.enable", "early.disable", "late.update"));
}

TEST_F(WorldTest, WhatIsBelowASwitchedOffObjectWakesWithIt) {
  auto parent = SceneObject::Create("parent");
  parent->SetActive(false);
  auto a = Make("a", parent), b = Make("b", parent);
  EXPECT_THAT(Take(), ElementsAre());
  parent->SetActive(true);
  // The whole subtree wakes before any of it is enabled, so OnEnable can count on the others being
  // awake.
  EXPECT_THAT(Take(), ElementsAre("a.wake", "b.wake", "a.enable", "b.enable"));
}

TEST_F(WorldTest, DestroyingEndsReferencesAtOnce) {
  auto parent = Make("parent");
  auto child = Make("child", &parent->GetObject());
  Ref<Recorder> reference = child;
  parent->GetObject().DestroyNow();
  // The local pointers still hold both behaviours, but a Ref turns empty on destruction, not on
  // release.
  EXPECT_FALSE(reference);
  // Disabling goes from the parent down, destroying from the child up. Neither was started, since
  // no step ran in between.
  EXPECT_THAT(Take(), ElementsAre("parent.wake", "parent.enable", "child.wake", "child.enable", "parent.disable", "child.disable",
                                  "child.destroy", "parent.destroy"));
  World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre());
}

// Counts its living instances and destroys another object from its own destructor, in the middle
// of the world's freeing.
struct Keeper : Behaviour {
  static inline int Living = 0;
  Ptr<SceneObject> Kept;
  Keeper() { ++Living; }
  ~Keeper() override {
    --Living;
    if (Kept) Kept->DestroyNow();
  }
  FIELDS(Keeper, BASE(Behaviour))
};

TEST_F(WorldTest, WhatADestructorDestroysIsFreedAsWell) {
  auto keeper = SceneObject::Create("keeper")->Add<Keeper>();
  keeper->Kept = SceneObject::Create("kept");
  keeper->Kept->Add<Keeper>();
  World::Step(0.1f);
  // Empties the local pointer, which would otherwise keep the behaviour alive and its destructor
  // from running.
  std::exchange(keeper, nullptr)->GetObject().Destroy();
  World::Step(0.1f);
  // Gives the world a further step for what the first keeper's destructor has destroyed.
  World::Step(0.1f);
  EXPECT_EQ(Keeper::Living, 0);
}

TEST_F(WorldTest, AWholeTreeLivesAndDiesInOrder) {
  constexpr size_t count = 2000;
  auto root = SceneObject::Create("root");
  root->SetActive(false);
  std::vector<Ref<Recorder>> all;
  // Builds chains of ten: 0, 10, 20 and so on hang below root, any other below the one before it.
  // Parents thus come first, and the order of creation is also the order down the tree.
  for (size_t i = 0; i < count; ++i)
    all.push_back(Make(std::to_string(i), i % 10 == 0 ? root : Ptr<SceneObject>(&all[i - 1]->GetObject())));
  root->SetActive(true);
  World::Step(0.1f);
  auto made = Take();
  ASSERT_EQ(made.size(), 4 * count);
  // The calls lie in four blocks of 2000, one for each callback. The increment in the second check
  // makes its index the block's last entry and moves on to the next block.
  for (size_t phase = 0; const auto* what : {"wake", "enable", "start", "update"}) {
    EXPECT_EQ(made[phase * count], std::string("0.") + what);
    EXPECT_EQ(made[++phase * count - 1], "1999." + std::string(what));
  }
  root->DestroyNow();
  EXPECT_TRUE(std::ranges::none_of(all, [](const auto& reference) { return bool(reference); }));
  EXPECT_EQ(Take().size(), 2 * count);
}

static Routine Inner(int frames) {
  for (int i = 0; i < frames; ++i) co_await NextFrame();
  calls.push_back("inner done");
}
// Takes the pointer by value: the routine keeps its own copy across its waits.
static Routine Outer(Ptr<Recorder> who) {
  who->Note("begins");
  co_await Inner(2);
  who->Note("goes on");
  co_await Seconds(1);
  who->Note("ends");
}
// Switches off its own object while StartRoutine is still running it, so it must not be continued
// afterwards.
static Routine SwitchOff(Ptr<Recorder> who) {
  who->GetObject().SetActive(false);
  co_await NextFrame();
  who->Note("goes on");
}
static Routine Failing() {
  co_await NextFrame();
  throw Error("broken");
}
static Routine Catching() {
  try {
    co_await Failing();
  } catch (const Error& error) {
    calls.push_back(error.what());
  }
}

TEST_F(WorldTest, RoutinesRunOverFrames) {
  auto who = Make("r");
  // A disabled behaviour still runs its routines, and its updates stay out of the list.
  who->SetEnabled(false);
  Take();
  auto task = who->StartRoutine(Outer(who));
  EXPECT_THAT(Take(), ElementsAre("r.begins"));
  World::Step(0.1f);
  World::Step(0.1f);
  // The second step ends Inner and continues Outer in the same frame.
  EXPECT_THAT(Take(), ElementsAre("inner done", "r.goes on"));
  // Seconds follows the scaled time: these twenty steps add nothing to the wait.
  Time::SetScale(0);
  for (int i = 0; i < 20; ++i) World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre());
  Time::SetScale(1);
  // Makes 1.1 seconds, one step more than needed, so that rounding does not decide the result.
  for (int i = 0; i < 11; ++i) World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre("r.ends"));
  EXPECT_TRUE(task->IsDone());

  who->StartRoutine(Catching());
  World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre("broken"));

  who->StartRoutine(Outer(who));
  // An inactive object, unlike a disabled behaviour, does stop its routines.
  who->GetObject().SetActive(false);
  Take();
  for (int i = 0; i < 20; ++i) World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre());

  who->GetObject().SetActive(true);
  who->StartRoutine(SwitchOff(who));  // before its first wait
  World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre());
}

static Routine WaitFor(std::function<bool()> condition) {
  co_await Until(condition);
  calls.push_back("over");
}

TEST_F(WorldTest, AnErrorStopsNothingElseInTheFrame) {
  // Static, so the lambdas can use it without capturing anything that ends with this test.
  static int failures = 0;
  World::AddInput([] {
    if (failures-- > 0) throw Error("the input fails");
  });
  World::AddSimulation([] {
    if (failures-- > 0) throw Error("the simulation fails");
  });
  const auto who = Make("who");
  const auto broken = who->StartRoutine(WaitFor([]() -> bool { throw Error("the condition fails"); }));
  // True from the start, yet "over" appears only in the next step and after the updates.
  who->StartRoutine(WaitFor([] { return true; }));
  Take();
  // The input takes it to 1 and the simulation to 0, both throwing. Ending at exactly 0 shows that
  // each ran once.
  failures = 2;
  World::Step(0.1f);
  EXPECT_THAT(Take(), ElementsAre("who.start", "who.update", "over"));
  EXPECT_EQ(failures, 0);
  EXPECT_TRUE(broken->IsDone());
}

TEST_F(WorldTest, PlacesFollowTheirParents) {
  auto parent = SceneObject::Create("parent");
  auto child = SceneObject::Create("child", parent);
  parent->SetLocalPosition({1, 2, 3});
  parent->SetEulerAngles({0, 90, 0});
  child->SetLocalPosition({0, 0, 2});
  // Turned by 90 degrees, the child's 2 forward become 2 along x: (1 + 2, 2, 3).
  EXPECT_LT(glm::distance(child->GetPosition(), glm::vec3(3, 2, 3)), 1e-5f);  // forward turned to the right
  // Leaving the parent keeps the place in the world, so the local values become the former world
  // values.
  child->SetParent(nullptr);
  EXPECT_LT(glm::distance(child->GetLocalPosition(), glm::vec3(3, 2, 3)), 1e-5f);
  EXPECT_NEAR(child->GetEulerAngles().y, 90, 1e-3);
  // From (3, 2, 3) this looks along negative z, which is half a turn.
  child->LookAt({3, 2, 0});
  EXPECT_NEAR(child->GetEulerAngles().y, 180, 1e-3);
}

TEST_F(WorldTest, CopiesLeadToThemselves) {
  auto original = Make("a");
  auto child = Make("b", &original->GetObject());
  // Takes the children and their behaviours along, with the labels they carry.
  auto copy = original->GetObject().Copy();
  EXPECT_EQ(copy->Get<Recorder>()->Label, "a");
  EXPECT_EQ(copy->GetChildren().at(0)->Get<Recorder>()->Label, "b");
  EXPECT_TRUE(copy->IsActive());
}

}  // namespace vantor::engine
