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
  response->OperationCounters = {{Counter::ArrestedCriminals, ArrestedCriminals},
                                 {Counter::ExtinguishedFires, ExtinguishedFires},
                                 {Counter::RemovedWrecks, RemovedWrecks},
                                 {Counter::TreatedInjuries, TreatedInjuries},
                                 {Counter::CraneSalvages, CraneSalvages},
                                 {Counter::RescueEvacuations, RescueEvacuations},
                                 {Counter::RepairedDefects, RepairedDefects},
                                 {Counter::RescuedLockedPersons, RescuedLockedPersons},
                                 {Counter::SentAwayGapers, SentAwayGapers},
                                 {Counter::RescuedDrowningPerson, RescuedDrowningPerson},
                                 {Counter::RescueHelicopter, RescueHelicopter},
                                 {Counter::BombsDefused, BombsDefused},
                                 {Counter::ArrestedTerrorists, ArrestedTerrorists},
                                 {Counter::MissingFoundByDog, MissingFoundByDog},
                                 {Counter::SuccessfulOperations, SuccessfulOperations},
                                 {Counter::MedalsBronze, MedalsBronze},
                                 {Counter::MedalsSilver, MedalsSilver},
                                 {Counter::MedalsGold, MedalsGold},
                                 {Counter::MedalsPlatin, MedalsPlatin},
                                 {Counter::MedalsDiamond, MedalsDiamond},
                                 {Counter::MaxDecorationsPlaced, MaxDecorationsPlaced},
                                 {Counter::MaxLeagueOp, MaxLeagueOp},
                                 {Counter::LeagueLevel, LeagueLevel},
                                 {Counter::PreviousLevel, PreviousLevel},
                                 {Counter::PreviousRank, PreviousRank},
                                 {Counter::PreviousSkipped, PreviousSkipped},
                                 {Counter::PreviousOp, PreviousOp},
                                 {Counter::PreviousOverallRank, PreviousSkipped == 1 ? 0 : PreviousOverallRank},
                                 {Counter::PreviousOverallTop, PreviousOverallTop}};
  return response;
}

}  // namespace vantor::backend::playerstatus
