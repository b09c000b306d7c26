#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::shell {

TEST(QualityManagerTest, TheFirstStartChoosesALevelForTheDevice) {
  const struct {
    int Processors, Megahertz, Megabytes;
    QualityLevel Expected;
  } devices[] = {
      {4, 1600, 1500, QualityLevel::High}, {3, 1600, 1500, QualityLevel::Low}, {4, 1600, 1400, QualityLevel::Low},
      {4, 0, 1025, QualityLevel::High},    {4, 0, 1024, QualityLevel::Medium}, {4, 0, 512, QualityLevel::Low},
  };
  for (const auto& [processors, megahertz, megabytes, expected] : devices) {
    auto& device = Device::Current();
    device.ProcessorCount = processors;
    device.ProcessorMegahertz = megahertz;
    device.MemoryMegabytes = megabytes;
    Preferences::DeleteAll();
    QualityManager::Init();
    EXPECT_EQ(QualityManager::GetLevel(), expected) << processors << " " << megahertz << " " << megabytes;

    device.ProcessorCount = 1;  // later starts keep the choice
    QualityManager::Init();
    EXPECT_EQ(QualityManager::GetLevel(), expected);
  }
}

TEST(QualityManagerTest, ALowerLevelDrawsLess) {
  QualityManager::SetResolutionFactor(.8f);
  const std::tuple<QualityLevel, float, float> cases[] = {
      {QualityLevel::None, .5f, .5f}, {QualityLevel::Low, .8f, .5f}, {QualityLevel::Medium, .8f, .75f}, {QualityLevel::High, .8f, 1.f}};
  for (const auto& [level, resolution, particles] : cases) {
    QualityManager::SetLevel(level);
    EXPECT_FLOAT_EQ(QualityManager::GetSceneResolution(), resolution);
    EXPECT_FLOAT_EQ(QualityManager::GetParticleShare(), particles);
  }
  QualityManager::SetLevel(static_cast<QualityLevel>(9));
  EXPECT_EQ(QualityManager::GetLevel(), QualityLevel::High);
}

}  // namespace vantor::shell
