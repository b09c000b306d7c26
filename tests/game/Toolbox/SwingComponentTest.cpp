#include "engine/Scene/World.h"
#include "game/Toolbox/SwingComponent.h"

namespace vantor::toolbox {

TEST(SwingComponentTest, ABoatRocksAroundItsPlaceAndLeansWhileItTravels) {
  const auto boat = SceneObject::Create("Boat");
  const auto swing = SceneObject::Create("Model", boat)->Add<SwingComponent>();
  swing->Type = SwingType::BOAT;
  swing->ReferenceObject = boat;
  swing->MaxSpeed = 5;
  const auto largestLean = [&](float speed) {
    float largest = 0;
    for (int i = 0; i < 60; ++i) {
      boat->SetPosition(boat->GetPosition() + glm::vec3(0, 0, speed / 30));
      World::Step(1 / 30.f);
      const auto& model = swing->GetObject();
      EXPECT_LE(glm::length(model.GetLocalPosition()), .2f);
      largest = std::max(largest, std::abs(std::remainder(model.GetEulerAngles().x, 360.f)));
    }
    return largest;
  };
  EXPECT_LT(largestLean(0), .25f);
  EXPECT_NEAR(largestLean(3), 3, .25f);
  EXPECT_NEAR(largestLean(50), 5, .25f);
}

}  // namespace vantor::toolbox
