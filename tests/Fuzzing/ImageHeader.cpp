/*
 * Puts each of two image signatures, one of them PNG's, before the input, so that the fuzzer need
 * not discover them.
 */
#include "engine/Graphics/ImageHeader.h"

#include "tests/Fuzzing/Input.h"

namespace vantor::test {

void TakeInput(std::string_view bytes) {
  for (const char* kind : {"\x89PNG\r\n\x1a\n", "\xff\xd8\xff"}) engine::ImageHeader::Read(kind + std::string(bytes));
}

}  // namespace vantor::test
