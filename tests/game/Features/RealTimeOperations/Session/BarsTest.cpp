#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Bars/CountdownTimer.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct BarsTest : PersonsFixture {
  struct Owner : VantorGameObject {
    Ptr<ProgressbarUI> Bar;
    void Show(float fraction, ProgressType type = ProgressType::PB_Action) { Bars().UpdateBars(fraction, Bar, true, this, type); }
    void RemoveBars() override { Bars().MakeProgressBarAvailable(Bar); }
  };

  BarsTest() { Bars().Init(); }
  static ProgressbarManager& Bars() { return ProgressbarManager::Current(); }
  static Ptr<Owner> MakeOwner() { return SceneObject::Create("Owner")->Add<Owner>(); }
};

TEST_F(BarsTest, TheArrowsFollowTheLastChange) {
  using enum ProgressbarDirection;
  using enum ProgressType;
  const std::tuple<float, ProgressType, ProgressbarDirection> steps[] = {
      {.5f, PB_Action, NONE}, {.6f, PB_Action, RIGHT},     {.6f, PB_Action, RIGHT},    {1.7f, PB_Action, RIGHT},
      {1, PB_Action, NONE},   {.4f, PB_Temperature, NONE}, {.3f, PB_Temperature, LEFT}};
  const auto owner = MakeOwner();
  for (const auto& [value, type, direction] : steps) {
    owner->Show(value, type);
    EXPECT_EQ(owner->Bar->GetDirection(), direction) << value;
  }
}

TEST_F(BarsTest, AnOwnerWaitsForABarUntilAnotherIsGone) {
  std::vector<Ptr<Owner>> owners;
  for (int i = 0; i <= ProgressbarManager::MaxProgressbarsCount; ++i) owners.emplace_back(MakeOwner())->Show(.5f);
  EXPECT_FALSE(owners.back()->Bar);
  owners.front()->GetObject().DestroyNow();
  owners.back()->Show(.5f);
  EXPECT_TRUE(owners.back()->Bar);
}

TEST_F(BarsTest, NoBarIsSharedAfterTheyWereSwitchedOffAndOn) {
  using options::OptionsStorage, options::StatusBarStyle;
  const auto first = MakeOwner(), second = MakeOwner();
  first->Show(.2f);
  const auto bar = first->Bar;
  OptionsStorage::SetStatusBarStyle(StatusBarStyle::None);
  first->Show(.2f);
  EXPECT_FALSE(bar->IsVisible() || first->Bar);

  OptionsStorage::SetStatusBarStyle(StatusBarStyle::All);
  second->Show(.9f);
  first->Show(.2f);
  EXPECT_EQ(second->Bar->GetAmount(), .9f);
}

TEST_F(BarsTest, TheCountdownShowsWholeSeconds) {
  const auto timer = New<CountdownTimer>();
  timer->Init(MakeOwner());
  for (const auto& [seconds, digits] : {std::pair{59.9f, "00.*00.*59"}, {3725.f, "01.*02.*05"}, {360000.f, "100.*00.*00"}}) {
    timer->UpdateTime(seconds);
    EXPECT_THAT(timer->Text.Get(), testing::ContainsRegex(digits));
  }
}

}  // namespace vantor::test
