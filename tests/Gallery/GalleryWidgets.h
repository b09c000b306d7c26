#pragma once
#include "engine/Graphics/DrawList.h"

namespace vantor::engine {

// A head-up display and a window, painted by hand.
DrawList MakeWidgets(glm::vec2 screen, glm::vec2 selected, bool withWindow);

}  // namespace vantor::engine
