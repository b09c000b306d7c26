/*
 * Tests how the game draws the player's attention: arrows, hint bubbles, indicators at the edge of
 * the screen and warnings during an operation. Most tests send an event or change a person or a
 * fire, let some frames pass and then read the widgets on the screen; 30 steps make a second.
 * HintsTest begins in the headquarters that Story sets up, while the other suites start an
 * operation themselves. Hints share one context and queue, so the order of events and the time
 * between them matter.
 */
#include "engine/Graphics/Camera.h"
#include "engine/Scene/Pause.h"
#include "engine/Scene/World.h"
#include "game/Camera/CameraUtils.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using hintarrow::HintArrowEvents;

struct HintsTest : Story {};

TEST_F(HintsTest, ArrowsFollowTheirFlagsAndTheirTarget) {
  const auto target = SceneObject::Create("Target");
  const auto camera = Camera::GetMain();
  // Straight ahead of the camera means the centre of the screen, {640, 360}, where the arrow is
  // expected below.
  target->SetPosition(camera->GetObject().GetPosition() + camera->GetObject().GetForward() * 50.f);
  const auto arrow = New<hintarrow::HintArrowData>();
  arrow->Rotation = hintarrow::ArrowRotation::Down;
  arrow->Target = target;
  Send(HintArrowEvents::ShowHintArrow, arrow);
  Send(HintArrowEvents::ShowShopHintArrow, true);
  Send(HintArrowEvents::ShowRequestNewEventArrow, true);
  GameDriver::Picture("hints-hq");
  EXPECT_LT(glm::distance(Ui::Find("Anywhere/Arrow")->GetScreenCentre(), {640, 360}), 1);
  EXPECT_TRUE(Ui::IsShown("Shop/HintArrow/Arrow"));

  Send(HintArrowEvents::HideAllHintArrows);
  EXPECT_FALSE(Ui::IsShown("Anywhere/Arrow"));
  EXPECT_FALSE(Ui::IsShown("Shop/HintArrow/Arrow"));
  EXPECT_EQ(GameDriver::Read("HintArrow.ShowRequestNewEventArrow"), Value(true)) << "only its own event hides it";
}

TEST_F(HintsTest, HintsTakeTurnsAndABlockedTextIsDropped) {
  // The second entry repeats the first within its blocked time of 120 and must be dropped, so
  // "Second" follows directly on "First aid".
  for (const char* text : {"First {0}", "First {0}", "Second"}) {
    const auto hint = New<hints::ShowHintData>();
    hint->HintText = text;
    hint->HintInsertValue = "aid";
    hint->HintBlockedTime = 120;
    Send(hints::HintAction::ShowHint, hint);
  }
  // A hint's turn ends between these two checks: after 4 seconds the first is still there, after 6
  // the second has taken over.
  GameDriver::Step(4 * 30);
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "First aid");
  GameDriver::Step(2 * 30);
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "Second");
  GameDriver::Step(6 * 30);
  EXPECT_EQ(GameDriver::Read("Hint.HintText"), Value(std::string("First {0}"))) << "nobody has attended to it";
  EXPECT_FALSE(Ui::IsShown("HintBubble")) << "but the player has read it";
  // Hints that were shown but not tapped wait behind this button. A tap settles the current one
  // and brings up the next, until the button itself goes.
  Ui::Tap("KnownHint/Button");
  GameDriver::Step(2);
  EXPECT_EQ(GameDriver::Read("Hint.HintText"), Value(std::string("Second")));
  Ui::Tap("KnownHint/Button");
  GameDriver::Step(2);
  EXPECT_FALSE(Ui::IsShown("KnownHint/Button"));
}

TEST_F(HintsTest, HintsStillTakeTurnsAfterWeeksOfPlay) {
  auto& context = *Root()->Hint;
  // Two million seconds are about 23 days. A float of that size moves in steps of 0.125, so adding
  // 1/60 to it would be rounded away and a clock kept that way would stand still.
  context.Update(2e6f);
  for (const char* text : {"First", "Second"}) {
    const auto hint = New<hints::ShowHintData>();
    hint->HintText = text;
    Send(hints::HintAction::ShowHint, hint);
  }
  // 360 updates of 1/60 make 6 seconds, enough for the first hint's turn to end.
  for (int i = 0; i < 6 * 60; ++i) context.Update(1 / 60.f);
  EXPECT_EQ(context.HintText.Get(), "Second");
}

TEST_F(HintsTest, AWarningLeavesTheMiddleOfTheSceneFree) {
  GameDriver::StartOperation("119_E");
  const auto hint = New<hints::ShowHintData>();
  hint->HintText = "Danger";
  Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Errands.Nothing"));
  Send(hints::HintAction::ShowHint, hint);
  GameDriver::Step(60);
  GameDriver::Picture("hints-operation");
  const auto bubble = Ui::Find("HintBubble")->GetArea(), advice = Ui::Find("Corner/Small")->GetArea();
  EXPECT_LT(bubble.Centre().x, 1280 / 3.f) << "between the advice and the tasks there is no room";
  // As y grows downwards, this puts the bubble below the advice.
  EXPECT_GE(bubble.Min.y, advice.Max.y);
}

TEST_F(HintsTest, ANewHintWaitsWhilePlayRests) {
  const auto hint = New<hints::ShowHintData>();
  hint->HintText = "Danger";
  {
    // Play rests for as long as this object lives, so the hint may appear only after the block has
    // ended.
    const Pause menu;
    Send(hints::HintAction::ShowHint, hint);
    GameDriver::Step(2);
    EXPECT_FALSE(Ui::IsShown("HintBubble"));
  }
  GameDriver::Step(2);
  EXPECT_TRUE(Ui::IsShown("HintBubble"));
}

TEST_F(HintsTest, AWarningCoversNeitherWhatItIsAboutNorAdvice) {
  const auto hint = New<hints::ShowHintData>();
  hint->HintText = "Danger";
  hint->HintTargetObject = SceneObject::Create("Endangered");
  // A point on the ray through {600, 150} is seen at just that place, whatever its distance, so
  // the bubble's position can be compared with it.
  const auto ray = Camera::GetMain()->RayThrough({600, 150});
  hint->HintTargetObject->SetPosition(ray.Origin + ray.Direction * 40.f);
  Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Errands.Nothing"));
  Send(hints::HintAction::ShowHint, hint);
  GameDriver::Step(30);
  const auto bubble = Ui::Find("HintBubble")->GetArea(), advice = Ui::Find("Corner/Small")->GetArea();
  EXPECT_FALSE(bubble.Grown(20).Contains({600, 150}));
  // The area that both share has to be zero; touching edges are allowed.
  EXPECT_EQ(bubble.Cut(advice).Size().x * bubble.Cut(advice).Size().y, 0);
  EXPECT_TRUE(Ui::IsReachable(*Ui::Find("HintBubble")));
}

TEST_F(HintsTest, ADangerIsNotToldTwiceOnceOneOfTwoIsSafe) {
  const auto update = New<hints::HintTargetsData>();
  update->HintText = "Danger";
  for (const char* name : {"Saved", "Endangered"}) {
    const auto hint = New<hints::ShowHintData>();
    hint->HintText = update->HintText;
    hint->HintTargetObject = SceneObject::Create(name);
    // Overwritten in each round, so the update ends up naming only the second object. The first
    // thereby counts as safe, although its hint came first.
    update->Targets = {hint->HintTargetObject};
    Send(hints::HintAction::ShowHint, hint);
  }
  Send(hints::HintAction::UpdateHintTargets, update);
  GameDriver::Step(2);
  // The hint moves on to the object still in danger. That object's own hint has the same text, so
  // after the tap no second bubble may follow.
  EXPECT_EQ(Root()->Hint->HintTargetObject.Get().Get(), update->Targets.front().Get());
  Ui::Tap("HintBubble");
  GameDriver::Step(2);
  EXPECT_FALSE(Ui::IsShown("HintBubble"));
}

TEST(EdgeIndicatorTest, LeadsTheCameraToAUnitOutOfView) {
  GameDriver::StartOperation("001_E", 1);
  OperationPlayer player;
  player.PressFastAlarm();
  const std::string indicator = "Units/EdgeIndicator/Shown/Button";
  // The alarm brings units from outside the view, and the first of them to need an indicator ends
  // the wait.
  GameDriver::Until([&] { return Ui::IsShown(indicator); });
  Story::Send(HintArrowEvents::ShowObjectivesHintArrow, true);
  Story::Send(HintArrowEvents::ShowScrollArrow, true);
  const auto warning = New<ui::StatusIconEventData>();
  warning->GameObject = SceneObject::Create("Far away");
  // Far enough off to need an indicator of its own, which belongs to the warnings and not to the
  // units.
  warning->GameObject->SetPosition({500, 0, 0});
  warning->IconName = "AttackWarning";
  Story::Send(operations::RealTimeOperationEvent::AddHintIcon, warning);
  EXPECT_TRUE(Ui::IsShown("Warnings/EdgeIndicator/Shown/Button"));
  GameDriver::Picture("hints-operation");
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  // The camera eases towards its goal, so the goal is compared and not the present position, which
  // has hardly changed after two frames.
  const auto before = mover->GetTargetPosition();
  Ui::Tap(indicator);
  GameDriver::Step(2);
  EXPECT_GT(glm::distance(mover->GetTargetPosition(), before), 1);

  // From here on the unit is in view. The supervisor and a window may cover it, but neither must
  // make the indicator come back.
  GameDriver::Until([&] { return !Ui::IsShown(indicator); });
  Story::Send(supervisors::SupervisorsEvent::ShowHint, std::string("Errands.Nothing"));
  GameDriver::Step(10);
  EXPECT_FALSE(Ui::IsShown(indicator)) << "the supervisor takes every tap, but hides no unit";
  Story::Send(supervisors::SupervisorsEvent::DismissHint);
  GameDriver::Settle();
  shell::WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.HqTooLow");
  GameDriver::Step(10);
  GameDriver::Picture("hints-below-window");
  EXPECT_FALSE(Ui::IsShown(indicator)) << "nor does a window";
}

TEST(EdgeIndicatorTest, IsNotForWhatOnlyAWindowCovers) {
  GameDriver::StartOperation("001_E", 1);
  const auto target = SceneObject::Create("Target");
  const auto& camera = Camera::GetMain()->GetObject();
  target->SetPosition(camera.GetPosition() + camera.GetForward() * 50.f);
  const auto arrow = New<hintarrow::HintArrowData>();
  arrow->Target = target;
  Story::Send(HintArrowEvents::ShowHintArrow, arrow);
  EXPECT_TRUE(Ui::IsShown("Anywhere/Arrow"));
  Ui::Press("Escape");
  GameDriver::Settle();
  // Without the open window the last check would prove nothing, so the test stops here if Escape
  // did not bring it up.
  ASSERT_TRUE(GameDriver::IsOpen("Information"));
  EXPECT_TRUE(Ui::IsShown("Anywhere/Arrow"));
}

TEST(EdgeIndicatorTest, IsNotForWhoeverIsSeenWhereTheArrowHasNoRoomAbove) {
  GameDriver::StartOperation("001_E", 1);
  Story::Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Errands.Nothing"));
  GameDriver::Settle();
  const auto advice = Ui::Find("Corner/Small")->GetArea();
  // The first two places lie just below the advice and near the upper edge, where an arrow above
  // the target has no room and must turn by 180 degrees. The third, in the middle, keeps the angle
  // 0.
  const struct {
    glm::vec2 Place;
    float Angle;  // of the arrow
  } cases[]{{{300, advice.Max.y + 45}, 180}, {{555, 110}, 180}, {{640, 400}, 0}};
  const auto arrow = New<hintarrow::HintArrowData>();
  arrow->Rotation = hintarrow::ArrowRotation::Down;
  arrow->Offset = {0, 2, 0};
  arrow->Target = SceneObject::Create("Target");
  for (const auto& [place, angle] : cases) {
    const auto ray = Camera::GetMain()->RayThrough(place);
    // Puts the target where the camera sees it at the wanted place, so each case depends only on
    // the position on the screen.
    arrow->Target->SetPosition(ray.Origin + ray.Direction * 50.f);
    Story::Send(HintArrowEvents::ShowHintArrow, arrow);
    GameDriver::Step(2);
    GameDriver::Picture("arrow-at-" + std::to_string(static_cast<int>(place.x)));
    EXPECT_TRUE(Ui::IsShown("Anywhere/Arrow")) << place.y;
    EXPECT_FALSE(Ui::IsShown("TutorialArrows/EdgeIndicator/Shown/Button")) << place.y;
    EXPECT_EQ(Story::Root()->HintArrow->ArrowRotation, angle) << place.y;
  }
}

TEST(EdgeIndicatorTest, StaysClearOfTheObjectivesAndOfItsNeighbours) {
  GameDriver::StartOperation("162_E", 1);
  OperationPlayer::PressFastAlarm();
  const auto engine = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_FIREFIGHTER);
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  // Without bounds the camera can be put beside the unit even where the player could not scroll.
  mover->SoftBounds = mover->HardBounds = nullptr;
  for (const float right : {0.f, 10.f, 20.f}) {
    // The offset is turned to the camera's heading, so the units leave the view on the same side
    // whichever way it faces. The three rounds move it to -20, -30 and -40 along x.
    const auto awayFromIt = mover->TurnToHeading({-20 - right, 0, -40});
    mover->SetPosition(camera::CameraUtils::GetCameraPositionByLookAtPosition(*mover, engine->GetPosition() + awayFromIt));
    GameDriver::Step(2);
    std::vector<glm::vec2> places;
    for (const auto& indicator : Ui::FindAll("Units/EdgeIndicator/Shown/Button")) {
      // Ui::FindAll may also return indicators that are switched off, and these take up no room.
      if (!indicator->IsActive()) continue;
      EXPECT_TRUE(Ui::IsReachable(*indicator)) << right;
      const auto place = indicator->GetArea().Centre();
      // Compared with the places collected so far, so every pair of indicators is checked once.
      for (const auto& other : places) EXPECT_GT(glm::distance(place, other), 49) << right;
      places.push_back(place);
    }
    // Keeps the checks above from passing merely because there was nothing to compare.
    EXPECT_GT(places.size(), 3u);
  }
}

TEST(EdgeIndicatorTest, StandsBesideTheControlThatHidesItsObjectAndPointsAtIt) {
  GameDriver::StartOperation("001_E", 1);
  // The object is put behind the middle of the objectives: within the camera's view, but hidden by
  // a control.
  const auto hidden = Ui::Find("MissionHUD_Objectives")->GetScreenArea().Centre();
  const auto ray = Camera::GetMain()->RayThrough(hidden);
  const auto warning = New<ui::StatusIconEventData>();
  warning->GameObject = SceneObject::Create("Endangered");
  warning->GameObject->SetPosition(ray.Origin + ray.Direction * 50.f);
  Story::Send(operations::RealTimeOperationEvent::AddHintIcon, warning);
  GameDriver::Step(2);
  const auto& indicators = shell::FindModel<realtimeoperations::RealTimeContext>()->OutsideViewHints->HintIconList;
  ASSERT_TRUE(indicators[0]->Active);
  const glm::vec2 way = hidden - glm::vec2(indicators[0]->HintPosition.Get());
  EXPECT_LT(glm::length(way), 200);
  // The angle is in degrees, with 0 pointing down and 90 to the right, as {sin, cos} shows. A dot
  // product above .99 allows about 8 degrees of error.
  const float angle = glm::radians(indicators[0]->Angle.Get());
  EXPECT_GT(glm::dot(glm::normalize(way), {std::sin(angle), std::cos(angle)}), .99f);
}

TEST(OperationWarningTest, TellsOfANewDangerAndLeadsThere) {
  using namespace realtimeoperations;
  GameDriver::StartOperation("001_E", 1);
  OperationPlayer().PressFastAlarm();
  const auto& persons = VantorEnviroment::Current().HumanList;
  GameDriver::Until([&] { return !persons.empty(); });
  // Fires that burn at the start get two seconds in which they must not raise a warning.
  GameDriver::Step(2 * 30);
  EXPECT_FALSE(Ui::IsShown("HintBubble")) << "what burns from the start is no news";

  persons.front()->GetHealthComponent()->ReceiveDamage(DamageType::Bullet, 60, 3);
  GameDriver::Until([] { return Ui::IsShown("HintBubble"); });
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "Your crew is in danger. Call them back!");
  // The bubble has to go before the next case, or the wait that follows would end on the old one.
  GameDriver::Until([] { return !Ui::IsShown("HintBubble"); });

  persons.front()->GetHealthComponent()->SetHealthForInjury(.09f, VantorInjuryType::INJURED_LAYING);
  GameDriver::Until([] { return Ui::IsShown("HintBubble"); });
  GameDriver::Picture("hints-warning");
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "Somebody is about to die. Send a doctor!");
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  const auto before = mover->GetTargetPosition();
  // The tap both closes the warning and sends the camera to the person, which shows in the
  // camera's goal.
  Ui::Tap("HintBubble");
  GameDriver::Step(5);
  EXPECT_FALSE(Ui::IsShown("HintBubble"));
  EXPECT_GT(glm::distance(mover->GetTargetPosition(), before), 1);

  persons.front()->SetDrowning(true);
  GameDriver::Until([] { return Ui::IsShown("HintBubble"); });
  // Once the danger is over the warning has to vanish by itself, without a tap.
  persons.front()->SetDrowning(false);
  GameDriver::Until([] { return !Ui::IsShown("HintBubble"); });

  // The same text is due again for the last person in the list: having attended to the first one
  // must not silence it.
  persons.back()->GetHealthComponent()->SetHealthForInjury(.09f, VantorInjuryType::INJURED_LAYING);
  GameDriver::Until([] { return Ui::IsShown("HintBubble") && Ui::Text("HintBubble/Text").starts_with("Somebody is about to die"); });
}

TEST(OperationWarningTest, AsksForABoatWhileItCanStillSaveWhoeverDrowns) {
  GameDriver::StartOperation("135_E", 1);
  // No alarm is given and nothing is changed; the event itself has to raise the warning.
  GameDriver::Until([] { return Ui::IsShown("HintBubble"); });
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "Somebody is about to drown. Send a boat!");
}

TEST(OperationWarningTest, LeadsToWhoeverIsStillDyingOnceOneIsSaved) {
  using namespace realtimeoperations;
  GameDriver::StartOperation("001_E", 1);
  OperationPlayer().PressFastAlarm();
  const auto& persons = VantorEnviroment::Current().HumanList;
  // With a single person, front and back would be the same and there would be nobody left to lead
  // to.
  GameDriver::Until([&] { return persons.size() > 1; });
  GameDriver::Step(2 * 30);
  // Held for the whole test, because the list is a live reference whose contents can change as the
  // game steps.
  const auto saved = persons.front().Lock(), dying = persons.back().Lock();
  for (const auto& person : {saved, dying}) {
    // A slow drop is meant to keep both alive during the waits, so that the hint changes only
    // because of what the test does.
    person->GetHealthComponent()->SetHealthDropTime(600);
    person->GetHealthComponent()->SetHealthForInjury(.09f, VantorInjuryType::INJURED_LAYING);
  }
  GameDriver::Until([] { return Ui::IsShown("HintBubble") && Ui::Text("HintBubble/Text").starts_with("Somebody is about to die"); });
  const auto& target = Story::Root()->Hint->HintTargetObject;
  // The first of the two is told of first; the bubble then has to stay open and only change its
  // target.
  EXPECT_EQ(target.Get().Get(), &saved->GetObject());
  saved->IgnoredBySquad = true;  // a doctor is on the way
  GameDriver::Step(2 * 30);
  EXPECT_TRUE(Ui::IsShown("HintBubble"));
  EXPECT_EQ(target.Get().Get(), &dying->GetObject());
}

TEST(OperationWarningTest, TellsOnceOfWhoeverStartsDyingAsAnotherIsSaved) {
  using namespace realtimeoperations;
  GameDriver::StartOperation("038_E", 1);
  GameDriver::Step(2 * 30);
  const auto patients = VantorEnviroment::Current().GetInjuredPersons();
  const auto saved = As<Human>(patients.front()), dying = As<Human>(patients.back());
  // These patients are injured already, so lowering their energy to 5 percent of the maximum is
  // enough to bring them near death.
  const auto endanger = [](const auto& person) {
    const auto health = person->GetHealthComponent();
    health->SetHealthDropTime(600);
    health->VitalEnergy = .05f * health->GetMaxVitalEnergy();
  };
  endanger(saved);
  GameDriver::Until([] { return Ui::IsShown("HintBubble"); });
  // No frame passes between the rescue and the new danger, so the game meets both at once. The
  // open hint has to pass to the second patient, and a single tap must then be the end of it.
  saved->IgnoredBySquad = true;
  endanger(dying);
  GameDriver::Until([&] { return Story::Root()->Hint->HintTargetObject.Get().Get() == &dying->GetObject(); });
  Ui::Tap("HintBubble");
  GameDriver::Step(5);
  EXPECT_FALSE(Ui::IsShown("HintBubble"));
}

TEST(OperationWarningTest, WarnsShortOfTheEventsLimitOfFires) {
  using namespace realtimeoperations;
  GameDriver::StartOperation("001_E", 1);
  const auto& scene = VantorEnviroment::Current();
  // Read from the event's own data, so the test follows if the limit changes; at throws if the
  // event has none.
  const int limit = GameSession::Instance().Operation->OperationData->LooseConditions.at("MAX_BURNING_OBJECTS");
  const auto igniteUntil = [&](int count) {
    // The number is read anew before each fire is lit, so lighting stops as soon as the wanted
    // count burns. The two seconds after it give the warning time to appear.
    for (const auto& fire : World::FindAll<FireComponent>())
      if (scene.GetNumberOfBurningObject() < count && !fire->IsBurning()) fire->Ignite();
    GameDriver::Step(2 * 30);
  };
  // With a limit of 10, for example, 8 fires are still quiet and 9 raise the warning, one short of
  // losing.
  igniteUntil(limit - 2);
  EXPECT_FALSE(Ui::IsShown("HintBubble"));
  igniteUntil(limit - 1);
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "The fire is getting out of control!");
}

TEST(OperationWarningTest, WarnsAtOnceWhereOneMoreFireLosesTheOperation) {
  GameDriver::StartOperation("103_E", 1);
  // Nothing is lit here: the fires that the event starts with must already be enough for the
  // warning, unlike in 001_E.
  GameDriver::Step(2 * 30);
  GameDriver::Picture("hints-fire-at-start");
  ASSERT_TRUE(Ui::IsShown("HintBubble"));
  EXPECT_EQ(Ui::Text("HintBubble/Text"), "The fire is getting out of control!");
}

}  // namespace vantor::test
