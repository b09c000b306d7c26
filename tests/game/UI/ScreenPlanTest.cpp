#include "engine/Widgets/Widgets.h"
#include "game/UI/ScreenPlan.h"
#include "tests/Support/GameDriver.h"

namespace vantor::ui {

TEST(ScreenPlanTest, WhatMustStepAsideGoesToTheNearestFreePlaceAlsoAroundACorner) {
  test::GameDriver::Start();
  const Rect note{{16, 122}, {516, 231}}, purse{{590, 26}, {1185, 68}}, tasks{{918, 96}, {1268, 283}};
  const Rect wish{{490, 35}, {790, 365}};
  const auto room = ScreenPlan::Get().FindRoom(wish, ScreenRank::Control, {note, purse, tasks});
  EXPECT_EQ(room, wish.Moved({26, 33}));
}

}  // namespace vantor::ui
