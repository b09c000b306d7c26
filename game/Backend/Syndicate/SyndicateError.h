#pragma once
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend::syndicate {

// Why the server refused a syndicate request.
struct SyndicateError : Object {
  std::string Code;  // one of the SyndicateErrorCodes
  std::string Message;

  bool IsTitleInvalid() const;
  bool IsNotAllowed() const;
  bool IsPaymentFailed() const;
  bool IsNotFound() const;
  std::string ToText() const override { return "Code: " + Code + ", Error: " + Message; }
};

struct SyndicateErrorCodes {
  static constexpr const char* DepotsTooLow = "DEPOTS_TOO_LOW";
  static constexpr const char* DescriptionForbidden = "DESCRIPTION_FORBIDDEN";
  static constexpr const char* HqTooLow = "HQ_TOO_LOW";
  static constexpr const char* IconForbidden = "ICON_FORBIDDEN";
  static constexpr const char* OpenCloseForbidden = "OPEN_CLOSE_FORBIDDEN";
  static constexpr const char* ParametersInvalid = "PARAMETERS_INVALID";
  static constexpr const char* TitleForbidden = "TITLE_FORBIDDEN";
  static constexpr const char* TitleInvalid = "TITLE_INVALID";
  static constexpr const char* WriteFailed = "WRITE_FAILED";
  static constexpr const char* NotFound = "NOT_FOUND";
  static constexpr const char* Forbidden = "FORBIDDEN";
  static constexpr const char* IsSyndicateMember = "IS_SYNDICATE_MEMBER";
  static constexpr const char* PaymentFailed = "PAYMENT_FAILED";
  static constexpr const char* ItemMissing = "ITEM_MISSING";
  static constexpr const char* SyndicateFull = "SYNDICATE_FULL";
  static constexpr const char* InsufficientUnits = "INSUFFICIENT_UNITS";
  static constexpr const char* NoSyndicate = "NO_SYNDICATE";
  static constexpr const char* Unspecified = "UNSPECIFIED_ERROR";

  static Ptr<SyndicateError> ToError(const ErrorResponseData& error);  // from its first reason
};

}  // namespace vantor::backend::syndicate
