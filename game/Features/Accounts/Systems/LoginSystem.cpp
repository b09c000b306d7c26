#include "game/Features/Accounts/Systems/LoginSystem.h"

#include "engine/Storage/Notifications.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/Frontend.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Contexts/LoginWindowContext.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"
#include "game/Features/Accounts/Strategies/FacebookLoginStrategy.h"
#include "game/Features/Accounts/Strategies/GameCenterLoginStrategy.h"
#include "game/Features/Accounts/Strategies/GooglePlayLoginStrategy.h"
#include "game/Features/Accounts/Strategies/QsrLoginStrategy.h"
#include "game/Features/Accounts/Strategies/TokenLoginStrategy.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/FatalError.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

void LoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(AuthAction::Authenticate, &LoginSystem::OnAuthenticate);
  Listen(AuthAction::Login, &LoginSystem::OnLogin);
  Listen(AuthAction::ChooseAccount, &LoginSystem::OnChooseAccount);
}

static void Tell(const std::string& text) { WindowUtils::ShowInformationDialog(options::GameOptionsConstants::errorWindowTitle, text); }

// --- With the stored account

// All lead to the same headquarters. Only a guest has the device's own id for a key; to anybody else it would open another one.
static std::vector<Ptr<ILoginStrategy>> FindWays(const Account& account) {
  std::vector<Ptr<ILoginStrategy>> ways;
  if (!account.Token.empty()) ways.push_back(New<TokenLoginStrategy>());
  if (AuthStorage::GetUseFBLogin() && !account.FB_PlayerID.empty()) ways.push_back(New<FacebookLoginStrategy>());
  if (!account.UserName.empty() && !account.Password.empty()) ways.push_back(New<QsrLoginStrategy>());
  if (!account.GC_PlayerID.empty() && IGooglePlayGames::Instance)
    ways.push_back(New<GooglePlayLoginStrategy>());
  else if (!account.GC_PlayerID.empty() && IGameCenter::Instance)
    ways.push_back(New<GameCenterLoginStrategy>());
  if (account.UserName.empty() || account.IsGuest()) ways.push_back(New<AnonymousLoginStrategy>(account.UniqueGameAndUserId.empty()));
  return ways;
}

// Outlasts the restart that leads from his refusal to the login window.
static std::string refusedGuest;

void LoginSystem::OnChooseAccount() {
  refusedGuest = AuthStorage::IsAnonymous() ? AuthStorage::UserName.Get() : "";
  AuthUtils::EnableDedicatedLogin();
  shell::SceneManager::Instance->RestartGame();
}

void LoginSystem::OnAuthenticate() {
  if (AuthStorage::Authenticated) return EventManager->QueueEvent(AuthEvent::Authenticated);
  if (!ways.empty()) return;  // it is under way
  if (const auto games = IGooglePlayGames::Instance; games && !games->IsConnected()) games->Connect([](bool) {});
  Notifications::Clear();  // the player is back and needs no reminder
  if (AuthUtils::IsDedicatedLoginActive()) {
    AuthStorage::Reset();
    if (const auto facebook = IFacebookLogin::Instance.Lock()) facebook->Logout();
    return LoginWindowContext::Open(std::exchange(refusedGuest, ""));
  }
  ways = FindWays(AuthStorage::GetAccount());
  ways.empty() ? AskPlayer() : Try();
}

void LoginSystem::Try() {
  const auto strategy = ways[way];
  Logger(this).LogInfo("[LoginSystem.OnAuthenticate] {0}", TypeName(typeid(*strategy)));
  strategy->EventManager = EventManager;
  strategy->Backend = Backend;
  strategy->OnAccepted = Then(&LoginSystem::OnAccepted);
  strategy->OnRefused = Then(&LoginSystem::OnRefused);
  const auto id = AuthStorage::UniqueGameAndUserId.Get();
  strategy->Login(id.empty() ? AuthUtils::GenerateNewUniqueGameAndUserId() : id);
}

void LoginSystem::OnAccepted(const Account& account) {
  AuthStorage::Adopt(account);
  AuthStorage::Authenticated = true;
  EventManager->QueueEvent(AuthEvent::Authenticated);
}

void LoginSystem::OnRefused(const Ptr<ErrorResponseData>& error) {
  const bool mayWorkNextTime = error->Outcome == backend::Outcome::Uncertain || error->FindPassingReason();
  if (mayWorkNextTime) return Backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_USER_NW_START);
  if (error->HasCode(Account::Closed)) return Frontend::Current->HandleWwwError(WwwErrorType::PlayerBanned, 403);
  if (!reason && !error->HasCode(Account::Unknown)) reason = error;
  ++way < ways.size() ? Try() : AskPlayer();
}

// Whoever has a password can type it again. Anybody else can only hope that the server lets him in next time, or take another account.
void LoginSystem::AskPlayer() {
  using shell::FatalError;
  const auto text = Explain();
  if (AuthStorage::Password.Get().empty())
    return FatalError::Show(text.empty() ? options::GameOptionsConstants::errorWindowUnknownPlayer : text, FatalError::WayOut::TryAgain,
                            FatalError::WayOut::LogIn);
  LoginWindowContext::Open();
  if (!text.empty()) Tell(text);
}

// Empty if the login window says enough.
std::string LoginSystem::Explain() const {
  if (!reason || reason->HasCode("USER_LOGIN_DATA_UNKNOWN")) return "";
  const auto& texts = QsrLoginStrategy::GetRefusals();
  const auto known = std::ranges::find_if(texts, [&](const auto& entry) { return reason->HasCode(entry.first); });
  return known == texts.end() ? Deed::GetUnknownReason(MessageErrorCodes::BACKEND_USER_LOGIN) : known->second;
}

// --- With another one

void LoginSystem::LogInAnew(const Ptr<ILoginStrategy>& strategy, const std::string& uniqueGameAndUserId, std::function<void()> onUnknown) {
  strategy->EventManager = EventManager;
  strategy->Backend = Backend;
  Do(
      {.Name = "log in",
       .ErrorCode = MessageErrorCodes::BACKEND_USER_LOGIN,
       .Refusals = QsrLoginStrategy::GetRefusals(),
       .Explain = Tell,
       .Meanwhile = backend::Meanwhile::PlayerWaits},
      [&](const auto& onDone, const auto& onError) {
        newLogin = strategy;
        strategy->OnAccepted = onDone;
        strategy->OnRefused = [=](const auto& error) {
          if (onUnknown && (error->HasCode(Account::Unknown) || error->HasCode(Account::Closed))) onUnknown();
          onError(error);
        };
        strategy->Login(uniqueGameAndUserId);
      },
      &LoginSystem::OnAcceptedAnew);
}

void LoginSystem::OnLogin(const Ptr<LoginData>& data) {
  Logger(this).LogInfo("[LoginSystem.OnAuthenticate] Qsr UI Login");
  LogInAnew(New<QsrLoginStrategy>(data), AuthUtils::GenerateNewUniqueGameAndUserId());  // the old id belongs to another headquarters
}

void LoginSystem::OnAcceptedAnew(const Account& account) {
  AuthStorage::Adopt(account);
  AuthStorage::SetUseFBLogin(true);
  AuthUtils::DisableDedicatedLogin();
  AuthUtils::ShowRestart();
}

}  // namespace vantor::accounts
