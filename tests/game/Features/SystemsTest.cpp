#include <gtest/gtest.h>

#include "game/Core/Systems.h"
#include "game/Features/Features.h"

namespace vantor::test {

TEST(SystemsTest, EverySystemOfTheTableIsRegistered) {
  RegisterFeatures();
  EXPECT_NO_THROW(Systems::CreateAll());
}

}  // namespace vantor::test
