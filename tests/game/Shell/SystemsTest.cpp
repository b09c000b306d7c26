#include <gmock/gmock.h>

#include "game/Features/Features.h"
#include "game/Shell/Systems.h"

namespace vantor::test {

TEST(SystemsTest, EverySystemOfTheTableIsRegistered) {
  RegisterFeatures();
  EXPECT_THAT(Systems::FindUnregistered(), testing::IsEmpty());
}

}  // namespace vantor::test
