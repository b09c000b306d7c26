#include "engine/Graphics/Camera.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/ScreenPlan.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

// Patients lie close together at the one, and swim close together at the other.
struct PersonMarksTest : testing::TestWithParam<const char*> {};

TEST_P(PersonMarksTest, EachIsNearestToWhomItIsAboutAtEveryZoom) {
  GameDriver::StartOperation(GetParam());
  GameDriver::Step(50 * 30);
  const auto& persons = VantorEnviroment::Current().HumanList;
  const auto camera = Camera::GetMain();
  int marks = 0, urgent = 0;
  for (const float notches : {0.f, 30.f, -60.f}) {
    Ui::TurnWheel(notches);
    GameDriver::Step(30);
    for (const auto& person : persons) {
      auto& icons = *person->StatusIcon;
      if (!person->IsActive() || icons.Icons.GetCount() == 0) continue;
      const auto mark = icons.GetWidget().GetScreenCentre();
      const auto getDistance = [&](const Ref<Human>& other) {
        const auto place = other->IsActive() ? camera->ToScreen(other->GetPosition()) : std::nullopt;
        return place ? glm::distance(glm::vec2(*place), mark) : std::numeric_limits<float>::max();
      };
      EXPECT_EQ(std::ranges::min(persons, {}, getDistance)->GetName(), person->GetName()) << camera->FieldOfView;
      ++marks;
      urgent += icons.Icons[0]->Picture.Get() == "MD_Urgent";
    }
  }
  EXPECT_GE(marks, 3);
  EXPECT_LE(urgent, 3) << "one at each zoom";
}
INSTANTIATE_TEST_SUITE_P(Events, PersonMarksTest, testing::Values("104_E", "138_E"));

TEST(PersonMarkTest, LiesUnderNoButton) {
  GameDriver::StartOperation("002_E");
  const auto patient = As<Human>(OperationPlayer::Find("Injured_01"));
  auto& icons = *patient->StatusIcon;
  GameDriver::Until([&] { return icons.Icons.GetCount() > 0; });
  const auto ray = Camera::GetMain()->RayThrough(Ui::Find("Currencies")->GetScreenCentre() + glm::vec2(0, 50));
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  mover->SetPosition(mover->GetCurrentPosition() + patient->GetPosition() - ray.Origin + ray.Direction * (ray.Origin.y / ray.Direction.y));
  GameDriver::Step(3);
  EXPECT_TRUE(ui::ScreenPlan::Get().IsFree(icons.GetWidget().GetScreenArea(), ui::ScreenRank::Advice));
}

}  // namespace vantor::test
