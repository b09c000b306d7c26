#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

bool TutorialPlayer::ActInHq() { return false; }

}  // namespace vantor::test
