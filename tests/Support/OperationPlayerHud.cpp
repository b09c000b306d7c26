/*
 * Works the operation's on-screen controls by tapping them as a player would, and reports whether
 * that had an effect. Frames are stepped after the taps that open or order something, so that the
 * game can react before the caller looks again.
 */
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

bool OperationPlayer::PressFastAlarm() {
  if (!Ui::IsShown("FastAlarm")) return false;
  Ui::Tap("FastAlarm");
  GameDriver::Step(2);
  return true;
}

bool OperationPlayer::PressPlaneButton() {
  CloseRingMenu();
  if (!Ui::IsShown("Plane")) return false;
  Ui::Tap("Plane");
  GameDriver::Step(2);
  return true;
}

bool OperationPlayer::CallIn(const std::string& unitType) {
  static const std::map<char, std::string> departments{{'F', "AlarmFW"}, {'R', "AlarmAMB"}, {'P', "AlarmPOL"}, {'T', "AlarmTHW"}};
  constexpr int framesToOpen = 5;
  const auto panel = Story::Root()->RealTime->AlertingContext;
  // The first letter of the type picks the department button below, and at() throws for a letter
  // that is not in the map.
  if (realtimeoperations::GameSession::Instance().Operation->UnitPool->IsFull(unitType)) return false;
  Ui::Tap(departments.at(unitType.front()));
  GameDriver::Step(framesToOpen);

  // Taken before the taps, so that the result tells whether a unit was really called in, not
  // merely whether a card was tapped.
  const int before = panel->UnitsCalledIn;
  // One index serves both the items and the cards on screen, so both must be in the same order.
  // The list is checked again each round because a tap may close it.
  for (int i = 0; panel->ShowOrderList && i < panel->UnitItems.GetCount(); ++i)
    if (panel->UnitItems[i]->Type.Get() == unitType) Ui::Tap(*Ui::FindAll("UnitCard/Call").at(size_t(i)));
  GameDriver::Step(2);
  const bool isShortOfMoney = GameDriver::IsOpen("InsufficientCredits");  // that window lies over the list
  if (panel->ShowOrderList && !isShortOfMoney) Ui::Tap("OrderList/Header/Close");
  return panel->UnitsCalledIn > before;
}

}  // namespace vantor::test
