#include "game/Backend/Syndicate/SyndicateError.h"

namespace vantor::backend::syndicate {

using Codes = SyndicateErrorCodes;

bool SyndicateError::IsTitleInvalid() const { return Code == Codes::TitleInvalid; }

bool SyndicateError::IsNotAllowed() const {
  return Code == Codes::TitleForbidden || Code == Codes::DescriptionForbidden || Code == Codes::Forbidden || Code == Codes::IconForbidden ||
         Code == Codes::OpenCloseForbidden;
}

bool SyndicateError::IsPaymentFailed() const { return Code == Codes::PaymentFailed; }

bool SyndicateError::IsNotFound() const { return Code == Codes::NotFound; }

Ptr<SyndicateError> SyndicateErrorCodes::ToError(const ErrorResponseData& error) {
  auto first = New<SyndicateError>();
  first->Code = error.Errors.empty() ? Unspecified : error.Errors[0].Code;
  if (!error.Errors.empty()) first->Message = error.Errors[0].Error;
  return first;
}

}  // namespace vantor::backend::syndicate
