#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend::mock {

// Thrown where a rule forbids what the player asked for; nothing was changed then. The answer carries the code and the text.
class MockRefusal : public Error {
 public:
  template <class... Parts>
  explicit MockRefusal(std::string code, const Parts&... parts) : Error(Join(parts...)), Code(std::move(code)) {}

  std::string Code;

 private:
  template <class... Parts>
  static std::string Join(const Parts&... parts) {
    return (std::string() + ... + Value(parts).ToText());
  }
};

}  // namespace vantor::backend::mock
