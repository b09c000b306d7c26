/*
 * Asks for a picture with the input as its name below a fixed folder.
 */
#include "engine/Graphics/Pictures.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

void TakeInput(std::string_view name) { engine::Pictures::Exists("Icons/Flags/" + std::string(name)); }

}  // namespace vantor::test
