/*
 * Steps a camera through a shake in small slices of time and compares its rotation with the one at
 * rest: untouched during the delay, shaken after it, and restored exactly once a second shake,
 * begun during the first, has ended.
 */
#include <gtest/gtest.h>

#include "engine/Scene/World.h"
#include "game/Camera/CameraShake.h"

namespace vantor::test {

TEST(CameraShakeTest, ShakesAfterItsDelayAndComesToRestWhereItWas) {
  World::Clear();
  const auto object = SceneObject::Create("Camera");
  object->SetEulerAngles({50, 135, 0});
  const auto rest = object->GetLocalRotation();
  const auto shake = object->Add<camera::CameraShake>();
  const auto play = [](float seconds) {
    for (float time = 0; time < seconds; time += .02f) World::Step(.02f);
  };

  shake->ShakeCamera(.4f, 1, 1);
  play(.3f);
  EXPECT_EQ(object->GetLocalRotation(), rest);
  play(.3f);
  EXPECT_NE(object->GetLocalRotation(), rest);

  shake->ShakeCamera(.4f, 1, 1);  // a second explosion must not take the shaken rotation for the one at rest
  // Counted from the second call, the shake outlasts 4.8 seconds but not 5.8.
  play(4.8f);
  EXPECT_TRUE(shake->IsRunning());
  play(1);
  EXPECT_FALSE(shake->IsRunning());
  EXPECT_EQ(object->GetLocalRotation(), rest);
}

}  // namespace vantor::test
