#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Callbacks.h"
#include "game/Backend/Data/FormFields.h"
#include "game/Backend/KeptRequest.h"

namespace vantor::backend {

ENUM(RequestType, GET, POST)
ENUM(AuthorizationType, None, UsernamePassword)

// What becomes of a request when the connection breaks. A server that is merely too busy is asked again in any case.
enum class RequestKind {
  Change,  // nobody knows whether it was carried out, so the game restarts with what the server has stored, unless it was never sent
  Read,    // is repeated for a while
  Store    // waits for the connection, even beyond an error that ends the game, because the player has seen its value stored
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
  int Repeats = 0;
  int TimesAskedAgain = 0;          // after it had failed for good
  bool TravelsAlone = false;        // so that no other request spoils its answer, or it theirs
  std::optional<KeptRequest> Kept;  // for the next run
  double FirstTried = 0;            // in real time
  double NotBefore = 0;             // in real time; infinite while it is held back
  Receiver OnSuccess;
  backend::OnError OnError;
  int RequestId = nextId++;  // requests wait in this order

  static void Enqueue(List& queue, const Ptr<ServerBackendWWW>& request);  // behind all that were made before
  // "#7 hq/collect [item_id:12]", for developers. Credentials are left out.
  std::string ToText() const override;

 private:
  static inline int nextId = 0;
};

}  // namespace vantor::backend
