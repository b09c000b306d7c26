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

// Gathers one player's profile from several answers of the server, and reports each one that fails. It lives until it has called back.
class ProfileRequest : public Object {
 public:
  using OnGathered = backend::OnSuccess<Ptr<ProfileData>>;

  ProfileRequest(const Ptr<IBackend>& backend, int playerId, OnGathered onGathered, backend::OnError onError)
      : backend(backend), playerId(playerId), onGathered(std::move(onGathered)), onError(std::move(onError)) {}

  // For the player's own profile, pass the client's league components; for others, pass null for both.
  void Send(const Ptr<LeagueIdComponent>& ownLeague, const Ptr<OperationPointsComponent>& ownPoints);

 private:
  using VisitAnswer = Ptr<backend::visiting::HqVisitResponseData>;

  void ReportGone() const;
  void OnVisitReceived(const VisitAnswer& answer);
  void OnCountersReceived(const VisitAnswer& visit, std::map<Counter, int> counters);
  void OnLadderReceived(const backend::leagues::LeagueOpsResponseData& ladder);
  void OnPartFinished();

  Ref<IBackend> backend;  // which keeps this request until it has answered
  const int playerId;
  const OnGathered onGathered;
  const backend::OnError onError;
  Ptr<ProfileData> profile = New<ProfileData>();
  int missingParts = 3;
};

}  // namespace vantor::player
