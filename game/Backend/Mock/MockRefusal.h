#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend::mock {

// Thrown, before anything has changed, if a request breaks a rule. The response carries the code and the text.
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
