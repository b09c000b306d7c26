#include "game/Shell/Checks/BackendSettingsSystem.h"

namespace vantor::shell {

TEST(BackendSettingsSystemTest, ComparesVersionsNumberByNumber) {
  EXPECT_TRUE(BackendSettingsSystem::IsOlder("1.9.0", "1.10.0"));
  EXPECT_TRUE(BackendSettingsSystem::IsOlder("1.3", "1.3.1"));
  EXPECT_FALSE(BackendSettingsSystem::IsOlder("1.3.1", "1.3"));
  EXPECT_FALSE(BackendSettingsSystem::IsOlder("1.3.0", "1.3"));
  EXPECT_FALSE(BackendSettingsSystem::IsOlder("1.2.2", ""));
}

}  // namespace vantor::shell
