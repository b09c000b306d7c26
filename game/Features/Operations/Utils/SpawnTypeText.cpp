/*
 * Splits a "|"-joined text into spawn types and decides from that list whether an event may appear
 * or remain. The account version of the running game host tells the season, which picks the one of
 * the two Oktoberfest types that rules an event out.
 */
#include "game/Features/Operations/Utils/SpawnTypeText.h"

#include "game/Shell/GameBehaviour.h"

namespace vantor::operations {

std::vector<SpawnTypes> GetSpawnTypeList(std::string_view spawnType) {
  using enum SpawnTypes;
  std::vector<SpawnTypes> types;
  for (size_t start = 0; start < spawnType.size();) {
    // After the last "|", find returns npos, and npos - start is still long enough for substr to
    // take the rest of the text.
    const auto name = spawnType.substr(start, spawnType.find('|', start) - start);
    for (const auto type : {NEVER, NO_SPAWN, REGULAR, OKTOBERFEST_2018_ON, OKTOBERFEST_2018_OFF})
      if (name == ToName(type)) types.push_back(type);
    // The extra 1 steps over the "|", and past the last name it ends the loop.
    start += name.size() + 1;
  }
  return types;
}

bool HasSpawnType(std::string_view spawnType, SpawnTypes type) { return std::ranges::count(GetSpawnTypeList(spawnType), type) > 0; }

bool IsValidSpawnType(std::string_view spawnType) { return MayStayOnMap(spawnType) && !HasSpawnType(spawnType, SpawnTypes::NO_SPAWN); }

bool MayStayOnMap(std::string_view spawnType) {
  const auto otherSeason = IsOktoberfestSeason() ? SpawnTypes::OKTOBERFEST_2018_OFF : SpawnTypes::OKTOBERFEST_2018_ON;
  return !HasSpawnType(spawnType, SpawnTypes::NEVER) && !HasSpawnType(spawnType, otherSeason);
}

bool IsOktoberfestSeason() {
  const auto& host = shell::GameBehaviour::Instance;
  return host && host->AccountVersionNumber == static_cast<int>(shell::AccountVersion::OKTOBERFEST_2018);
}

}  // namespace vantor::operations
