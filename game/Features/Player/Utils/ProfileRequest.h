#pragma once
#include "game/Backend/IBackend.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::backend::visiting {
struct HqVisitResponseData;
}
namespace vantor::backend::leagues {
struct LeagueOpsResponseData;
}

namespace vantor::player {

// Gathers one player's profile from several answers of the server. It lives until it has called back.
class ProfileRequest : public Object {
 public:
  ProfileRequest(const Ptr<IBackend>& backend, Ptr<GetProfileData> request) : backend(backend), request(std::move(request)) {}

  // For the player's own profile, pass the client's league components; for others, pass null for both.
  void Send(const Ptr<LeagueIdComponent>& ownLeague, const Ptr<OperationPointsComponent>& ownPoints);

 private:
  using VisitAnswer = Ptr<backend::visiting::HqVisitResponseData>;

  void OnVisitReceived(const VisitAnswer& answer);
  void OnCountersReceived(const VisitAnswer& visit, std::map<Counter, int> counters);
  void OnLadderReceived(const backend::leagues::LeagueOpsResponseData& ladder);
  void OnPartFinished();
  backend::OnError EndWith(backend::MessageErrorCodes code);

  Ref<IBackend> backend;  // which keeps this request until it has answered
  Ptr<GetProfileData> request;
  Ptr<ProfileData> profile = New<ProfileData>();
  int missingParts = 2;
  bool hasFailed = false;
};

}  // namespace vantor::player
