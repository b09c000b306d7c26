#pragma once
#include <algorithm>

#include "game/Core/Vectors.h"

namespace vantor::backend {

struct ResponseError : Object {
  struct Codes {
    static constexpr const char* NotFound = "NOT_FOUND";
    static constexpr const char* Throttled = "THROTTLED";  // the server was too busy, however often it was asked
  };

  std::string Code;
  std::string Error;

  bool IsNotfound() const { return Code == Codes::NotFound; }
  std::string ToText() const override { return "Code: " + Code + ", Error: " + Error; }
  FIELDS(ResponseError, Code, Error)
};

// Why a request failed: the server's reasons, or the client's own.
struct ErrorResponseData : Object {
  static constexpr const char* Unreadable = "#";

  std::vector<ResponseError> Errors;

  ErrorResponseData() = default;
  ErrorResponseData(std::string code, std::string error) : Errors(1) {
    Errors[0].Code = std::move(code);
    Errors[0].Error = std::move(error);
  }

  bool HasCode(std::string_view code) const {
    return std::ranges::any_of(Errors, [&](const ResponseError& error) { return error.Code == code; });
  }
  // The client could not make sense of the answer, so nobody knows whether the request was carried out.
  bool IsUnreadable() const {
    return std::ranges::any_of(Errors, [](const ResponseError& error) { return error.Code.starts_with(Unreadable); });
  }
  std::string ToText() const override {
    std::string text = "Errors: ";
    for (const auto& error : Errors) text += (&error == &Errors.front() ? "" : "; ") + error.ToText();
    return text;
  }
  FIELDS(ErrorResponseData, Errors)
};

}  // namespace vantor::backend
