/*
 * Mirrors the server's record of the player in entity components and tells the screens by events
 * what has changed. Requests arrive as PlayerAction events, the server's answers come back through
 * callbacks, and the Set methods write a component and queue the matching event. OnInit has to run
 * first, as it creates the two entities that the rest works on: the player's and one for the host
 * of a visit. shownId says which of them the screens show. The first answers are gathered in
 * loadedData until nothing is missing, and then Initialized is announced.
 */
#include "game/Features/Player/Systems/PlayerStatusSystem.h"

#include "engine/Core/TextValue.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Localization.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/ConstructionAreas/Components/PlayerConstructionAreasComponent.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Utils/ProfileRequest.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/FatalError.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::player {

using namespace backend::playerstatus;
using backend::MessageErrorCodes;
using currency::CurrencyAction;
using currency::UpdateBalanceData;
using educationcenter::EducationCenterEvent;
using shell::AccountVersion;
using visiting::LeftPlayerEvent;
using visiting::VisitedPlayerEvent;

void PlayerStatusSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(PlayerAction::Init, &PlayerStatusSystem::OnInit);
  Listen(PlayerAction::ChangeFlag, &PlayerStatusSystem::OnChangeFlag);
  Listen(PlayerAction::GetFlag, &PlayerStatusSystem::OnGetFlag);
  Listen(PlayerAction::UpdateCreditsAndExperience, &PlayerStatusSystem::OnUpdateCreditsAndExperience);
  Listen(PlayerAction::UpdateCredits, &PlayerStatusSystem::OnUpdateCredits);
  // REP shares the handler of the credits because both are refreshed by the same balance update.
  Listen(PlayerAction::UpdateREP, &PlayerStatusSystem::OnUpdateCredits);
  Listen(PlayerAction::UpdateExperience, &PlayerStatusSystem::OnUpdateExperience);
  Listen(PlayerAction::UpdateExperienceBoost, &PlayerStatusSystem::OnUpdateExperienceBoost);
  Listen(PlayerAction::GetProfile, &PlayerStatusSystem::OnGetProfile);
  Listen(PlayerAction::UpdateAfterRTE, &PlayerStatusSystem::OnUpdateAfterRTE);
  Listen(PlayerAction::UpdateLeague, &PlayerStatusSystem::OnUpdateLeague);
  Listen(PlayerEvent::RequestPlayerEntityId, &PlayerStatusSystem::OnRequestPlayerEntityId);
  Listen(VisitedPlayerEvent::PlayerStatusSystem, &PlayerStatusSystem::OnPlayerVisited);
  Listen(LeftPlayerEvent::PlayerStatusSystem, &PlayerStatusSystem::OnPlayerLeft);
  Listen(constructions::ConstructionEvent::SceneLoaded, &PlayerStatusSystem::OnSceneLoaded);
  Localization::LanguageChanged.Add(this, &PlayerStatusSystem::OnLanguageChanged);
}

void PlayerStatusSystem::DeInit() {
  // LanguageChanged belongs to Localization, not to this system, so the handler must be removed by
  // hand, or a language change would still call a system that has been shut down.
  Localization::LanguageChanged.RemoveAll(this);
  GameSystemSingleton::DeInit();
}

// The number of ranks is itself the highest level: with 50 ranks, level 50 is the maximum and 49
// is not. Without an instance the answer is true.
bool PlayerStatusSystem::IsMaxLevel(int level) { return !Instance || level >= Instance->Backend->PlayerStatus->GetRankCount(); }

// --- The server's answers

// Nobody can play without the first, cached answers. What is read later may come late.
static backend::Asking GetAsking(bool useCachedData) { return useCachedData ? backend::Asking::Openly : backend::Asking::UntilAnswered; }

void PlayerStatusSystem::GetPlayer(bool useCachedData, std::function<void(const PlayerRecord&)> onReceived) {
  // The lambda holds its own copy of onReceived, because the answer may come after this call has
  // returned.
  Backend->PlayerStatus->GetPlayer(Then([=](const Ptr<PlayerRecord>& player) { onReceived(*player); }),
                                   Backend->DefaultError(MessageErrorCodes::BACKEND_USER_GET), useCachedData, GetAsking(useCachedData));
}

void PlayerStatusSystem::GetCounters(bool useCachedData) {
  Backend->PlayerStatus->GetCounters(Then(&PlayerStatusSystem::OnCountersReceived),
                                     Backend->DefaultError(MessageErrorCodes::BACKEND_USER_COUNTER), useCachedData,
                                     GetAsking(useCachedData));
}

void PlayerStatusSystem::OnCountersReceived(const Ptr<CountersResponseData>& counters) {
  // The points are written before CountersReceived fires, so its listeners already find them in
  // the component. They go to the player's own entity, even while a host is shown.
  SetOperationPoints(PlayerEntity::Id, counters->OperationPoints, counters->LeagueOp);
  OnPlayerDataLoaded(PlayerData::OperationPoints);
  EventManager->FireImmediately(PlayerEvent::CountersReceived, counters);
}

// --- Loading

void PlayerStatusSystem::OnInit() {
  // Must happen before the requests below, since an answer within the call already adds its part.
  loadedData = PlayerData::None;
  const auto blueprint = New<core::Blueprint>();
  blueprint->AddComponentTypes<PlayerNameComponent, ExperienceComponent, ExperienceBoostComponent, currency::CurrencyComponent,
                               FlagComponent, units::AvailableUnitsComponent, OperationPointsComponent, CountersComponent,
                               achievements::PlayerAchievementsComponent, LanguageComponent, LeagueIdComponent,
                               constructionareas::PlayerConstructionAreasComponent>();
  // The Set methods and Get rely on these components, so a new kind of player data needs its
  // component added to this blueprint.
  PlayerEntity::Id = shownId = EntityManager->CreateEntity(blueprint);
  // The host has just what a visit writes: name, experience, flag and operation points. Its entity
  // is reused for every visit.
  const auto host = New<core::Blueprint>();
  host->AddComponentTypes<PlayerNameComponent, ExperienceComponent, FlagComponent, OperationPointsComponent>();
  hostId = EntityManager->CreateEntity(host);
  EventManager->FireImmediately(PlayerEvent::PlayerAdded, int(PlayerEntity::Id));  // the server may answer within the call
  GetPlayer(true, [this](const PlayerRecord& player) { OnPlayerReceived(player); });
  Backend->PlayerStatus->GetAccountVersion(Then(&PlayerStatusSystem::OnAccountVersionReceived),
                                           Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void PlayerStatusSystem::OnPlayerReceived(const PlayerRecord& player) {
  // The level the player arrives with counts as announced, so that only a higher one is later
  // reported as a level-up.
  announcedLevel = player.Account.Level;
  const auto onFlag = [this](const Ptr<PlayerFlagResponseData>& answer) {
    SetFlag(PlayerEntity::Id, answer->Flag);
    OnPlayerDataLoaded(PlayerData::Flag);
  };
  // Flag and counters have requests of their own and may be answered before or after the steps
  // below. Each part is marked as loaded only when it has been written, so the order does not
  // matter.
  Backend->PlayerStatus->GetPlayerFlag(Then(onFlag), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
  GetCounters(true);
  SetName(PlayerEntity::Id, player.UserName, PlayerConversion::ToGuestIfNecessary(player.UserName, player.Id));
  OnPlayerDataLoaded(PlayerData::Name);
  SetOwnExperience(player);
  OnPlayerDataLoaded(PlayerData::Experience);
  SetExperienceBoost(player);
  OnPlayerDataLoaded(PlayerData::ExperienceBoost);  // also if there is no booster
  SetLanguage(player.Language);
  OnPlayerDataLoaded(PlayerData::Language);
  // Loading does not wait for the league; PlayerLeagueUpdated tells when it is there.
  SetLeague(player);
}

// Adds one part and announces Initialized when the last one is in. Later calls, such as those
// after a refresh of the counters, return at once.
void PlayerStatusSystem::OnPlayerDataLoaded(PlayerData part) {
  if (initialized) return;
  loadedData = loadedData | part;
  std::string loaded;
  // A part is listed if adding it changes nothing, which means that its bits are already set. None
  // would pass this test at any time, so it is left out, as is the sum of all parts.
  for (const auto each : ValuesOf<PlayerData>())
    if (each != PlayerData::None && each != PlayerData::All && (loadedData | each) == loadedData) loaded += " " + ToName(each);
  Logger(this).LogInfo("Player data loaded:{0}", loaded);
  if (loadedData != PlayerData::All) return;
  Announce(PlayerEvent::Initialized);
  initialized = true;
}

// --- The version that the account last used

int PlayerStatusSystem::versionToNumber(const std::string& version) {
  // "2.13.5" becomes 2 * 10000 + 13 * 100 + 5 = 21305, so versions can be compared as numbers. A
  // missing or unreadable part counts as 0, and anything after the third is ignored. The order
  // holds only while the second and third parts stay below 100.
  int number = 0;
  const char* at = version.data();
  const char* const end = at + version.size();
  for (const int weight : {10000, 100, 1}) {
    const char* const dot = std::find(at, end, '.');
    number += ParseNumber<int>({at, dot}).value_or(0) * weight;
    // After the last part there is no dot to step over, and going on would move past the end of
    // the text.
    if (dot == end) break;
    at = dot + 1;
  }
  return number;
}

std::string PlayerStatusSystem::numberToVersion(int number) {
  // 21305 gives 2, then 213 % 100 = 13, then 5: "2.13.5". Leading zeros are not restored, so
  // "2.03.0" comes back as "2.3.0".
  return Format("{0}.{1}.{2}", number / 10000, number / 100 % 100, number % 100);
}

void PlayerStatusSystem::OnAccountVersionReceived(const std::string& storedVersion) {
  shell::GameBehaviour::Instance->AccountVersionNumber = UpdateAccountVersion(storedVersion);
}

static bool IsKnown(int version) {
  // A release needs its number among the values of AccountVersion; otherwise UpdateAccountVersion
  // takes the client for a broken build.
  return std::ranges::find(ValuesOf<AccountVersion>(), static_cast<AccountVersion>(version)) != ValuesOf<AccountVersion>().end();
}

// Falls back to the device's language.
static void ForgetChosenLanguage() {
  const auto& languages = Localization::SupportedLanguages;
  const auto found = std::ranges::find(languages, ToName(Device::Current().Language));
  // If the device's language is not supported, the first supported one is used.
  Localization::SetLanguage(found == languages.end() ? languages.front() : *found);
  Preferences::Delete("Language");
}

// Raises the account's version to the client's where needed and returns the one that holds
// afterwards.
int PlayerStatusSystem::UpdateAccountVersion(const std::string& storedVersion) {
  const auto& application = Device::Current().ApplicationVersion;
  const int stored = versionToNumber(storedVersion), client = versionToNumber(application);
  if (!IsKnown(client)) {
    shell::FatalError::Show(
        Format("§(noloca) This client has an application version '{0}' which is invalid, we are assuming a broken build!", application),
        shell::FatalError::WayOut::Quit, shell::FatalError::WayOut::None, "§(noloca) Client Version");
    Logger(this).LogError("This client has an application version '{0}' which isn't defined in GameBehaviour", application);
    // Nothing is saved for an unknown client, so the account keeps the version it had.
    return stored;
  }
  // An equal or newer version is kept, but only if this client knows it. An unknown one is
  // replaced by the client's, even if it is higher.
  if (stored >= client && IsKnown(stored)) return stored;
  if (stored <= static_cast<int>(AccountVersion::PATCH_1_2018)) ForgetChosenLanguage();
  if (stored > 0) EventManager->QueueEvent(supervisors::SupervisorsEvent::FirstStartAfterUpdate);  // not for a new account
  // The result is not awaited: the client's version holds from here on.
  Backend->PlayerStatus->SaveAccountVersion(numberToVersion(client));
  return client;
}

// --- Requests of other features

void PlayerStatusSystem::OnChangeFlag(const std::string& flag) {
  // Shows the choice without waiting; the flag in the server's answer then replaces it, so the
  // server has the last word.
  SetFlag(PlayerEntity::Id, flag);
  const auto onChanged = [this](const Ptr<ChangeFlagResponseData>& answer) { SetFlag(PlayerEntity::Id, answer->Flag); };
  Backend->PlayerStatus->ChangeFlag(flag, Then(onChanged));
}

void PlayerStatusSystem::OnGetFlag() {
  // No entity exists before OnInit, so there is no flag to report yet.
  if (shownId == 0) return;
  auto data = New<PlayerFlagUpdatedData>();
  // Reads the shown entity, so during a visit the answer is the host's flag and not the player's
  // own.
  data->FlagName = EntityManager->GetComponent<FlagComponent>(shownId)->SpriteName;
  EventManager->QueueEvent(PlayerEvent::PlayerFlagUpdated, data);
}

// The currency system knows what the player has paid meanwhile.
void PlayerStatusSystem::OnUpdateCredits(const core::GameEvent& event) {
  // The same handler serves requests with and without data; a missing update is replaced by an
  // empty one, so the currency system is asked in either case.
  const auto update = event.CastEventDataAllowNull<Ptr<UpdateBalanceData>>();
  EventManager->QueueEvent(CurrencyAction::UpdateBalance, update ? update : New<UpdateBalanceData>());
}

void PlayerStatusSystem::OnUpdateCreditsAndExperience(const core::GameEvent& event) {
  OnUpdateExperience();
  OnUpdateCredits(event);
}

void PlayerStatusSystem::OnUpdateExperience() {
  // Asks for a fresh record, as a cached one could still hold the experience from before the
  // change.
  GetPlayer(false, [this](const PlayerRecord& player) { SetOwnExperience(player); });
}

void PlayerStatusSystem::OnUpdateExperienceBoost() {
  GetPlayer(false, [this](const PlayerRecord& player) { SetExperienceBoost(player); });
}

void PlayerStatusSystem::OnUpdateLeague() {
  // Unlike experience and booster, the league is taken from the cached record.
  GetPlayer(true, [this](const PlayerRecord& player) { SetLeague(player); });
}

void PlayerStatusSystem::OnUpdateAfterRTE() {
  // One fresh record serves both steps. The experience is written first, so whoever reacts to the
  // league check finds it up to date. The league component itself is not changed here; the check
  // gets the new level directly.
  GetPlayer(false, [this](const PlayerRecord& player) {
    SetOwnExperience(player);
    EventManager->FireImmediately(leaderboards::PlayerLeagueResetEvent::CheckIfInLeague, player.League.LeagueLevel);
  });
  // Balance and counters are requested separately and do not wait for the record above.
  EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
  GetCounters(false);
}

void PlayerStatusSystem::OnGetProfile(const Ptr<GetProfileData>& request) {
  const bool isOwn = request->PlayerId == Backend->PlayerId;
  Do(
      {.Name = "look at player " + std::to_string(request->PlayerId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_VISIT,
       .Refusals = {{backend::ResponseError::Codes::NotFound, "Player.Gone"}},
       .Undo = request->OnFailed,
       .Meanwhile = backend::Meanwhile::PlayerMayGiveUp,
       .MayOverlap = true},
      [=, this](const auto& onDone, const auto& onError) {
        // For the player's own profile the request also gets the local league and operation points
        // components. For others it gets null, since this system holds no such data about them.
        New<ProfileRequest>(Backend, request->PlayerId, onDone, onError)
            ->Send(isOwn ? Get<LeagueIdComponent>() : nullptr, isOwn ? Get<OperationPointsComponent>() : nullptr);
      },
      request->Callback);
}

void PlayerStatusSystem::OnSceneLoaded() {
  // Also called by Show and SetExperience, to pass on a new level without a scene being loaded.
  if (shownId != 0)
    EventManager->QueueEvent(EducationCenterEvent::Appear, EntityManager->GetComponent<ExperienceComponent>(shownId)->Level);
}

void PlayerStatusSystem::OnLanguageChanged(const std::string& language) {
  const auto name = Get<PlayerNameComponent>();
  // The language can change before the player's entity exists; then there is nothing to update.
  if (!name) return;
  // A language that is not recognized leaves the stored one as it is, but the name below is still
  // renewed.
  if (auto known = SystemLanguage::English; FromName(language, known)) SetLanguage(std::string(ToLanguageCode(known)));
  // A guest's name contains translated text and has to be built again. This is why the component
  // keeps Username, the unconverted name, beside the shown one.
  SetName(PlayerEntity::Id, name->Username, PlayerConversion::ToGuestIfNecessary(name->Username, Backend->PlayerId));
}

// --- Visits

void PlayerStatusSystem::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) {
  Logger(this).LogInfo("[PlayerStatusSystem.OnPlayerVisited]");
  // The visit's data is read for a single name, which fills both fields.
  SetName(hostId, data->PlayerName, data->PlayerName);
  SetFlag(hostId, data->PlayerFlag);
  SetExperience(hostId, data->PlayerLevel, data->PlayerExp);
  SetOperationPoints(hostId, data->OperationPoints, 0);
  // Comes after the writes, because Show reads flag and level back from the host's components.
  Show(hostId, data->Counters);
  // Handed on last, so that the host's data is in place when the visit continues.
  visiting::PassOn<VisitedPlayerEvent::PlayerStatusSystem>(*EventManager, data);
}

void PlayerStatusSystem::OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data) {
  SetName(PlayerEntity::Id, data->UserName, data->PlayerName);
  SetFlag(PlayerEntity::Id, data->PlayerFlag);
  // shownId is still the host's at this point, so a changed level is not reported to the education
  // center here; Show does that once.
  SetExperience(PlayerEntity::Id, data->PlayerLevel, data->Experience);
  SetOperationPoints(PlayerEntity::Id, data->OperationPoints, data->LeagueOperationPoints);
  Show(PlayerEntity::Id, data->Counters);
  visiting::PassOn<LeftPlayerEvent::PlayerStatusSystem>(*EventManager, data);
}

void PlayerStatusSystem::Show(int entityId, const std::map<std::string, int>& counters) {
  // Has to change first: OnGetFlag and OnSceneLoaded below read from the entity it names.
  shownId = entityId;
  // Queued ahead of flag, level and counters, so listeners learn whom these belong to before they
  // arrive.
  EventManager->QueueEvent(PlayerEvent::ShownPlayerChanged, entityId);
  OnGetFlag();
  OnSceneLoaded();
  auto data = New<UiCountersData>();
  data->Counters = counters;
  EventManager->QueueEvent(PlayerEvent::OnUiCountersChanged, data);
}

// --- Writing components

void PlayerStatusSystem::SetName(int entityId, const std::string& username, const std::string& name) {
  const auto component = EntityManager->GetComponent<PlayerNameComponent>(entityId);
  component->Name = name;
  component->Username = username;
  EventManager->QueueEvent(PlayerEvent::PlayerNameUpdated, entityId);
}

void PlayerStatusSystem::SetExperience(int entityId, int level, int experience) {
  const auto component = EntityManager->GetComponent<ExperienceComponent>(entityId);
  // Stores the new level and compares the old one with it in a single step.
  const bool levelDiffers = std::exchange(component->Level, level) != level;
  component->CurrentExperience = experience;
  // Follows from the level alone, so it is renewed together with it.
  component->RequiredExperience = Backend->PlayerStatus->GetExperienceRequiredForLevelUpAt(level);
  EventManager->QueueEvent(PlayerEvent::PlayerExperienceUpdated, entityId);
  // For a host, or while the player is still loading, writing the component and queueing its event
  // is all. What follows concerns the player's own progress.
  if (!initialized || entityId != PlayerEntity::Id) return;

  // Any change of level counts here, also a lower one, but only while the player is the one shown
  // and no RTE is loaded.
  if (levelDiffers && shownId == entityId && !shell::LoadingSystem::IsRTELoaded) OnSceneLoaded();
  // After level 7 was announced, 8 is announced once. Another answer with 8, or a late one with 7,
  // is not.
  if (level <= announcedLevel) return;
  announcedLevel = level;
  Announce(PlayerEvent::LevelChanged);
}

void PlayerStatusSystem::SetExperienceBoost(const PlayerRecord& player) {
  const auto& booster = player.Booster ? player.Booster : player.Boosters.ExperienceBoosterData;
  // Without a booster the component keeps its values and no event is sent.
  if (!booster) return;
  const auto component = Get<ExperienceBoostComponent>();
  component->DisabledUnixTimestamp = booster->DisabledTimestamp;
  component->RemainingMissions = booster->NumberOfEvents;
  component->Factor = booster->BoosterFactor;
  component->TypeId = booster->BoosterIdentifier;
  Announce(PlayerEvent::PlayerExperienceBoostUpdated);
}

// A missing or unknown flag becomes the default one, which the player also keeps.
void PlayerStatusSystem::SetFlag(int entityId, const std::string& flag) {
  const bool isKnown = ModelLibrary::Shared().Has("flag_" + flag);
  // Only an empty flag of the player is replaced on the server too. One that the model library
  // does not know is merely shown as the default and stays stored as it is.
  if (flag.empty() && entityId == PlayerEntity::Id) Backend->PlayerStatus->ChangeFlag(DefaultFlag);
  EntityManager->GetComponent<FlagComponent>(entityId)->SpriteName = isKnown ? flag : DefaultFlag;
  // A host's flag written before Show has switched to the host is not reported here; Show does it.
  if (entityId == shownId) OnGetFlag();
}

void PlayerStatusSystem::SetLanguage(const std::string& language) {
  Get<LanguageComponent>()->Language = language;
  Announce(PlayerEvent::PlayerLanguageUpdated);
}

void PlayerStatusSystem::SetLeague(const PlayerRecord& player) {
  // Written to the player's own entity, as the host's has no league component.
  const auto component = Get<LeagueIdComponent>();
  component->LeagueId = player.League.LeagueId;
  component->LeagueLevel = player.League.LeagueLevel;
  Announce(PlayerEvent::PlayerLeagueUpdated);
}

void PlayerStatusSystem::SetOperationPoints(int entityId, int points, int leaguePoints) {
  const auto component = EntityManager->GetComponent<OperationPointsComponent>(entityId);
  // Repeated answers with the same points end here, so listeners hear only of real changes.
  if (component->OperationPoints == points && component->LeagueOperationPoints == leaguePoints) return;
  component->OperationPoints = points;
  component->LeagueOperationPoints = leaguePoints;
  EventManager->QueueEvent(PlayerEvent::OperationPointsChanged, entityId);
}

}  // namespace vantor::player
