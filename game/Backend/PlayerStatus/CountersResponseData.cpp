#include "game/Backend/PlayerStatus/CountersResponseData.h"

namespace vantor::backend::playerstatus {

using player::Counter;

std::map<std::string, int> CountersResponseData::ToDictionary() const {
  std::map<std::string, int> dictionary;
  GetType().ForEachMember([&](const Member& member) {
    dictionary[member.Name] = *static_cast<const int*>(member.Locate(const_cast<CountersResponseData&>(*this)));
  });
  dictionary.erase(MemberOf<&CountersResponseData::LeagueOp>().Name);
  // A skipped season has no rank.
  if (PreviousSkipped == 1) dictionary[MemberOf<&CountersResponseData::PreviousOverallRank>().Name] = 0;
  return dictionary;
}

Ptr<OperationCountersResponseData> CountersResponseData::GetOperationCountersResponseData() const {
  auto response = New<OperationCountersResponseData>();
  for (const auto& [key, value] : ToDictionary())
    if (const auto counter = player::CounterId::FromKey(key); counter != Counter::Invalid) response->OperationCounters[counter] = value;
  return response;
}

}  // namespace vantor::backend::playerstatus
