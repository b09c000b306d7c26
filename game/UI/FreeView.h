#pragma once
#include "engine/Core/Object.h"
#include "engine/Graphics/Rect.h"

namespace vantor::engine {
class Widget;
}

namespace vantor::ui {

// What the supervisor says in the corner covers this part of the screen. Empty if he is silent.
Rect GetAdviceArea();

// The same for the bubble with a warning or a hint.
Rect GetWarningArea();

// The control over the scene at this point, or null. A ring menu doesn't count: it is open only for a moment.
Ptr<Widget> FindHudControl(glm::vec2 point);

// Whether the player sees the scene at this point and can touch it: neither a control nor advice lies over it.
bool IsFreeView(glm::vec2 point);

}  // namespace vantor::ui
