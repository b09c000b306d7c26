#include <gtest/gtest.h>

#include "game/Features/Features.h"
#include "game/Shell/Systems.h"

namespace vantor::test {

TEST(SystemsTest, EverySystemOfTheTableIsRegistered) {
  RegisterFeatures();
  EXPECT_NO_THROW(Systems::CreateAll());
}

}  // namespace vantor::test
