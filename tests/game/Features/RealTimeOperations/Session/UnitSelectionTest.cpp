#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Physics/Collider.h"
#include "engine/Physics/Physics.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Police/ActionLoadArrested.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"
#include "game/Features/RealTimeOperations/Session/TapTarget.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/View.h"

namespace vantor::test {

using namespace realtimeoperations;

struct UnitSelectionTest : testing::Test {
  using enum CommandType;
  using enum SquadType;

  static GameSession& Session() { return GameSession::Instance(); }
  static Ptr<Human> CallPoliceman() {
    GameDriver::StartOperation("017_E", 1);
    OperationPlayer::CallIn("P_CAR_SW");
    return As<Human>(OperationPlayer::WaitForIdle(SQUAD_POLICEMAN));
  }
  static void TapBesideMenu(const OperationPlayer::Target& object) {  // a menu may be open; OperationPlayer::Tap would close it first
    const auto hits = [&](glm::vec2 point) { return TapTarget::Find(point) == object; };
    Ui::Tap(View::SearchAround(*Camera::GetMain()->ToScreen(object->GetPosition()), 6, 8, hits).value());
    GameDriver::Settle();
  }
};

TEST_F(UnitSelectionTest, PlayStandsStillInTheMenuAndATapBesideTheTargetsDropsTheCommand) {
  const auto officer = CallPoliceman();
  ASSERT_TRUE(OperationPlayer::Select(officer));
  EXPECT_EQ(Time::GetScale(), 0);
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_EQ(PendingOrder::Current().GetTargets().size(), Session().Environment->GetNumberOfFreeGangster(GangsterTyp::THUG));

  ASSERT_TRUE(OperationPlayer::Tap(OperationPlayer::Find("Container_01")));
  EXPECT_FALSE(Session().SelectedObject);
  EXPECT_TRUE(PendingOrder::Current().GetTargets().empty());
}

TEST_F(UnitSelectionTest, ATapOnSomebodyWhoOnlyLooksLikeATargetSaysWhyTheOrderEnds) {
  const auto officer = CallPoliceman();
  const auto thug = OperationPlayer::Find("Thug_01");
  thug->IgnoredBySquad = true;  // somebody else has been sent to him
  ASSERT_TRUE(OperationPlayer::Select(officer));
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  ASSERT_TRUE(OperationPlayer::Tap(thug));
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "Somebody is already taking care of this.");
  EXPECT_FALSE(Session().SelectedObject);

  thug->IgnoredBySquad = false;
  ASSERT_TRUE(OperationPlayer::Select(officer));
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  EXPECT_TRUE(Ui::IsShown("Small/Bubble"));
  ASSERT_TRUE(OperationPlayer::Tap(thug));
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Small/Bubble")) << "the order has been given";
}

TEST_F(UnitSelectionTest, AGunmanWhoComesRoundIsNoTargetForAnArrestAnyMore) {
  GameDriver::StartOperation("012_E");
  OperationPlayer::CallIn("P_CAR_SEK");
  const auto officer = OperationPlayer::WaitForIdle(SQUAD_SEK);
  const auto gunman = As<Human>(OperationPlayer::Find("Terrorist_01"));
  gunman->StunPerson(2);
  ASSERT_TRUE(OperationPlayer::Select(officer));
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  EXPECT_TRUE(PendingOrder::Current().IsTarget(*gunman));
  GameDriver::Until([&] { return !gunman->IsStunned(); });
  EXPECT_FALSE(PendingOrder::Current().IsTarget(*gunman));
  ASSERT_TRUE(OperationPlayer::Tap(gunman));
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "Police officers arrest unarmed criminals, the tactical unit stunned ones.");
}

TEST_F(UnitSelectionTest, ATapOnATaskSaysWhyTheSelectedUnitDoesNothing) {
  GameDriver::StartOperation("114_E");
  for (const auto& vehicle : {"F_CAR_RW", "R_CAR_NA"}) OperationPlayer::CallIn(vehicle);
  const auto firefighter = OperationPlayer::WaitForIdle(SQUAD_FIREFIGHTER), doctor = OperationPlayer::WaitForIdle(SQUAD_DOCTOR);
  const OperationPlayer::Target patient = Session().Environment->GetInjuredPersons().front();
  const auto fire = Session().Environment->GetBurningObjects().front();
  struct Case {
    OperationPlayer::Unit Unit;
    std::optional<CommandType> Order;
    OperationPlayer::Target Tapped;
    std::string Answer;
    bool IsInTutorial = false;
  };
  for (const auto& [unit, order, tapped, answer, isInTutorial] :
       {Case{firefighter, {}, patient, "That takes another unit. Tap its task in the list to see which."},
        Case{doctor, CMD_HEAL_PERSON, fire, "Only for an injured person the doctor can reach."},
        Case{doctor, {}, patient, "Only for an injured person the doctor can reach.", true}}) {
    TutorialState::IsTutorialActive = isInTutorial;  // its own advice stays
    ASSERT_TRUE(OperationPlayer::Select(unit));
    if (order) ASSERT_TRUE(OperationPlayer::Choose(*order));
    OperationPlayer::CloseRingMenu();
    ASSERT_TRUE(OperationPlayer::Tap(tapped));
    GameDriver::Settle();
    EXPECT_EQ(Ui::Text("Small/Bubble/Text"), answer);
    EXPECT_FALSE(Session().SelectedObject);
  }
}

TEST_F(UnitSelectionTest, WhoeverTapsATargetBeforeTheOrderGetsTheMenuAgain) {
  const auto officer = CallPoliceman();
  const auto thug = OperationPlayer::Find("Thug_01");
  for (const bool isMenuOpen : {true, false}) {
    ASSERT_TRUE(OperationPlayer::Select(officer));
    if (!isMenuOpen) OperationPlayer::CloseRingMenu();
    TapBesideMenu(thug);
    EXPECT_EQ(Session().SelectedObject, officer.Get());
    EXPECT_EQ(Ui::Text("Refusal/Text"), "Now choose an order.");
    EXPECT_LT(glm::distance(Ui::Find("ringmenu/Menu")->GetScreenCentre(), glm::vec2(*Camera::GetMain()->ToScreen(officer->GetPosition()))),
              5);
    GameDriver::Picture("now-choose");
    ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
    GameDriver::Settle();
  }
  ASSERT_TRUE(OperationPlayer::Tap(thug));
  EXPECT_TRUE(thug->IgnoredBySquad) << "he is taken";
}

TEST_F(UnitSelectionTest, EverySecondTapOnATargetClosesTheMenu) {
  ASSERT_TRUE(OperationPlayer::Select(CallPoliceman()));
  const auto thug = OperationPlayer::Find("Thug_01");
  for (const bool isAsked : {true, false, true, false}) {
    TapBesideMenu(thug);
    EXPECT_EQ(Ui::IsShown("ringmenu"), isAsked);
  }
}

TEST_F(UnitSelectionTest, AnAreaToSearchIsATaskToo) {
  GameDriver::StartOperation("013_E");
  OperationPlayer::CallIn("F_CAR_RW");
  ASSERT_TRUE(OperationPlayer::Select(OperationPlayer::WaitForIdle(SQUAD_FIREFIGHTER)));
  OperationPlayer::CloseRingMenu();
  ASSERT_TRUE(OperationPlayer::Tap(Session().Environment->MissingPersonList.front().Lock()));
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Small/Bubble/Text"), "That takes another unit. Tap its task in the list to see which.");
}

TEST_F(UnitSelectionTest, ATapOnAnotherUnitChangesTheMenuAndOneOnTheSameClosesIt) {
  const auto officer = CallPoliceman();
  const auto car = officer->ConnectedCar.Lock();
  ASSERT_TRUE(OperationPlayer::Select(officer));
  TapBesideMenu(car);
  EXPECT_EQ(Session().SelectedObject, car.Get());
  EXPECT_TRUE(Ui::IsShown("ringmenu"));
  TapBesideMenu(car);
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
}

TEST_F(UnitSelectionTest, WhoCollapsesTakesNoMoreOrders) {
  const auto officer = CallPoliceman();
  ASSERT_TRUE(OperationPlayer::Select(officer));
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  officer->SetInjured(true, VantorInjuryType::INJURED_LAYING, HealthComponent::EnergyAfterInjury);
  EXPECT_FALSE(Session().SelectedObject);
  EXPECT_TRUE(PendingOrder::Current().GetTargets().empty());
}

TEST_F(UnitSelectionTest, AnOfficerWhoRetreatsGivesUpHisTargetAndReturnsToHisPlace) {
  const auto officer = CallPoliceman();
  const auto thug = OperationPlayer::Find("Thug_01");
  OperationPlayer::Order(officer, CMD_ARREST_PERSON, thug);
  GameDriver::Step(30);
  OperationPlayer::Order(officer, CMD_RETREAT);
  EXPECT_FALSE(thug->IgnoredBySquad);
  GameDriver::Until([&] { return OperationPlayer::IsIdle(officer); });
  EXPECT_FALSE(Session().GameCommandManager->GetCommandByType(CMD_RETREAT)->CheckActive(officer));
}

TEST_F(UnitSelectionTest, AnOrderToTheCarSurvivesAPrisonerWhoWasAboutToBoard) {
  const auto officer = CallPoliceman();
  const auto car = officer->ConnectedCar.Lock();
  OperationPlayer::Order(officer, CMD_ARREST_PERSON, OperationPlayer::Find("Thug_01"));
  GameDriver::Until([&] { return bool(As<ActionLoadArrested>(officer->GetCurrentAction())); });
  car->Queue<ActionWait>()->Init(2);
  GameDriver::Step(5);
  EXPECT_TRUE(car->HasAnyActions());
  GameDriver::Until([&] { return !car->CriminalList.empty(); });
}

TEST_F(UnitSelectionTest, ATapOnAUnitsBadgeOpensItsMenuAndTheBadgeHidesBehindThat) {
  const auto officer = CallPoliceman();
  const auto car = officer->ConnectedCar.Lock();
  car->StatusIcon->ShowTecInfo = true;
  car->StatusIcon->UpdateIcons();
  OperationPlayer::BringIntoView(car->GetPosition());
  GameDriver::Settle();
  Ui::Tap(car->GetName() + "/StatusIcons/RingMenu");
  GameDriver::Settle();
  EXPECT_EQ(Session().SelectedObject, car.Get());
  EXPECT_TRUE(Ui::IsShown("ringmenu"));
  const auto& badge = car->StatusIcon->GetWidget();
  EXPECT_EQ(badge.Alpha, 0);
  OperationPlayer::CloseRingMenu();
  GameDriver::Settle();
  EXPECT_EQ(badge.Alpha, 1);
}

TEST_F(UnitSelectionTest, ABadgeInFrontOfALitTargetLeavesItTheTap) {
  const auto officer = CallPoliceman();
  const auto thug = OperationPlayer::Find("Thug_01");
  const auto car = officer->ConnectedCar.Lock();
  car->StatusIcon->ShowTecInfo = true;
  car->StatusIcon->UpdateIcons();
  ASSERT_TRUE(OperationPlayer::Select(officer));
  ASSERT_TRUE(OperationPlayer::Choose(CMD_ARREST_PERSON));
  View::DragTowards(thug->GetPosition());  // so that his badge is free, too
  car->GetObject().FindPath("StatusIcons")->SetPosition(thug->GetPosition());
  GameDriver::Step(1);
  Ui::Tap(car->GetName() + "/StatusIcons/RingMenu");
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
  EXPECT_TRUE(thug->IgnoredBySquad);  // he is taken
}

TEST_F(UnitSelectionTest, ALitTargetTakesATapWhereverItIsLit) {
  GameDriver::StartOperation("111_E");
  const auto barrier = OperationPlayer::Find("Barrier_01");
  const auto boom = barrier->GetObject().FindPath("Boom")->Get<Model>();
  const auto box = boom->GetMesh()->Bounds;
  const auto tip = boom->GetObject().ToWorld({box.Max.x - .1f, box.Centre().y, box.Centre().z});
  ASSERT_TRUE(OperationPlayer::BringIntoView(tip));
  const auto point = Camera::GetMain()->ToScreen(tip).value();
  EXPECT_NE(TapTarget::Find(point), barrier);
  PendingOrder::Current().KeepOnly(barrier);
  EXPECT_EQ(TapTarget::Find(point), barrier);
  const auto half = barrier->GetObject().Get<BoxCollider>()->Size.x / 2;
  for (const glm::vec3 side : {glm::vec3(1, 0, 0), {-1, 0, 0}, {0, 0, 1}, {0, 0, -1}}) {
    const auto ring = barrier->GetObject().ToWorld(side * (half + 1.1f));
    EXPECT_EQ(TapTarget::Find(Camera::GetMain()->ToScreen(ring).value()), barrier) << side.x << ' ' << side.z;
  }
}

TEST_F(UnitSelectionTest, ATapOnTwoWhoStandTogetherSelectsTheOneWithoutAnOrder) {
  const auto busy = CallPoliceman();
  const auto& crew = busy->ConnectedCar->InitialPassengerList;
  const auto idle = std::ranges::find_if(crew, [&](const auto& officer) { return officer != busy.Get(); })->Lock();
  GameDriver::Until([&] { return OperationPlayer::IsIdle(idle); });
  busy->Queue<ActionWait>(ActionInsertMode::AIM_NEWLIST)->Init(60);
  busy->GetObject().SetPosition(idle->GetPosition());
  ASSERT_TRUE(OperationPlayer::BringIntoView(idle->GetPosition()));
  EXPECT_EQ(TapTarget::Find(Camera::GetMain()->ToScreen(idle->GetPosition() + glm::vec3(0, 1, 0)).value()), idle);
}

TEST_F(UnitSelectionTest, TheFingerMeansTheUnitThatLiesUnderIt) {
  GameDriver::StartOperation("002_E", 1);
  for (const char* vehicle : {"R_CAR_RW", "R_CAR_NA", "T_CAR_AW"}) OperationPlayer::CallIn(vehicle);
  const auto team = As<Human>(OperationPlayer::WaitForIdle(SQUAD_PARAMEDICS));
  const auto doctor = OperationPlayer::WaitForIdle(SQUAD_DOCTOR), helicopter = OperationPlayer::WaitForIdle(SQUAD_TOWCAR);
  const auto ambulance = team->ConnectedCar.Lock();
  for (int i = 0; i < 2; ++i) ambulance->PassengerList.emplace_back(team);  // it is ready to leave
  const auto place = ambulance->GetPosition();
  team->GetObject().SetPosition(place + glm::vec3(30, 0, 0));
  const auto towardsCamera = glm::normalize((Camera::GetMain()->GetObject().GetPosition() - place) * glm::vec3(1, 0, 1));
  doctor->GetObject().SetPosition(place + towardsCamera * 2.5f);
  helicopter->GetObject().SetPosition(place + glm::vec3(0, 10, 0));
  ASSERT_TRUE(OperationPlayer::BringIntoView(place));
  for (const OperationPlayer::Unit& unit : {doctor, helicopter, OperationPlayer::Unit(ambulance)}) {
    const auto middle = unit->GetPosition() + glm::vec3(0, 1.5f, 0);
    EXPECT_EQ(TapTarget::Find(Camera::GetMain()->ToScreen(middle).value()), unit) << unit->GetName();
  }

  const auto besideDoctor = Camera::GetMain()->ToScreen(doctor->GetPosition() + glm::vec3(-towardsCamera.z, 1.5f, towardsCamera.x)).value();
  EXPECT_EQ(TapTarget::Find(besideDoctor), ambulance);
  ambulance->PassengerList.clear();
  EXPECT_EQ(TapTarget::Find(besideDoctor), doctor) << "the ambulance has nothing to do";

  doctor->GetObject().SetPosition(place - towardsCamera * 2.f);
  const auto meansDoctorBehindIt = [&](glm::vec2 point) {
    const auto hit = Physics::CastRay(Camera::GetMain()->RayThrough(point), 100);
    return hit && hit->GetObject().Get<Car>() == ambulance && TapTarget::Find(point) == doctor;
  };
  EXPECT_FALSE(View::SearchAround(Camera::GetMain()->ToScreen(place).value(), 6, 20, meansDoctorBehindIt));
}

TEST_F(UnitSelectionTest, PlayGoesOnInTheMenuOfAUnitThatCanOnlyWait) {
  GameDriver::StartOperation("002_E", 1);
  OperationPlayer::CallIn("R_CAR_RW");
  const auto team = As<Human>(OperationPlayer::WaitForIdle(SQUAD_PARAMEDICS));
  const auto ambulance = team->ConnectedCar.Lock();
  ASSERT_TRUE(OperationPlayer::Select(ambulance));
  GameDriver::Step(30);
  EXPECT_EQ(Time::GetScale(), 1);
  GameDriver::Picture("menu-waits");
  for (int i = 0; i < 2; ++i) ambulance->PassengerList.emplace_back(team);
  GameDriver::Until([] { return Time::GetScale() == 0; }, 30);
  GameDriver::Settle();
  GameDriver::Picture("menu-waited");
  EXPECT_TRUE(OperationPlayer::Choose(CMD_SENDPATIENT));
}

TEST_F(UnitSelectionTest, AUnitThatFinishesItsWorkOpensNoMenuOnceTheOperationIsDecided) {
  const auto officer = CallPoliceman();
  Session().Operation->StopOperationTimer();
  SelectionManagement::ShowCommands(officer);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
  EXPECT_EQ(Time::GetScale(), 1);
}

TEST_F(UnitSelectionTest, ARestartDropsTheSession) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const Ref<GameSession> old = &Session();
  GameDriver::Restart();
  EXPECT_FALSE(old);
}

}  // namespace vantor::test
