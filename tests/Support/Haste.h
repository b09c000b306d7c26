#pragma once
#include <glm/glm.hpp>

namespace vantor::test {

// Taps at once, while Ui::Tap gives the player a moment to see what his last tap on that place did.
void TapInHaste(glm::vec2 point);

}  // namespace vantor::test
