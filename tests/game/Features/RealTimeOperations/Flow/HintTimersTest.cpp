#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

struct UndoneWork {
  const char* Target;
  const char* Marked;  // the object that gets the badge
  int hqlevel::HintTimeData::* Delay;
  bool ui::StatusIcons::* Badge;
  realtimeoperations::OperationHook Started;
};

static void PrintTo(const UndoneWork& work, std::ostream* text) { *text << Split(work.Target, ' ')[2]; }

static std::vector<UndoneWork> GetUndoneWork() {
  using enum realtimeoperations::OperationHook;
  using Times = hqlevel::HintTimeData;
  using Icons = ui::StatusIcons;
  return {
      {"House Building WindowPerson", "House_Person", &Times::DLFHint, &Icons::ShowDLFInfo, OnActionTurnTableStarted},
      {"Gaper Person Gaper BlockTarget=GaperTarget", "Gaper", &Times::GaperHint, &Icons::ShowGaperInfo, OnActionGaperSendWayStarted},
      {"Wreck CarWreck TowCar", "Wreck", &Times::TowHint, &Icons::ShowTecInfo, OnActionStartCarResolved},
      {"Debris Ruins BuriedTarget", "Debris", &Times::ShatterHint, &Icons::ShowTecInfo, OnActionStartShatterResolved},
      {"Bomb Bomb BombAircraft BombCountdown=900", "Bomb", &Times::DefuseHint, &Icons::ShowTecInfo, OnActionDefuseStarted},
      {"Wreck CarWreck TrapPerson TrapPersonRef=Wreck_Driver", "Wreck", &Times::CutHint, &Icons::ShowFWInfo, OnActionUseShearsStarted},
  };
}

struct HintTimerTest : ProvingGround, testing::WithParamInterface<UndoneWork> {};

TEST_P(HintTimerTest, MarksItsObjectAfterTheDelayUntilTheWorkStarts) {
  const auto& [target, marked, delay, badge, started] = GetParam();
  Begin({{target}});
  const auto& isMarked = (*Find(marked)->StatusIcon).*badge;
  Play(static_cast<float>((*hqlevel::CurrentHqLevelData::GetInstance().HintTimeData).*delay) - 2);
  EXPECT_FALSE(isMarked);
  Play(3);
  EXPECT_TRUE(isMarked);

  GetOperation()->OnReport(started, nullptr, Find(marked));
  EXPECT_FALSE(isMarked);
}

INSTANTIATE_TEST_SUITE_P(Operation, HintTimerTest, testing::ValuesIn(GetUndoneWork()));

using HintBadgeTest = ProvingGround;

TEST_F(HintBadgeTest, AnInjuredGaperNeedsNoPoliceAnyMore) {
  Begin({{"Gaper Person Gaper BlockTarget=GaperTarget"}});
  const auto gaper = Find<realtimeoperations::Human>("Gaper");
  GameDriver::Until([&] { return gaper->StatusIcon->ShowGaperInfo; }, 3000);
  gaper->SetInjured(true, realtimeoperations::VantorInjuryType::INJURED_LAYING, .4f);
  EXPECT_FALSE(gaper->StatusIcon->ShowGaperInfo);
}

TEST_F(HintBadgeTest, NothingGivesAHiddenBombAway) {
  Begin({{"Bomb Bomb BombAircraft BombCountdown=900"}});
  const auto bomb = Find<realtimeoperations::Bomb>("Bomb");
  bomb->IsInvisibleBomb = true;
  Play(static_cast<float>(hqlevel::CurrentHqLevelData::GetInstance().HintTimeData->DefuseHint) + 2);
  EXPECT_TRUE(bomb->StatusIcon->Icons.IsEmpty());
}

TEST_F(HintBadgeTest, AWreckNeedsATowTruckAgainOnceItsFireIsOut) {
  Begin({{"Wreck CarWreck TowCar"}});
  const auto wreck = Find("Wreck");
  GameDriver::Until([&] { return wreck->StatusIcon->ShowTecInfo; }, 3000);
  GameDriver::Until([&] {
    realtimeoperations::Burnable::Of(wreck)->DoDamage(1000, false);
    return wreck->IsBurning();
  });
  GameDriver::Until([&] { return !wreck->StatusIcon->ShowTecInfo; });
  PutOut("Wreck");
  GameDriver::Step(2);
  EXPECT_TRUE(wreck->StatusIcon->ShowTecInfo);
}

}  // namespace vantor::test
