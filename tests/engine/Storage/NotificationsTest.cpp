#include <gmock/gmock.h>

#include "engine/Scene/World.h"
#include "engine/Storage/Notifications.h"
#include "engine/Storage/Preferences.h"

namespace vantor::engine {

using testing::ElementsAre, testing::IsEmpty;

struct NotificationsTest : testing::Test {
  std::vector<std::string> shown;

  void SetUp() override {
    Time::SetUtc(1'780'000'000'000);
    Notifications::Register();
    Notifications::Shower = [&](const Notification& one) { shown.push_back(one.Text); };
  }
};

TEST_F(NotificationsTest, ShowAtTheirTimeUnlessCancelled) {
  Notifications::Schedule("a", "Vantor", "replaced", 1);
  Notifications::Schedule("a", "Vantor", "later", 20);
  Notifications::Schedule("b", "Vantor", "soon", 2);
  Notifications::Schedule("c", "Vantor", "never", 1);
  Notifications::Cancel("c");
  World::Step(1.5f);
  EXPECT_THAT(shown, IsEmpty());
  World::Step(1);
  World::Step(1);
  EXPECT_THAT(shown, ElementsAre("soon"));
  Notifications::Clear();
  World::Step(20);
  EXPECT_THAT(shown, ElementsAre("soon"));
}

TEST_F(NotificationsTest, OutliveTheProgramButAreNotMadeUpFor) {
  Notifications::Schedule("a", "Vantor", "while it is closed", 60);
  Notifications::Schedule("b", "Vantor", "after", 3600);
  Time::SetUtc(Time::UtcMilliseconds() + 600'000);
  Notifications::Load();
  World::Step(1);
  EXPECT_THAT(shown, IsEmpty());
  World::Step(3000);
  EXPECT_THAT(shown, ElementsAre("after"));

  Preferences::Set("Notifications.Waiting", "[{");
  Notifications::Load();
  EXPECT_THAT(Notifications::GetWaiting(), IsEmpty());
}

}  // namespace vantor::engine
