#pragma once

namespace vantor::supervisors {

// Stands until the player acts on it, however long that takes.
inline constexpr const char* ResearchReminder = "Vantor_CAN_BUILD_RESARCH";

}  // namespace vantor::supervisors
