#include <gmock/gmock.h>

#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor {

TEST(TutorialHintsTest, EveryHintOfTheTutorialHasAText) {
  for (auto id : ValuesOf<tutorial::HintId>()) EXPECT_FALSE(tutorial::GetHint(id).HintText.empty()) << ToName(id);
}

}  // namespace vantor
