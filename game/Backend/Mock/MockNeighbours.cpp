#include "game/Backend/Mock/MockNeighbours.h"

namespace vantor::backend::mock {

const NeighbourData* NeighboursData::Find(int playerId) const {
  const auto found = std::ranges::find(Players, playerId, &NeighbourData::Id);
  return found == Players.end() ? nullptr : &*found;
}

const NeighbourSyndicateData* NeighboursData::FindSyndicate(const std::string& id) const {
  const auto found = std::ranges::find(Syndicates, id, [](const auto& syndicate) { return std::to_string(syndicate.Id); });
  return found == Syndicates.end() ? nullptr : &*found;
}

const NeighbourSyndicateData* NeighboursData::FindSyndicateOf(int playerId) const {
  for (const auto& syndicate : Syndicates)
    if (std::ranges::count(syndicate.Members, playerId) > 0) return &syndicate;
  return nullptr;
}

}  // namespace vantor::backend::mock
