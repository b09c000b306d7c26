/*
 * Uses the input as a format pattern for a text, a whole number, a fraction and a bool.
 */
#include "engine/Core/TextFormat.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

void TakeInput(std::string_view pattern) { engine::Format(pattern, "text", 1234567, -.5, true); }

}  // namespace vantor::test
