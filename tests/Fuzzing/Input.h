#pragma once
#include <cstdint>

#include "engine/Core/Core.h"

namespace vantor::test {

// What a target does with each text that the fuzzer makes up. It may refuse the text by an Error, and must otherwise cope with it.
void TakeInput(std::string_view text);

}  // namespace vantor::test

// Only the target itself includes this header.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  try {
    vantor::test::TakeInput({reinterpret_cast<const char*>(data), size});
  } catch (const vantor::Error&) {
  }
  return 0;
}
