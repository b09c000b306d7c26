/*
 * Plays particle effects through simulated time and compares the numbers of living and drawn
 * particles. The fixture owns one object, Make puts a system with a named effect on it, and
 * test::Simulate moves time on by seconds. The last test needs no object: it loads the .xml
 * effects and looks for emitters.
 */
#include <filesystem>

#include "engine/Graphics/ParticleSystem.h"
#include "engine/Scene/World.h"
#include "tests/Support/Simulate.h"

namespace vantor::engine {
namespace {

struct ParticleSystemTest : ::testing::Test {
  // The effect is set before the system joins the object, because the explosion must have
  // particles straight after Make, with no time simulated.
  Ptr<ParticleSystem> Make(const std::string& effect) {
    auto system = New<ParticleSystem>();
    system->Effect = effect;
    object->Add(Ptr<Behaviour>(system));
    return system;
  }
  Ptr<SceneObject> object = SceneObject::Create("fire");  // each test has a process, so a world, of its own
};

TEST_F(ParticleSystemTest, AStoppedFireDiesOutSlowly) {
  auto fire = Make("fire_large");
  EXPECT_TRUE(fire->IsPlaying());
  test::Simulate(6);
  EXPECT_GT(fire->GetParticleCount(), 50);
  // Stopping ends the supply but lets living particles age: over 20 are left after 0.2 seconds,
  // none after 6 more.
  fire->Stop();
  test::Simulate(0.2f);
  EXPECT_GT(fire->GetParticleCount(), 20);
  test::Simulate(6);
  EXPECT_EQ(fire->GetParticleCount(), 0);
  fire->Play();
  // Unlike Stop, this leaves the system playing while no new particles appear.
  fire->Emits = false;
  test::Simulate(1);
  EXPECT_EQ(fire->GetParticleCount(), 0);
  EXPECT_TRUE(fire->IsPlaying());
}

TEST_F(ParticleSystemTest, AnExplosionPlaysOnce) {
  auto explosion = Make("explosion");
  EXPECT_GT(explosion->GetParticleCount(), 100);
  test::Simulate(0.5f);
  EXPECT_FALSE(explosion->IsPlaying());
  test::Simulate(5);
  EXPECT_EQ(explosion->GetParticleCount(), 0);
}

TEST_F(ParticleSystemTest, CanBeWarmedUpBeforeItIsSeen) {
  // The object is inactive, so the particles counted next come from the explicit Simulate call.
  // Activating must keep them, deactivating must drop them.
  object->SetActive(false);
  auto fire = Make("fire_medium");
  fire->Simulate(3, true);
  int warm = fire->GetParticleCount();
  EXPECT_GT(warm, 15);
  object->SetActive(true);
  EXPECT_EQ(fire->GetParticleCount(), warm);
  object->SetActive(false);
  EXPECT_EQ(fire->GetParticleCount(), 0);
}

TEST_F(ParticleSystemTest, ParticlesStartWithTheObjectAndThenGoTheirOwnWay) {
  object->SetPosition({100, 0, 0});
  object->SetLocalScale(glm::vec3(3));
  auto fire = Make("fire_medium");
  test::Simulate(1);
  object->SetPosition({200, 0, 0});
  test::Simulate(0.2f);
  int old = 0, young = 0;
  float largest = 0;
  for (auto& batch : fire->GetBatches())
    for (auto& particle : *batch.Particles) {
      // Particles born around x = 100 must stay there when the object moves to 200, so 110
      // separates old from young.
      ++(particle.Position.x < 110 ? old : young);
      largest = std::max(largest, particle.Size);
    }
  EXPECT_GT(old, 5);
  EXPECT_GT(young, 0);
  EXPECT_GT(largest, 2);
}

TEST_F(ParticleSystemTest, AWeakDeviceDrawsFewerOfThem) {
  const auto countDrawn = [](const ParticleSystem& system) {
    size_t drawn = 0;
    for (const auto& batch : system.GetBatches()) drawn += batch.Particles->size();
    return drawn;
  };
  const auto fire = Make("explosion");
  const auto all = countDrawn(*fire);
  // The share is static and must go back to 1 at the end. The checks are EXPECTs, so that line is
  // reached even if one fails.
  ParticleSystem::DrawnShare = .5f;
  EXPECT_NEAR(double(countDrawn(*fire)), double(all) / 2, 5);
  EXPECT_EQ(size_t(fire->GetParticleCount()), all);
  ParticleSystem::DrawnShare = 1;
}

TEST(EffectFilesTest, AllCanBePlayed) {
  for (auto& file : std::filesystem::directory_iterator("content/effects")) {
    if (file.path().extension() != ".xml") continue;
    SCOPED_TRACE(file.path().stem().string());
    EXPECT_FALSE(ParticleEffect::Get(file.path().stem())->Emitters.empty());
  }
}

}  // namespace
}  // namespace vantor::engine
