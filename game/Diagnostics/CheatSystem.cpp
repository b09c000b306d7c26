/*
 * Turns developer events and a special app link into requests to the backend or into local
 * switches. The listeners set in Init send a request together with a success handler and a default
 * error; the success handlers queue an event that refreshes the balance or experience, or restart
 * the game. OnCheat looks named cheats up in a table and passes the tutorial one on to
 * SkipTutorialSubSystem. The app link must match a digest from the server settings before
 * ChangeServer stores the new addresses and restarts.
 */
#include "game/Diagnostics/CheatSystem.h"

#include "engine/Core/TextValue.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/LinkedServer.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/ServerSettings.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/Data/CheatNames.h"
#include "game/Diagnostics/Events/CheatAction.h"
#include "game/Dressing/HQAmbientPersonSpawnLogic.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RescueBase/Events/ServerDisplayEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Checks/DeepLinkSystem.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/SceneManager.h"

namespace vantor::diagnostics {

using backend::MessageErrorCodes;
using backend::auth::AuthStorage;

void CheatSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(CheatAction::AddCredits, &CheatSystem::OnAddCredits);
  Listen(CheatAction::AddEmeralds, &CheatSystem::OnAddEmeralds);
  Listen(CheatAction::AddXP, &CheatSystem::OnAddXP);
  Listen(CheatAction::CloneUser, &CheatSystem::OnCloneUser);
  Listen(core::FrameworkEvent::Cheat, &CheatSystem::OnCheat);
  shell::DeepLinkSystem::CheatLinkOpened.Add(this, &CheatSystem::OnAppLinkCheat);
  // The subsystem takes Backend from this system in its constructor, so it is created after the
  // base class's Init.
  skipTutorial = New<SkipTutorialSubSystem>(this);
  skipTutorial->Init();
}

void CheatSystem::DeInit() {
  // CheatLinkOpened is static and outlives this system, so the handler that Init added with this
  // pointer must be removed here.
  shell::DeepLinkSystem::CheatLinkOpened.RemoveAll(this);
  BackendSystem::DeInit();
}

void CheatSystem::OnAddCredits(const Ptr<AddCreditsData>& data) {
  const auto onAdded = [this](const auto&) { UpdateBalance("Server added credits"); };
  Backend->Cheats->AddCredits(data->Amount, Then(onAdded), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

void CheatSystem::OnAddEmeralds(const Ptr<AddEmeraldsData>& data) {
  const auto onAdded = [this](const auto&) { UpdateBalance("Server added emeralds"); };
  Backend->Cheats->AddEmeralds(data->Amount, Then(onAdded), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

// Runs after the server has confirmed a change of credits or emeralds, so a refused request
// refreshes nothing.
void CheatSystem::UpdateBalance(const char* reason) {
  Logger(this).LogInfo(reason);
  EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
}

void CheatSystem::OnAddXP(int amount) {
  const auto onAdded = [this](const auto&) {
    Logger(this).LogInfo("Server added experience");
    EventManager->QueueEvent(player::PlayerAction::UpdateExperience);
  };
  Backend->Cheats->AddXP(amount, Then(onAdded), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

// The next start plays the copy.
void CheatSystem::OnCloneUser() {
  const auto onCloned = [](const std::string& uniqueGameAndUserId) {
    // The copy's identity has to be stored before the restart, which is what picks it up.
    AuthStorage::PlayAnonymouslyAs(uniqueGameAndUserId);
    shell::SceneManager::Instance->RestartGame();
  };
  Backend->PlayerStatus->CloneUser(Then(onCloned), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_DOLLY));
}

void CheatSystem::OnCheat(const std::string& name) {
  using Names = CheatNames;
  // Built anew on each call because some entries capture this. CompleteTutorial merely queues an
  // event, while SkipTutorial runs a long sequence of server requests.
  const std::map<std::string, std::function<void()>> cheats{
      {Names::CheatResetWorld, [this] { ResetWorld(); }},
      {Names::CheatSkipTutorial, [this] { skipTutorial->SkipTutorial(); }},
      {Names::CheatCompleteTutorial, [this] { EventManager->QueueEvent(tutorial::TutorialSystemEvent::SkipTutorial); }},
      {Names::CheatResetCamera, [this] { EventManager->QueueEvent(camera::ResetHqCameraPositionEvent::Reset); }},
      {Names::CheatRestartAppliacation, [] { shell::SceneManager::Instance->RestartGame(); }},
      {Names::CheatFramerateLimiter, [] { shell::QualityManager::HasFrameLimit = !shell::QualityManager::HasFrameLimit; }},
      {Names::CheatDisableHQAmbientPersons, [] {
         // Reaches the spawners that exist now; the table has no entry that switches them on
         // again.
         for (const auto& persons : World::FindAll<dressing::HQAmbientPersonSpawnLogic>()) persons->GetObject().SetActive(false);
       }}};
  if (const auto cheat = cheats.find(name); cheat != cheats.end()) cheat->second();
}

void CheatSystem::ResetWorld() {
  const auto onWorldReset = [](bool) { shell::SceneManager::Instance->RestartGame(); };
  Backend->Cheats->ResetWorld(Then(onWorldReset), Backend->DefaultError(MessageErrorCodes::CHEAT_UNAVAILABLE));
}

// --- The link that changes the server

// "0A-1B-…"
static std::string GetLinkDigest(const std::string& query) {
  // A dash goes in whenever two digits follow the last one: at lengths 2, 5, 8 and so on, the
  // remainder by 3 is 2. The 32 hex digits of an MD5 thus become 47 characters in upper case, and
  // the stored digest must have the same form.
  std::string digest;
  for (const char digit : ToUpper(Crypto::ToHex(Crypto::Digest(Hash::Md5, query)))) {
    if (digest.size() % 3 == 2) digest += '-';
    digest += digit;
  }
  return digest;
}

void CheatSystem::OnAppLinkCheat(const std::string& url) {
  const auto address = url.substr(url.find("://") + 3);
  // The host ends at the first slash, question mark or hash sign and has to match as a whole;
  // other links are left alone without a log entry.
  if (address.substr(0, address.find_first_of("/?#")) != "cheat.serverchange") return;
  const auto rest = address.substr(0, address.find('#'));
  // Without a question mark, find returns npos, and substr would throw; the clamp to the size
  // yields an empty query instead.
  const auto query = rest.substr(std::min(rest.find('?'), rest.size()));
  // The digest covers the raw query with its question mark, so reordering the parameters or
  // changing one character changes it.
  if (GetLinkDigest(query) != backend::ServerSettings::Current().ServerChangeDigest) return Logger(this).LogError("Invalid hash");
  auto values = ParseUriQuery(query);
  if (values.contains("vantor") && values.contains("qsr"))
    ChangeServer("https://" + values["vantor"] + "/", "https://" + values["qsr"] + "/", "Custom Server");
}

// Splits each piece at its first equals sign and drops pieces without a name or a value:
// "?a=1&b=&c=x=y" gives a as "1" and c as "x=y". A repeated name keeps its first value, and
// percent escapes stay as they are. The size check also keeps substr(1) from throwing on an empty
// query.
std::map<std::string, std::string> CheatSystem::ParseUriQuery(const std::string& query) {
  std::map<std::string, std::string> values;
  if (query.size() < 2) return values;
  for (const auto& piece : Split(std::string_view(query).substr(1), '&')) {
    const auto equals = piece.find('=');
    if (equals != piece.npos && equals > 0 && equals + 1 < piece.size()) values.emplace(piece.substr(0, equals), piece.substr(equals + 1));
  }
  return values;
}

// No stored credential reaches the new server. Its backend drops the old one's tables by itself.
void CheatSystem::ChangeServer(const std::string& urlBackend, const std::string& urlQsr, const std::string& serverName) {
  accounts::AuthUtils::ResetProfile();
  backend::LinkedServer::Store(urlBackend, urlQsr);
  backend::LinkedServer::Apply();
  EventManager->QueueEvent(rescuebase::ServerDisplayEvents::ServerChanged, serverName);
  shell::SceneManager::Instance->RestartGame();
}

}  // namespace vantor::diagnostics
