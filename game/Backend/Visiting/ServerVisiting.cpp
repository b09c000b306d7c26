#include "game/Backend/Visiting/ServerVisiting.h"

#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Player/Data/PlayerConversion.h"

namespace vantor::backend::visiting {

std::map<std::string, int> HqVisitPlayerCountersData::ToDictionary() const {
  std::map<std::string, int> dictionary;
  GetType().ForEachMember([&](const Member& member) {
    dictionary["counter." + member.Name] = *static_cast<const int*>(member.Locate(const_cast<HqVisitPlayerCountersData&>(*this)));
  });
  dictionary.erase("counter.prev_skip");
  if (PreviousSkipped == 1) dictionary["counter.prev_overall_rank"] = 0;  // a skipped season has no rank
  return dictionary;
}

int HqVisitResponseData::GetHqLevel() const {
  const auto hq = std::ranges::find_if(Items, [](const auto& item) { return TypeIdComparator::IsHQ(item.Slug); });
  return hq == Items.end() ? 0 : hq->BuildingLevel;
}

void ServerVisiting::GetPlayerCounters(int playerId, OnSuccess<Ptr<PlayerCountersResponseData>> onSuccess, OnError onError) {
  backend->PlayerStatus->GetPlayerRegistryCounters(
      playerId,
      [=](const std::map<player::Counter, int>& counters) {
        auto response = New<PlayerCountersResponseData>();
        response->Counters = counters;
        onSuccess(response);
      },
      onError);
}

void ServerVisiting::VisitPlayer(int playerId, OnSuccess<Ptr<HqVisitResponseData>> onSuccess, OnError onError) {
  const auto onVisit = [=](const Ptr<HqVisitResponseData>& answer) {
    auto& name = answer->Player.ScreenName;
    name = player::PlayerConversion::ToGuestIfNecessary(name, playerId);
    onSuccess(answer);
  };
  backend->ReadVital<Ptr<HqVisitResponseData>>("hq/visit", {{"player_id", playerId}, {"map_id", 1}}, onVisit, onError);
}

}  // namespace vantor::backend::visiting
