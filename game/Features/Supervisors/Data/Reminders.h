#pragma once

namespace vantor::supervisors {

// Stays until the player acts on it, however long that takes.
inline constexpr const char* ResearchReminder = "Vantor_CAN_BUILD_RESARCH";

}  // namespace vantor::supervisors
