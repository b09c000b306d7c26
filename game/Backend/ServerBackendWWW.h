#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Attempts.h"
#include "game/Backend/Callbacks.h"
#include "game/Backend/Data/FormFields.h"
#include "game/Backend/KeptRequest.h"
#include "game/Backend/Loss.h"
#include "game/Backend/PlaceInQueue.h"

namespace vantor::backend {

ENUM(RequestType, GET, POST)
ENUM(AuthorizationType, None, UsernamePassword)

// What becomes of a request when the connection breaks. A server that is merely too busy is asked again in any case.
enum class RequestKind {
  Change,      // nobody knows whether it was carried out, so the game restarts with what the server has stored, unless it was never sent
  Ensure,      // is a change that is repeated for a while, because the server does it once, however often it is asked
  Repeatable,  // the same, but the server never refuses it the second time, so it is repeated sooner
  Read,        // is repeated for a while
  Store        // waits for the connection, even beyond an error that ends the game, because the player has seen its value stored
};

// One request, from the moment a service makes it until its answer is handled.
struct ServerBackendWWW : Object {
  using List = std::vector<Ptr<ServerBackendWWW>>;
  using Receiver = std::function<void(const nlohmann::json& data, int version)>;  // the version is -1 if the server names none

  ServerBackendWWW(std::string baseUrl, std::string endpoint, FormFields fields, Receiver onSuccess, backend::OnError onError)
      : BaseUrl(std::move(baseUrl)),
        Endpoint(std::move(endpoint)),
        Fields(std::move(fields)),
        OnSuccess(std::move(onSuccess)),
        OnError(std::move(onError)) {}

  std::string BaseUrl;
  std::string Endpoint;
  FormFields Fields;
  RequestType Type = RequestType::POST;
  AuthorizationType Authorization = AuthorizationType::UsernamePassword;
  RequestKind Kind = RequestKind::Change;
  backend::Asking Asking = Asking::Openly;
  backend::Attempts Attempts;
  int TimesAskedAgain = 0;          // after it had failed for good
  std::optional<Loss> LostBefore;   // if it may have been carried out then
  bool TravelsAlone = false;        // so that no other request spoils its answer, or it theirs
  std::optional<KeptRequest> Kept;  // for the next run
  Receiver OnSuccess;
  backend::OnError OnError;
  int RequestId = PlaceInQueue::GetNumber();  // requests wait in this order

  bool IsChange() const { return Kind != RequestKind::Read && Kind != RequestKind::Store; }
  bool IsAwaited() const { return Asking == Asking::Openly && (IsChange() || (Kind == RequestKind::Read && OnError)); }

  void OnLost(const Loss& loss);  // the server may have looked at it
  void Keep() const;              // as it is now

  static void Enqueue(List& queue, const Ptr<ServerBackendWWW>& request);  // behind all that were made before
  // "#7 hq/collect [item_id:12]", for developers. Credentials are left out.
  std::string ToText() const override;
};

}  // namespace vantor::backend
