/*
 * Plays the current operation by itself until it is won, lost or unplayable, or until the caller's
 * condition holds. Each round reads the advice, calls vehicles, gives orders to free units, lets
 * some frames pass and then checks for a standstill. OperationPolicy decides what to call and whom
 * to send where, while OperationPlayer carries it out through the game. The public variants differ
 * in whether they press the fast alarm first and in the Style they hand over. An operation must be
 * running before any of them starts.
 */
#include "engine/Animation/Animator.h"
#include "engine/Scene/Time.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/OperationPolicy.h"
#include "tests/Support/Screen.h"
#include "tests/Support/Story.h"

namespace vantor::test {

namespace rto = realtimeoperations;

namespace {

struct Style {
  int FramesPerOrder = 0;  // until the next one
  bool CallsReinforcements = false;
  bool LeavesWhatIsOut = false;  // whoever finds his fire out would cool the place for as long as anything burns
  OperationPolicy::Priority Priority = OperationPolicy::Priority::MostUrgent;
};

// One operation, from the first call to its result.
class AutomaticPlay {
 public:
  explicit AutomaticPlay(Style style = {}) : style(style) {}

  // Returns whatever result the operation has when the loop ends. If the condition stopped it, or
  // the phase became Unplayable, that is neither success nor failure.
  rto::OperationResult Run(const std::function<bool()>& done = nullptr) {
    const auto jostled = ExpectLogged::Maybe("Stuck detected");  // persons in a crowd look for a new path
    while (IsOpen() && !(done && done())) {
      OperationPlayer::ReadAdvice();
      CallNeededVehicles();
      if (style.CallsReinforcements) CallReinforcement();
      GiveOrders();
      if (IsOpen()) OperationPlayer::CloseRingMenu();
      constexpr int framesBetweenDecisions = 15;
      // Both conditions are checked before every frame, so that play stops at once and not up to
      // 15 frames later.
      for (int frame = 0; frame < framesBetweenDecisions && IsOpen() && !(done && done()); ++frame) GameDriver::Step();
      Watch();
    }
    return operation->pOperationResult;
  }

 private:
  bool IsOpen() const {
    using enum rto::OperationResult;
    return operation->pOperationResult != MR_SUCCESS && operation->pOperationResult != MR_FAILED &&
           rto::CurrentOperation::Phase != rto::OperationPhase::Unplayable;
  }

  static bool IsThere(const std::string& vehicle) {
    return std::ranges::any_of(rto::VantorEnviroment::Current().GetAllSquads(), [&](const OperationPlayer::Unit& unit) {
      return unit->Prototype->Slug == vehicle && HasWorkingCrew(*unit);
    });
  }

  // Where the whole crew is hurt, another one must come.
  static bool HasWorkingCrew(const rto::VantorMobileObject& vehicle) {
    // A vehicle without an initial crew counts as working, or it would be called again and again.
    // Members that are null count as unable to work.
    const auto& crew = vehicle.InitialPassengerList;
    return crew.empty() || std::ranges::any_of(crew, [](const auto& member) { return member && !member->IsInjured(); });
  }

  static bool IsAtHome(const std::string& vehicle) { return Story::Root()->RealTime->RescueTeamContext->GetAvailableUnits(vehicle) > 0; }

  void CallNeededVehicles() {
    constexpr double secondsBetweenCalls = 8;  // the last call, or the fast alarm, may still be on its way
    // lastCall begins at the time of construction, so the first call waits as well: a play begun
    // at 100 s calls nothing before 108 s.
    if (Time::Now() < lastCall + secondsBetweenCalls) return;
    for (const auto& objective : operation->GetObjectives()) {
      if (objective->IsFullfilled()) continue;
      for (const auto& vehicle : OperationPolicy::GetNeededVehicles(objective->GetDefinition())) {
        if (!IsOpen() || IsThere(vehicle) || !IsAtHome(vehicle)) continue;
        OperationPlayer::CloseRingMenu();
        // Only a successful call is counted, but a failed one also restarts the waiting time, so
        // it is not repeated in every round.
        if (OperationPlayer::CallIn(vehicle)) ++reinforcements[vehicle];
        lastCall = Time::Now();
      }
      // Equal times mean that this objective has just led to a call, because no frame passes after
      // lastCall is set. One round thus serves a single objective, but calls all the vehicles that
      // one lacks.
      if (lastCall == Time::Now()) return;
    }
  }

  // Calls one more of the vehicles whose jobs would otherwise have to wait, once the fast alarm is on its way.
  void CallReinforcement() {
    constexpr float fastAlarmSeconds = 1;
    if (operation->OperationTime < fastAlarmSeconds) return;
    for (const auto& [vehicle, wanted] : OperationPolicy::GetUsefulVehicles(operation->GetObjectives())) {
      if (!IsOpen() || CountCalled(vehicle) >= wanted || !IsAtHome(vehicle) || IsFull(vehicle)) continue;
      OperationPlayer::CloseRingMenu();
      if (OperationPlayer::CallIn(vehicle)) ++reinforcements[vehicle];
      // One attempt per round, whether it succeeds or not. The order of GetUsefulVehicles
      // therefore decides which type comes first.
      return;
    }
  }

  // Adds the units the operation itself requires to those called one by one. With two required and
  // one called later the count is 3, even if some of them have left or are hurt. The lookup
  // creates a zero entry for a new type.
  int CountCalled(const std::string& vehicle) {
    int count = reinforcements[vehicle];
    for (const auto& suggested : operation->OperationData->RequiredUnits)
      if (suggested->TypeId == vehicle) count += suggested->Count;
    return count;
  }

  bool IsFull(const std::string& vehicle) const { return operation->UnitPool->IsFull(vehicle); }

  bool CanTakeOrder(const OperationPlayer::Unit& unit) const {
    // A unit that only cools a place counts as free if the style says so. Otherwise water stays
    // null and only idle units take orders.
    const auto water = style.LeavesWhatIsOut ? As<rto::ActionExtinguish>(unit->GetCurrentAction()) : nullptr;
    return OperationPlayer::IsIdle(unit) || (water && water->Cooling);
  }

  // The scene moves on while an order is given, so one failure means nothing.
  void GiveOrders() {
    constexpr int mostFailures = 3;
    for (const auto& unit : rto::VantorEnviroment::Current().GetAllSquads()) {
      // IsOpen is asked for each unit, because the frames between orders can end the operation in
      // the middle of this loop.
      const auto order = IsOpen() && CanTakeOrder(unit) ? OperationPolicy::Decide(unit, style.Priority) : std::nullopt;
      if (!order) continue;
      int& failed = failures[{unit, order->On}];
      // Three failed tries for the same unit and target raise the count from 0 to 3. The fourth
      // goes through Order instead of TryOrder, is taken as given, and sets the count back to 0.
      if (failed == mostFailures) OperationPlayer::Order(unit, order->Command, order->On);
      const bool isTaken = failed == mostFailures || OperationPlayer::TryOrder(unit, order->Command, order->On);
      failed = isTaken ? 0 : failed + 1;
      if (isTaken && std::getenv("VANTOR_DIARY")) Note(*unit, *order);
      // Spreads the orders over time, as a player needs a moment to find the next unit. With the
      // default of 0 all free units get their orders without a pause.
      for (int frame = 0; frame < style.FramesPerOrder && IsOpen(); ++frame) GameDriver::Step();
    }
  }

  void Note(const rto::VantorMobileObject& unit, const OperationPolicy::Order& order) const {
    const auto patient = As<rto::Human>(order.On);
    std::cout << Format("{0:000} s: {1} {2} {3}", operation->OperationTime, unit.GetName(), ToName(order.Command),
                        order.On ? order.On->Name : "");
    if (patient) std::cout << Format(", energy {0:0}", patient->GetHealthComponent()->VitalEnergy);
    std::cout << "\n";
  }

  // Joins the objectives' states and the units' action stacks into one text. It is only compared
  // with the previous one, so its format does not matter as long as progress changes it.
  std::string GetState() const {
    std::string state;
    for (const auto& objective : operation->GetObjectives()) state += std::to_string(objective->GetCurrentState());
    for (const auto& unit : rto::VantorEnviroment::Current().GetAllSquads()) state += unit->GetActionStack().ToString();
    return state;
  }

  // Ends a play that hangs, with a picture and a description of the scene, and otherwise saves a
  // picture now and then. It measures real time, unlike the waiting time between calls, which
  // follows Time::Now.
  void Watch() {
    constexpr double longestStandstill = 150;  // longer than the longest treatment at the highest difficulty
    constexpr double longestOperation = 900, secondsBetweenPictures = 10;
    if (!IsOpen()) return;
    const double now = Time::RealNow();
    // exchange stores the new state and hands back the old one, so any difference counts as
    // progress and restarts the standstill.
    if (const auto state = GetState(); std::exchange(lastState, state) != state) lastProgress = now;
    if (now > lastProgress + longestStandstill || now > start + longestOperation) {
      GameDriver::Picture(name + "-stuck");
      throw InvalidOperationError(name + " is stuck.\n" + OperationPlayer::Describe());
    }
    // Picture n is due once more than 10 times n seconds have passed: number 0 at the first
    // chance, number 1 after 10 s, number 2 after 20 s. Each round saves at most one.
    if (now > start + secondsBetweenPictures * pictures) Screen::Save(Format("{0}-{1:00}", name, pictures++));
  }

  const Style style;
  // The order of these members matters: name reads operation and lastProgress reads start, and
  // members are initialised in the order of their declaration. A null operation would already fail
  // at name.
  const Ptr<rto::OperationBase> operation = rto::GameSession::Instance().Operation;
  const std::string name = operation->OperationData->ServerId;
  const double start = Time::RealNow();
  double lastCall = Time::Now(), lastProgress = start;
  std::string lastState;
  // Counted per unit and target, so that one target out of reach does not use up the tries for
  // others. The target is null for commands that need none.
  std::map<std::pair<OperationPlayer::Unit, OperationPlayer::Target>, int> failures;
  std::map<std::string, int> reinforcements;  // called one by one, by type
  int pictures = 0;
};

std::string DescribePlace(const rto::VantorBaseObject& object) {
  const auto at = object.GetPosition();
  return Format("{0} at {1:0.0} {2:0.0} {3:0.0}", object.GetName(), at.x, at.y, at.z);
}

}  // namespace

// The result of the fast alarm is ignored: where the button is not shown, the vehicles are called
// one by one in the course of play.
rto::OperationResult OperationPlayer::Play(const std::function<bool()>& done) {
  PressFastAlarm();
  return AutomaticPlay().Run(done);
}

// Without the fast alarm, vehicles come only through CallNeededVehicles, which calls a type when
// no vehicle of it with a working crew is there.
rto::OperationResult OperationPlayer::PlayWithFewestUnits() { return AutomaticPlay().Run(); }

rto::OperationResult OperationPlayer::PlayWell() {
  PressFastAlarm();
  // In frames, stepped after each order that was given or tried.
  constexpr int timeToFindTheNextUnit = 45;
  return AutomaticPlay({.FramesPerOrder = timeToFindTheNextUnit, .CallsReinforcements = true, .LeavesWhatIsOut = true}).Run();
}

// Turns both the order of the rules and the ranking of targets round, and lets units work before a
// dangerous place is secured.
rto::OperationResult OperationPlayer::PlayInTheWrongOrder() {
  PressFastAlarm();
  return AutomaticPlay({.Priority = OperationPolicy::Priority::LeastUrgent}).Run();
}

void OperationPlayer::ReadAdvice() {
  GameDriver::Until([] {
    // The condition does the tapping itself: each check that finds the bubble's button taps once,
    // and the wait ends when the big supervisor is gone.
    if (Ui::IsShown("Big/Bubble/GoOn")) Ui::Tap("HUD_Supervisor/Big");
    return !Ui::IsShown("HUD_Supervisor/Big");
  });
}

// Tells the state of units and objectives for the message of a failed test. It copes with there
// being no operation, so it can be called at any time.
std::string OperationPlayer::Describe() {
  const auto operation = rto::GameSession::Instance().Operation;
  if (!operation) return "No operation runs.";
  auto text = Format("After {0:0} s, at time scale {1}:\n", operation->OperationTime, Time::GetScale());
  if (const auto reason = operation->OperationData->ReasonForLoosing; reason != rto::OperationLooseCondition::NONE)
    text += "Lost by " + ToName(reason) + ".\n";
  for (const auto& unit : rto::VantorEnviroment::Current().GetAllSquads()) {
    text += DescribePlace(*unit) + (unit->IsSelectable ? "" : ", not selectable") + (unit->BlockCommands ? ", refuses commands" : "");
    if (const auto animator = unit->GetAnimator()) text += ", animated as " + animator->GetStateName();
    text += ", " + unit->GetActionStack().ToString() + "\n";
  }
  for (const auto& objective : operation->GetObjectives()) {
    text += Format("{0}: {1} of {2}\n", ToName(objective->GetDefinition()), objective->GetCurrentState(), objective->GetCurrentTarget());
    for (const auto& target : objective->CurrentTargetObjects)
      if (target) text += "  " + DescribePlace(*target) + "\n";
  }
  return text;
}

}  // namespace vantor::test
