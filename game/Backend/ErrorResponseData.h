#pragma once
#include <algorithm>
#include <optional>

#include "game/Core/Vectors.h"

namespace vantor::backend {

struct ResponseError : Object {
  struct Codes {
    static constexpr const char* NotFound = "NOT_FOUND";
    static constexpr const char* Throttled = "THROTTLED";         // the server was too busy, however often it was asked
    static constexpr const char* NoConnection = "NO_CONNECTION";  // it never left this device, however often that was tried
  };

  std::string Code;
  std::string Error;

  // The text for a refusal with this code, if the very same request may succeed a moment later; else null.
  static const char* FindPassingReason(std::string_view code) {
    if (code == Codes::NoConnection) return "Error.NoConnection";
    return code == Codes::Throttled ? "Error.ServerBusy" : nullptr;
  }
  bool IsNotfound() const { return Code == Codes::NotFound; }
  std::string ToText() const override { return "Code: " + Code + ", Error: " + Error; }
  FIELDS(ResponseError, Code, Error)
};

// What has become of a request that failed.
enum class Outcome {
  Refused,   // nothing was changed
  Uncertain  // it may have been carried out, but the client can make no sense of the answer
};

// Why a request failed: the server's reasons, or the client's own.
struct ErrorResponseData : Object {
  std::vector<ResponseError> Errors;
  backend::Outcome Outcome = backend::Outcome::Refused;
  std::optional<int64_t> HttpStatus;  // if there was no readable answer; 0 without any
  // Asks for the same until there is an answer, as for what is Asking::UntilAnswered. False if that wouldn't help.
  std::function<bool()> AskAgain = [] { return false; };

  ErrorResponseData() = default;
  ErrorResponseData(std::string code, std::string error, backend::Outcome outcome = backend::Outcome::Refused)
      : Errors(1), Outcome(outcome) {
    Errors[0].Code = std::move(code);
    Errors[0].Error = std::move(error);
  }

  bool HasCode(std::string_view code) const {
    return std::ranges::any_of(Errors, [&](const ResponseError& error) { return error.Code == code; });
  }
  const char* FindPassingReason() const {
    const bool isKnown = Outcome == Outcome::Refused && !Errors.empty();
    return isKnown ? ResponseError::FindPassingReason(Errors.front().Code) : nullptr;
  }
  std::string ToText() const override {
    std::string text = "Errors: ";
    for (const auto& error : Errors) text += (&error == &Errors.front() ? "" : "; ") + error.ToText();
    return text;
  }
  FIELDS(ErrorResponseData, Errors)
};

}  // namespace vantor::backend
