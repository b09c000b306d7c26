/*
 * Answers the HQ requests offline by reading and changing the constructions in the server's state.
 * Building, upgrading and demolishing follow the same path: check the rules, pay through
 * PlayerStatus, then start a timer in ReadyAt. When it runs out or is bought off, FinishTimer
 * raises the level or erases the construction. So level 0 means a first build still in progress,
 * and ReadyAt 0 means that no timer runs. Income isn't accumulated; it is computed on request from
 * CollectedAt. ReadyAt counts milliseconds, CollectedAt seconds.
 */
#include "game/Backend/Mock/MockBackendConstructions.h"

#include <cmath>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Constructions/ServerBackendConstructions.h"
#include "game/Backend/Mock/MockDecoBoost.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::backend::mock {

using backend::shop::CurrencyUtils;
using constructions::BuildItemResponseData;
using positioning::GridRotationConversion;
using positioning::HqMap;

void MockBackendConstructions::AddEndpoints() {
  server->Serve("hq/get", this, &MockBackendConstructions::GetHq);
  server->Serve("hq/build", this, &MockBackendConstructions::Build);
  server->Serve("hq/upgrade", this, &MockBackendConstructions::Upgrade);
  server->Serve("hq/finish", this, &MockBackendConstructions::FinishBuild);
  server->Serve("hq/demolish", this, &MockBackendConstructions::Demolish);
  server->Serve("hq/move", this, &MockBackendConstructions::Move);
  server->Serve("hq/depot_credits", this, &MockBackendConstructions::GetDepotCredits);
  server->Serve("hq/collect", this, &MockBackendConstructions::Collect);
  server->Serve("hq/mapdump", this, &MockBackendConstructions::DumpMap);
}

// The build time of 0 makes Add finish these at once, so depots and decorations among them are
// counted right away.
void MockBackendConstructions::Reset() {
  for (const auto* buildings : {&server->GameData.Presets.Buildings, &server->GetStartingData().Constructions})
    for (const auto& building : *buildings)
      Add(building.Identifier, {building.X, building.Y}, GridRotationConversion::FromBackendString(building.Rotation), 0);
}

// --- Queries

MockConstruction& MockBackendConstructions::Find(int constructionId) {
  auto& constructions = GetData().Constructions;
  const auto found = constructions.find(constructionId);
  if (found == constructions.end()) throw MockRefusal("1", "No construction found with id ", constructionId);
  return found->second;
}

// The code comes from the caller because the endpoints number their refusals differently: Build
// passes "1", Upgrade "2". A type without levels is refused too, which is what lets Build use
// Levels.front().
const constructiontypes::BuildingData& MockBackendConstructions::GetConstructionType(const MockConstruction& construction,
                                                                                     const char* code) const {
  const auto* type = server->GameData.FindBuilding(construction.TypeId);
  if (!type || type->Levels.empty()) throw MockRefusal(code, "No construction type found with id '", construction.TypeId, "'.");
  return *type;
}

int MockBackendConstructions::GetHighestLevel(const std::string& prefix) const {
  int level = 0;
  for (const auto& [id, construction] : GetData().Constructions)
    if (construction.TypeId.starts_with(prefix)) level = std::max(level, construction.Level);
  return level;
}

int MockBackendConstructions::GetHqLevel() const { return GetHighestLevel(server->GameData.Settings.General.HeadQuarterTypeId); }

constructions::HQGetResponseData MockBackendConstructions::GetHq(const MockRequest&) {
  constructions::HQGetResponseData answer;
  answer.Id = 1;
  answer.MapId = 1;
  answer.PlayerId = server->State.PlayerStatus.Id;
  answer.Items = GetItems();
  return answer;
}

std::vector<constructions::HQItemData> MockBackendConstructions::GetItems() const {
  const MockDecoBoost boosts(server->GameData, GetData().Constructions);
  std::vector<constructions::HQItemData> items;
  for (const auto& [id, construction] : GetData().Constructions) {
    auto& item = items.emplace_back();
    item.Id = id;
    item.HeadquarterId = 1;
    item.Slug = construction.TypeId;
    item.BuildingLevel = construction.Level;
    item.IsInventoryServer = construction.IsInventory;
    item.PositionX = construction.Position.X;
    item.PositionY = construction.Position.Y;
    item.Rotation = GridRotationConversion::ToBackendString(construction.Rotation);
    // Rounded up to whole seconds, so that the client's timer never ends before the server's.
    if (construction.ReadyAt > 0) item.Eta = server->GetSecondsUntil(construction.ReadyAt) + 1;
    // Builds and demolitions share ReadyAt, so Eta alone can't tell the client which of them is
    // running.
    if (construction.Demolishing) item.ScheduledAction = constructions::ServerConstruction::ScheduledActionDemolish;
    item.CreditsGainFactor = boosts.GetFactors(id).CreditsGain;
    item.CreditsCapacityFactor = boosts.GetFactors(id).CreditsCapacity;
  }
  return items;
}

std::vector<std::string> MockBackendConstructions::DumpMap(const MockRequest&) {
  const auto start = HqMap::BuildableStart, size = HqMap::BuildableSize;
  std::vector<std::string> rows(HqMap::Size.Y, std::string(HqMap::Size.X, '0'));
  // Replaces as many characters as it inserts, so the rows keep their length: with a width of 10,
  // start 2 and size 5, a row becomes 0022222000.
  for (int y = start.Y; y < start.Y + size.Y; ++y) rows[y].replace(start.X, size.X, size.X, '2');
  return rows;
}

// --- Building

int MockBackendConstructions::Add(const std::string& typeId, Vector2I position, GridRotation rotation, int buildTime) {
  // Ids come from a counter that goes up with each use, so the id of a demolished construction
  // isn't given out again.
  const int id = GetData().NextConstructionId++;
  auto& construction = GetData().Constructions[id];
  construction.TypeId = typeId;
  construction.Position = position;
  construction.Rotation = rotation;
  // Has to come last: without a build time it finishes the construction immediately, and
  // FinishTimer reads the type to update the counters.
  StartTimer(id, buildTime);
  return id;
}

// Every copy that the player owns makes the next one more expensive.
MockAmounts MockBackendConstructions::GetBuildPrice(const BuildingData& type, int count) const {
  const auto& level = type.Levels.front();
  // An emerald price replaces the credits and doesn't rise with the number owned.
  if (level.CostEMeralds > 0) return {.EMeralds = level.CostEMeralds * count, .TYP = level.CostTYP * count, .REP = level.CostREP * count};
  const auto isOfType = [&](const auto& entry) { return entry.second.TypeId == type.BaseData.TypeId; };
  // Copies under construction or in the inventory count as owned too.
  const auto owned = static_cast<int>(std::ranges::count_if(GetData().Constructions, isOfType));
  const int inflation = static_cast<int>(std::nearbyint(level.CreditsInflation));
  // The sum of a rising series: with a cost of 100, inflation 10, 2 owned and 3 wanted, the copies
  // cost 120, 130 and 140, so 300 + 10 * (6 + 3) = 390.
  const int credits = level.CostCredits * count + inflation * (owned * count + count * (count - 1) / 2);
  return {.Credits = credits, .TYP = level.CostTYP * count, .REP = level.CostREP * count};
}

// Places one or more copies of a single type: "json" holds an array of [x, y, rotation]; without
// it, x, y and r describe one place.
constructions::BuildResponseData MockBackendConstructions::Build(const MockRequest& request) {
  MockConstruction wanted;
  wanted.TypeId = request.GetText("identifier");
  const auto& type = GetConstructionType(wanted, "1");

  struct Place {
    Vector2I Position;
    GridRotation Rotation;
  };
  std::vector<Place> places;
  if (request.Has("json"))
    for (const auto& item : ParseJson(request.GetText("json")))
      places.push_back({{item.at(0), item.at(1)}, GridRotationConversion::FromBackendString(item.at(2))});
  else
    places.push_back({{request.GetInt("x"), request.GetInt("y")}, GridRotationConversion::FromBackendString(request.GetText("r"))});
  // An empty array would leave no first item for the answer below.
  if (places.empty()) throw MockRefusal("INVALID_REQUEST", "There is nothing to build.");

  CheckRequirements(type.Levels.front());
  // Priced for the whole batch before the first Add, because GetBuildPrice counts the copies that
  // already exist.
  const auto paid = server->PlayerStatus->Pay(GetBuildPrice(type, static_cast<int>(places.size())), request.GetFlag("use_emeralds"));
  constructions::BuildResponseData answer;
  answer.CreditsPaid = paid.Credits;
  answer.EmeraldsPaid = paid.EMeralds;
  const int buildTime = type.Levels.front().BuildTime;
  for (const auto& [position, rotation] : places) {
    auto& item = answer.BuildItems.emplace_back();
    item.ConstructionId = Add(wanted.TypeId, position, rotation, buildTime);
    item.BuildTime = static_cast<float>(buildTime);
    item.EstimatedBuildTime = buildTime;
    item.PositionX = position.X;
    item.PositionY = position.Y;
    item.Rotation = GridRotationConversion::ToBackendString(rotation);
  }
  // The answer is itself a build item and repeats the first one, so a single build can be read
  // without the list.
  static_cast<BuildItemResponseData&>(answer) = answer.BuildItems.front();
  return answer;
}

constructions::UpgradeResponseData MockBackendConstructions::Upgrade(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  const auto& construction = Find(id);
  const auto& type = GetConstructionType(construction, "2");
  if (construction.ReadyAt > 0) throw MockRefusal("3", "Build or upgrade already in progress for construction ", id);
  if (construction.Level >= static_cast<int>(type.Levels.size())) throw MockRefusal("4", "Maximum construction level reached.");
  // Levels holds level 1 at index 0, so the current level is the index of the next one: at level
  // 2, Levels[2] describes level 3. The check above keeps it in range.
  const auto& level = type.Levels[construction.Level];
  CheckRequirements(level);
  const MockAmounts price{level.CostCredits, level.CostEMeralds, level.CostTYP, level.CostREP};
  const auto paid = server->PlayerStatus->Pay(price, request.GetFlag("use_emeralds"));

  constructions::UpgradeResponseData answer;
  // Read before StartTimer, which raises the level at once if there is no build time.
  answer.NewLevel = construction.Level + 1;
  answer.UpgradeDuration = static_cast<float>(level.BuildTime);
  answer.EmeraldsPaid = paid.EMeralds;
  StartTimer(id, level.BuildTime);
  return answer;
}

// Shared by Build and Upgrade, so both refuse with the same codes. An HQ upgrade in progress
// doesn't count yet, as the level rises when its timer finishes.
void MockBackendConstructions::CheckRequirements(const BuildingLevelData& level) const {
  const auto& player = server->State.PlayerStatus;
  const auto& headquarter = server->GameData.Settings.General.HeadQuarterTypeId;
  if (player.Level < level.RequiredPlayerLevel)
    throw MockRefusal("5", "Required player level ", level.RequiredPlayerLevel, " to upgrade (Current: ", player.Level, ").");
  if (GetHqLevel() < level.RequiredHqLevel)
    throw MockRefusal("6", "Requires construction ", headquarter, " with level ", level.RequiredHqLevel, " to upgrade.");
  if (!level.RequiredObjectiveType.empty() &&
      player.Counters.ToDictionary()["counter." + level.RequiredObjectiveType] < level.RequiredObjectiveCount)
    throw MockRefusal("7", "Requires ", level.RequiredObjectiveCount, " ", level.RequiredObjectiveType, " to upgrade.");
}

constructions::FinishBuildResponseData MockBackendConstructions::FinishBuild(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  const auto& construction = Find(id);
  if (construction.ReadyAt == 0) throw MockRefusal("2", "Build already finished for construction with id ", id);
  const int price = CurrencyUtils::GetEmeraldCosts(static_cast<float>(server->GetSecondsUntil(construction.ReadyAt)));
  if (server->State.PlayerStatus.EMeralds < price)
    throw MockRefusal("3", "Not enough emeralds to finish construction ", id, ". Required: ", price);
  server->PlayerStatus->Pay({.EMeralds = price});

  constructions::FinishBuildResponseData answer;
  answer.ConstructionId = id;
  // Has to be read before FinishTimer, which raises the level or, for a demolition, erases the
  // construction that this reference points to.
  answer.NewLevel = construction.Level + (construction.Demolishing ? 0 : 1);
  answer.EmeraldsPaid = price;
  FinishTimer(id);
  return answer;
}

// Level 0 leaves out depots in their first build; those being upgraded or demolished still count.
int MockBackendConstructions::CountDepots() const {
  const auto isDepot = [](const auto& entry) { return TypeIdComparator::IsDepot(entry.second.TypeId) && entry.second.Level > 0; };
  return static_cast<int>(std::ranges::count_if(GetData().Constructions, isDepot));
}

static bool IsArea(const MockConstruction& construction) { return TypeIdComparator::IsConstructionArea(construction.TypeId); }

// Adding the areas in progress keeps several clearings at once within the limit. With 3 cleared
// and 1 in progress the result is 4, and it stays 4 when that one finishes, as FinishTimer raises
// the counter and erases the area.
int MockBackendConstructions::CountClearedAreas() const {
  const auto isBeingCleared = [](const auto& entry) { return IsArea(entry.second) && entry.second.Demolishing; };
  return server->State.PlayerStatus.Counters.FallowAccessed +
         static_cast<int>(std::ranges::count_if(GetData().Constructions, isBeingCleared));
}

bool MockBackendConstructions::Demolish(const MockRequest& request) {
  static constexpr MockPlayerStatus::Shortages shortages{{{"3", "credits"}, {"4", "EMeralds"}, {"3", "typ"}, {"3", "rep"}}};
  const int id = request.GetInt("item_id");
  auto& construction = Find(id);
  if (construction.Demolishing) throw MockRefusal("2", "Demolish already in progress for construction ", id);
  const auto& rules = GetConstructionType(construction, "1").DemolitionData;
  if (!rules.AllowDemolition || GetHqLevel() < rules.DemolishableFromHqLevel ||
      server->State.PlayerStatus.Level < rules.DemolishableFromPlLevel)
    throw MockRefusal("5", "Construction ", id, " can't be demolished.");
  // The area asked for isn't marked yet, so a limit of 4 still allows it with 3 counted and
  // refuses it with 4.
  if (IsArea(construction) && CountClearedAreas() >= server->GameData.GetAtHqLevel("UNLOCK_BASE-MAP_TERRITORY", GetHqLevel()))
    throw MockRefusal("6", "The headquarters is too small to clear another area.");
  const MockAmounts price{rules.DemolitionCostCr, rules.DemolitionCostEm, rules.DemolitionCostTYP, rules.DemolitionCostREP};
  server->PlayerStatus->Pay(price, request.GetFlag("use_emeralds"), shortages);
  // Set before StartTimer, which may finish at once: FinishTimer decides by this flag between
  // erasing and raising the level. After that call the reference may be dangling.
  construction.Demolishing = true;
  StartTimer(id, rules.DemolitionTime);
  return true;
}

bool MockBackendConstructions::Move(const MockRequest& request) {
  auto& construction = Find(request.GetInt("item_id"));
  // The values are read from the request before the first assignment, so an exception while
  // reading them leaves the construction as it was.
  const auto rotation = GridRotationConversion::FromBackendString(request.GetText("r"));
  construction.Position = {request.GetInt("x"), request.GetInt("y")};
  construction.Rotation = rotation;
  return true;
}

// --- Time

void MockBackendConstructions::StartTimer(int constructionId, int seconds) {
  // Multiplied in 64 bits, as a 32-bit count of milliseconds overflows after about 24 days.
  GetData().Constructions[constructionId].ReadyAt = server->GetMilliseconds() + seconds * int64_t{1000};
  if (seconds <= 0) FinishTimer(constructionId);
}

void MockBackendConstructions::FinishTimers() {
  // Collected first, because FinishTimer may erase an entry, which would invalidate the iterator
  // of a loop over the constructions.
  std::vector<int> due;
  for (const auto& [id, construction] : GetData().Constructions)
    if (construction.ReadyAt > 0 && server->GetSecondsUntil(construction.ReadyAt) == 0) due.push_back(id);
  for (const int id : due) FinishTimer(id);
}

// Ends a timer whether it ran out, was bought off or had no duration. The construction must exist,
// since operator[] would create a new one.
void MockBackendConstructions::FinishTimer(int constructionId) {
  auto& construction = GetData().Constructions[constructionId];
  auto& counters = server->State.PlayerStatus.Counters;
  if (construction.Demolishing) {
    if (IsArea(construction)) ++counters.FallowAccessed;
    GetData().Constructions.erase(constructionId);
    return;
  }
  if (construction.Level == 0) {
    // Income starts when the build was due, or now if it was bought off early. Due at 5000 ms and
    // noticed at 9000 ms gives 5, so the 4 seconds in between earn income. An upgrade leaves this
    // time alone.
    construction.CollectedAt = std::min(construction.ReadyAt, server->GetMilliseconds()) / 1000;
    if (TypeIdComparator::IsDepot(construction.TypeId)) ++counters.DepotsBuilt;
    CountDecorations();
  }
  construction.ReadyAt = 0;
  ++construction.Level;
}

// The record can only rise, so removing or storing decorations doesn't lower it. Those still under
// construction count.
void MockBackendConstructions::CountDecorations() {
  const auto isDecoration = [](const auto& entry) {
    const auto& [id, construction] = entry;
    return TypeIdComparator::IsPlainDecoration(construction.TypeId) && !construction.IsInventory;
  };
  int& most = server->State.PlayerStatus.Counters.MaxDecorationsPlaced;
  most = std::max(most, static_cast<int>(std::ranges::count_if(GetData().Constructions, isDecoration)));
}

// --- Income

int MockBackendConstructions::GetCredits(int constructionId, const MockConstruction& depot, const MockDecoBoost& boosts,
                                         int64_t until) const {
  const auto* level = server->GameData.FindBuildingLevel(depot.TypeId, depot.Level);
  if (!level || depot.IsInventory) return 0;
  const auto factors = boosts.GetFactors(constructionId);
  const float capacity = static_cast<float>(level->MaxCredits) * factors.CreditsCapacity;
  const float rate = static_cast<float>(level->CreditsPerHour) * factors.CreditsGain;
  const float hours = static_cast<float>(until - depot.CollectedAt) / 3600;
  // Capacity limits the income before the booster applies: at 150 an hour for 2 hours with room
  // for 200, the 300 are cut to 200, and a booster factor of 2 then gives 400.
  const float credits = std::clamp(rate * hours, 0.f, capacity);
  return static_cast<int>(std::round(credits * server->PlayerStatus->GetBoosterFactorAt(until)));
}

std::vector<constructions::DepotCreditsData> MockBackendConstructions::GetDepotCredits(const MockRequest&) {
  const MockDecoBoost boosts(server->GameData, GetData().Constructions);
  const auto now = server->GetSeconds();
  std::vector<constructions::DepotCreditsData> answer;
  for (const auto& [id, depot] : GetData().Constructions) {
    const auto* type = server->GameData.FindBuilding(depot.TypeId);
    const auto* level = server->GameData.FindBuildingLevel(depot.TypeId, depot.Level);
    if (!level || type->BaseData.UnitTypeId.empty() || depot.IsInventory) continue;
    auto& credits = answer.emplace_back();
    credits.Id = id;
    credits.TypeId = depot.TypeId;
    credits.ElapsedSeconds = static_cast<float>(now - depot.CollectedAt);
    credits.CreditsLastFetched = depot.CollectedAt;
    // This and the hourly rate are the level's plain values; GetItems sends the decoration factors
    // separately, while Credits already includes them.
    credits.MaxCredits = level->MaxCredits;
    credits.Credits = GetCredits(id, depot, boosts, now);
    credits.CreditsPerHour = level->CreditsPerHour;
  }
  return answer;
}

// Pays the income up to the tap. If last collected at 1000 and the clock shows 1600, a tap at 1700
// counts as 1600, and one at 900 counts as 1000 and pays nothing.
automissions::MissionDepotClaimResponseData MockBackendConstructions::Collect(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  auto& depot = Find(id);
  // The client sends the time of the tap. Clamping it prevents collecting twice or in advance.
  const auto tappedAt = std::clamp(request.GetNumber("timestamp"), depot.CollectedAt, std::max(depot.CollectedAt, server->GetSeconds()));
  // Depends on the old CollectedAt, so it must come before the next line. Storing the time of the
  // tap there, not the current time, lets the seconds since the tap earn income for the next
  // collection.
  const int credits = GetCredits(id, depot, MockDecoBoost(server->GameData, GetData().Constructions), tappedAt);
  depot.CollectedAt = tappedAt;
  server->PlayerStatus->Earn({.Credits = credits});
  automissions::MissionDepotClaimResponseData answer;
  answer.RewardCredits = credits;
  answer.Status = "true";
  return answer;
}

}  // namespace vantor::backend::mock
