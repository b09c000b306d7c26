#pragma once
#include <algorithm>

#include "game/Core/Vectors.h"

namespace vantor::backend {

struct ResponseError : Object {
  struct Codes {
    static constexpr const char* NotFound = "NOT_FOUND";
  };

  std::string Code;
  std::string Error;

  bool IsNotfound() const { return Code == Codes::NotFound; }
  std::string ToText() const override { return "Code: " + Code + ", Error: " + Error; }
  FIELDS(ResponseError, Code, Error)
};

// Why a request failed: the server's reasons, or the client's own.
struct ErrorResponseData : Object {
  std::vector<ResponseError> Errors;

  ErrorResponseData() = default;
  ErrorResponseData(std::string code, std::string error) : Errors(1) {
    Errors[0].Code = std::move(code);
    Errors[0].Error = std::move(error);
  }

  bool HasCode(std::string_view code) const {
    return std::ranges::any_of(Errors, [&](const ResponseError& error) { return error.Code == code; });
  }
  std::string ToText() const override {
    std::string text = "Errors: ";
    for (const auto& error : Errors) text += (&error == &Errors.front() ? "" : "; ") + error.ToText();
    return text;
  }
  FIELDS(ErrorResponseData, Errors)
};

}  // namespace vantor::backend
