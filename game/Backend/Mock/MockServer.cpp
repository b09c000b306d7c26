/*
 * Holds the player's whole state and passes each request to the service that registered its
 * endpoint. The constructor creates the services, lets them register and only then loads the
 * state, since loading may reset it through the services. Answer first completes due timers, then
 * runs the handler and turns its result into JSON. Time, names, syndicates and registries are
 * looked up here for all services, with the player's own data taken from State and a neighbour's
 * from the game data.
 */
#include "game/Backend/Mock/MockServer.h"

#include <ctime>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Core/TextValue.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/CheckedFile.h"
#include "game/Backend/Mock/MockAchievements.h"
#include "game/Backend/Mock/MockAutoMissions.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockContacts.h"
#include "game/Backend/Mock/MockDailyScore.h"
#include "game/Backend/Mock/MockInventory.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Backend/Mock/MockOperations.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Mock/MockResearch.h"
#include "game/Backend/Mock/MockShop.h"
#include "game/Backend/Mock/MockSupplyCrate.h"
#include "game/Backend/Mock/MockSyndicate.h"
#include "game/Backend/Mock/MockSyndicateUnits.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/Mock/MockVisiting.h"

namespace vantor::backend::mock {

// The members are initialized in the order of their declaration, so the named services exist
// before the list copies their pointers. They receive the server while it is still being built, so
// their constructors must not use its later members. The order of the list is also the order in
// which Reset and FinishTimers run.
MockServer::MockServer()
    : Constructions(New<MockBackendConstructions>(this)),
      PlayerStatus(New<MockPlayerStatus>(this)),
      Units(New<MockUnits>(this)),
      Inventory(New<MockInventory>(this)),
      AutoMissions(New<MockAutoMissions>(this)),
      Operations(New<MockOperations>(this)),
      Leagues(New<MockLeagues>(this)),
      DailyScore(New<MockDailyScore>(this)),
      services{Constructions,
               PlayerStatus,
               Units,
               Inventory,
               AutoMissions,
               Operations,
               Leagues,
               DailyScore,
               New<MockResearch>(this),
               New<MockShop>(this),
               New<MockSupplyCrate>(this),
               New<MockAchievements>(this),
               New<MockContacts>(this),
               New<MockVisiting>(this),
               New<MockSyndicate>(this),
               New<MockSyndicateUnits>(this)} {
  for (const auto& service : services) service->AddEndpoints();
  Serve("hq/reset", this, &MockServer::ResetOnRequest);
  Load();
}

// Members that could not be loaded are reset to their post-tutorial state; the others are kept.
void MockServer::Load() {
  // Fills gaps by merging: the loaded state is set aside, Reset builds a complete new one, and
  // only the missing members are copied over from it. If just PlayerStatus is missing, the account
  // starts anew while the constructions stay.
  const auto missing = serializer.Load(State, [this](const Member& member) { return IsSound(member); });
  if (missing.empty()) return;
  // If all members are missing, there was no saved game. That is no damage, so nothing is
  // reported, and only then can the tutorial start.
  const bool isNewPlayer = missing.size() == State.GetType().Members.size();
  auto loaded = State;
  Reset(isNewPlayer && NewPlayersGetTutorial);
  for (const auto* member : missing) member->Type->Copy(member->Locate(loaded), member->Locate(State));
  State = loaded;
  if (!isNewPlayer) CheckedFile::ReportDamage(missing.front()->Name);
}

// Rejects values that could be read but not played with. Constructions need an HQ among them, and
// the account needs a positive level, because AddExperience uses the level minus 1 as an index.
// Other members are accepted as they are.
bool MockServer::IsSound(const Member& member) const {
  if (&member == &MemberOf<&MockState::Constructions>()) {
    const auto isHq = [this](const auto& entry) { return entry.second.TypeId == GameData.Settings.General.HeadQuarterTypeId; };
    return std::ranges::any_of(State.Constructions.Constructions, isHq);
  }
  if (&member != &MemberOf<&MockState::PlayerStatus>()) return true;
  const auto& player = State.PlayerStatus;
  return player.Id > 0 && player.Level > 0 && std::min({player.Credits, player.EMeralds, player.TYP, player.REP, player.Experience}) >= 0;
}

void MockServer::Reset(bool withTutorial) {
  // Set before the services reset, because they ask GetStartingData, which depends on it. The
  // state is likewise blanked first, so that the services write into an empty one.
  startsWithTutorial = withTutorial;
  State = {};
  const auto registry = MockGameData::Read(withTutorial ? "tutorialplayer" : "newplayer").at("registry");
  for (const auto& [key, value] : registry.items()) State.Registry[key] = value.dump();
  for (const auto& service : services) service->Reset();
}

nlohmann::json MockServer::Answer(const std::string& endpoint, const HttpFields& fields) {
  const auto found = endpoints.find(endpoint);
  if (found == endpoints.end()) throw MockRefusal("UNKNOWN_ENDPOINT", "The server does not know '", endpoint, "'.");
  // Comes before the handler, so that it sees, for example, research that has finished since the
  // last request as done.
  for (const auto& service : services) service->FinishTimers();
  try {
    nlohmann::json answer;
    // The result is converted inside the callback, because the pointer leads to a local variable
    // of the handler's wrapper and is invalid once that returns.
    found->second(MockRequest(fields), [&](const ValueType& type, const void* data) { answer = WriteJson(type, data); });
    return answer;
  } catch (const nlohmann::json::exception& error) {
    throw MockRefusal("INVALID_REQUEST", error.what());
  } catch (const FormatError& error) {
    throw MockRefusal("INVALID_REQUEST", error.what());
  } catch (const ArgumentError& error) {
    throw MockRefusal("INVALID_REQUEST", error.what());
  }
}

bool MockServer::ResetOnRequest(const MockRequest&) {
  Reset(NewPlayersGetTutorial);
  return true;
}

std::string MockServer::GetFlag(int playerId) {
  const auto& registry = GetRegistry(playerId);
  const auto stored = registry.find("flag");
  // With exceptions turned off, a malformed text gives a value that is no string, so it reads as
  // an empty flag, just like a missing one.
  const auto flag = stored == registry.end() ? nlohmann::json() : nlohmann::json::parse(stored->second, nullptr, false);
  return flag.is_string() ? flag.get<std::string>() : "";
}

std::string MockServer::GetName(int playerId) const {
  if (playerId == State.PlayerStatus.Id) return State.PlayerStatus.Name;
  const auto* neighbour = GameData.Neighbours.Find(playerId);
  return neighbour ? neighbour->Name : "";
}

std::optional<NeighbourSyndicateData> MockServer::FindSyndicateOf(int playerId) const {
  const auto& own = State.Syndicate;
  // Membership in the player's syndicate decides, not the player's id, so its other members also
  // get the current state instead of the static data.
  if (!own.Members.contains(playerId)) {
    const auto* other = GameData.Neighbours.FindSyndicateOf(playerId);
    return other ? std::optional(*other) : std::nullopt;
  }
  NeighbourSyndicateData syndicate;
  syndicate.Id = ParseNumber<int>(own.Syndicate.Id).value_or(0);
  syndicate.Title = own.Syndicate.Title;
  syndicate.IconId = own.Syndicate.IconId;
  syndicate.Status = own.Syndicate.Status;
  syndicate.Description = own.Syndicate.Description;
  // Puts the leader first and keeps the others in order: members 1, 5 and 7 with leader 5 become
  // 5, 1, 7.
  for (const auto& [member, role] : own.Members)
    syndicate.Members.insert(role == "leader" ? syndicate.Members.begin() : syndicate.Members.end(), member);
  return syndicate;
}

// A neighbour's registry is filled from the game data at first use and then kept outside State, so
// changes to it are not saved. An unknown id gets an empty registry.
MockServer::Registry& MockServer::GetRegistry(int playerId) {
  if (playerId == State.PlayerStatus.Id) return State.Registry;
  auto& registry = neighbourRegistries[playerId];
  if (const auto* neighbour = GameData.Neighbours.Find(playerId); neighbour && registry.empty()) registry = neighbour->GetRegistry();
  return registry;
}

// The text is in UTC: 86400 gives "1970-01-02 00:00:00".
std::string MockServer::GetDateText(int64_t seconds) {
  const std::time_t time = seconds;
  std::tm date;
  char text[32];
  std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", gmtime_r(&time, &date));
  return text;
}

// Adds a lead to the device's clock, which grows if that clock falls behind the latest time seen.
// If the latest is 600000 and the device now says 300000, the lead becomes 300000 and the result
// 600000; a minute later it is 660000. Both values are part of State, so this also works across
// restarts.
int64_t MockServer::GetMilliseconds() {
  const auto device = Time::UtcMilliseconds();
  auto& latest = State.PlayerStatus.ServerTime;
  auto& lead = State.PlayerStatus.ClockLead;
  // If the device's clock was set back, all timers continue from where they were.
  if (device + lead < latest) lead = latest - device;
  latest = (device + lead) / 60000 * 60000;  // rounded to the minute, so that reads rarely cause a save
  return device + lead;
}

}  // namespace vantor::backend::mock
