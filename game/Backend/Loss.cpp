#include "game/Backend/Loss.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/LoginRequest.h"

namespace vantor::backend {

using auth::AuthStorage;
using auth::LoginRequest;

// A broken connection may deliver a status without a body. A body that cannot be parsed is the server's fault.
Loss Loss::Of(const HttpCall& call) {
  const bool isDamaged = call.Error == HttpError::TooLarge || call.Error == HttpError::Other;
  if (call.Error == HttpError::None) return {call.Status, call.WasSent};
  return {isDamaged && call.Status ? Unreadable : NoConnection, call.WasSent};
}

bool Loss::IsTurnedAway() const {
  return !WasSent || Status == 401 || Status == 403 || Status == 426 || Status == TooManyRequests || Status == Maintenance;
}

// There is no connection, or the server is busy or restarts behind its proxy.
static bool IsServerAway(int64_t status) {
  return status == Loss::NoConnection || status == Loss::NoAnswer || status == Loss::TooManyRequests || (status >= 502 && status <= 504);
}

static bool IsUndone(const Loss& loss, const ServerBackendWWW& request) {
  return !loss.WasSent || loss.Status == Loss::TooManyRequests || (loss.Status == Loss::Maintenance && request.Kept);
}

// Whatever became of a login, the game that runs has not changed.
bool Loss::HasChangedNothing(const ServerBackendWWW& request) const {
  return !request.IsChange() || LoginRequest::IsForAnother(request) || (IsUndone(*this, request) && !request.LostBefore);
}

// The server knows whoever waits to be let in by his name, or by the id that this device has given to its guest. Who logs in while he plays
// is told at once.
bool Loss::IsSafeToRepeat(const ServerBackendWWW& request) const {
  if (!request.IsChange()) return true;
  if (LoginRequest::IsForAnother(request)) return Status == NoAnswer && !AuthStorage::Authenticated;
  return AuthStorage::Authenticated && (request.Kind != RequestKind::Change || IsUndone(*this, request));
}

// A state waits for as long as the server has no time for it. But if the server fails, that may be the fault of the state, and all later
// ones wait behind it.
void Loss::Excuse(ServerBackendWWW& request) const {
  constexpr double secondsToFail = 600;
  const bool isState = request.Kind == RequestKind::Store;
  if (isState && IsServerAway(Status)) request.Attempts.StartAnew();
  if (isState ? request.Attempts.GetAge() < secondsToFail : !WasSent && AuthStorage::Authenticated) request.Attempts.Excuse();
}

bool Loss::MayRepeat(ServerBackendWWW& request) const {
  const bool wasCertain = !request.LostBefore;
  if (!IsUndone(*this, request)) request.OnLost(*this);
  Excuse(request);
  if (request.Kind != RequestKind::Store) {
    const bool isOver = request.Attempts.GetAge() >= LongestWait;
    const bool isFirstDoubt = wasCertain && request.LostBefore;  // it is asked once more before the game ends
    if (!IsSafeToRepeat(request) || (!WasSent && isOver)) return false;
    if (Status == NoAnswer && ((isOver && !isFirstDoubt) || request.Asking != Asking::Openly)) return false;
  }
  return request.Attempts.MayRepeat();
}

Ptr<ErrorResponseData> Loss::Describe(const ServerBackendWWW& request) const {
  using Codes = ResponseError::Codes;
  const auto text = "HTTP status " + std::to_string(Status);
  const char* code = Status == NoConnection ? Codes::NoConnection : text.c_str();
  if (Status == NoAnswer || Status == TooManyRequests || Status >= 500) code = Codes::Throttled;
  const auto error = New<ErrorResponseData>(code, text, HasChangedNothing(request) ? Outcome::Refused : Outcome::Uncertain);
  error->HttpStatus = Status;
  return error;
}

}  // namespace vantor::backend
