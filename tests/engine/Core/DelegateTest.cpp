/*
 * Checks what an event does when its listeners change it, die, fail or destroy it while it runs.
 * Each Listener writes its name and the event's value to a shared log and then runs onHear, which
 * is where a test interferes. The log's order therefore shows who ran, and when.
 */
#include "engine/Core/Delegate.h"

namespace vantor::engine {

struct Listener : Object {
  explicit Listener(std::vector<std::string>& log, std::string name) : log(log), name(std::move(name)) {}
  void Hear(int value) {
    log.push_back(name + std::to_string(value));
    if (onHear) onHear();
  }
  void Fail(int) { throw Error(name + " failed"); }
  // Marks the object as gone while pointers still hold its memory, which is a different case from
  // the last pointer being dropped.
  void Destroy() { MarkGone(); }

  std::vector<std::string>& log;
  std::string name;
  std::function<void()> onHear;
};

struct EventTest : ::testing::Test {
  // Comes before the listeners because they keep a reference to it, and members are built in this
  // order.
  std::vector<std::string> log;
  Event<int> event;
  Ptr<Listener> a = New<Listener>(log, "a"), b = New<Listener>(log, "b"), c = New<Listener>(log, "c");
};

TEST_F(EventTest, RunsTheListAsItStoodAtTheStart) {
  event.Add(a.Get(), &Listener::Hear);
  event.Add(b.Get(), &Listener::Hear);
  a->onHear = [&] {
    event.Remove(b.Get(), &Listener::Hear);  // still runs for this event,
    b = nullptr;                             // and is kept alive for it
    event.Add(c.Get(), &Listener::Hear);     // runs from the next one on
    a->onHear = nullptr;
  };
  event(1);
  event(2);
  EXPECT_THAT(log, ::testing::ElementsAre("a1", "b1", "a2", "c2"));
}

TEST_F(EventTest, SkipsWhoWasDestroyedAndForgetsWhoDied) {
  event.Add(a.Get(), &Listener::Hear);
  event.Add(b.Get(), &Listener::Hear);
  event.Add(c.Get(), &Listener::Hear);
  // b is skipped already in the first run, though its pointer lives on.
  a->onHear = [&] { b->Destroy(); };
  // The event does not keep its listeners alive, so this drops c for good and only a is counted at
  // the end.
  c = nullptr;
  event(1);
  event(2);
  EXPECT_THAT(log, ::testing::ElementsAre("a1", "a2"));
  EXPECT_EQ(event.Count(), 1u);
}

TEST_F(EventTest, MayBeDestroyedByAListener) {
  auto shortLived = std::make_unique<Event<int>>();
  for (const auto& listener : {a, b, c}) shortLived->Add(listener.Get(), &Listener::Hear);
  // The event disappears while its first listener runs. The rest of the list must still be worked
  // through: b is skipped as destroyed and c is heard.
  a->onHear = [&] {
    b->Destroy();
    shortLived = nullptr;
  };
  (*shortLived)(1);
  EXPECT_THAT(log, ::testing::ElementsAre("a1", "c1"));
}

TEST_F(EventTest, RunsAllAndGathersTheErrors) {
  event.Add(a.Get(), &Listener::Fail);
  event.Add(b.Get(), &Listener::Hear);
  event.Add(c.Get(), &Listener::Fail);
  try {
    event(1);
    // Reached only if the event swallowed the errors.
    FAIL();
  } catch (const AggregateError& error) {
    EXPECT_THAT(error.Messages, ::testing::ElementsAre("a failed", "c failed"));
  }
  EXPECT_THAT(log, ::testing::ElementsAre("b1"));
}

TEST_F(EventTest, RemovesTheLatestOfTwoRegistrations) {
  event.Add(a.Get(), &Listener::Hear);
  event.Add(b.Get(), &Listener::Hear);
  event.Add(a.Get(), &Listener::Hear);
  // Taking away the earlier entry instead would leave the log as b1, a1.
  event.Remove(a.Get(), &Listener::Hear);
  event(1);
  EXPECT_THAT(log, ::testing::ElementsAre("a1", "b1"));
}

}  // namespace vantor::engine
