#include "engine/Core/TextFormat.h"
#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Notifications.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/Auth/ISocialPlatform.h"
#include "game/Backend/Auth/ServerAuth.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/ServerBackend.h"
#include "game/Core/AttributeTable.h"
#include "game/Features/Accounts/Strategies/GameCenterLoginStrategy.h"
#include "game/Features/Accounts/Strategies/GooglePlayLoginStrategy.h"
#include "game/Features/Accounts/Systems/LoginSystem.h"
#include "game/Features/Accounts/Systems/SocialInterfaceSystem.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Hourglass/Data/Wait.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {

using namespace accounts;
using namespace backend::auth;
using shell::SceneManager;
using shell::WindowManager;
using socialnetwork::SocialNetworkType;
using socialnetwork::SocialNetworkUIEvent;
using testing::Pair;

struct LoginTest : testing::Test {
  static void WaitFor(const char* window) {
    GameDriver::Until([=] { return WindowManager::Instance && GameDriver::IsOpen(window); });
    GameDriver::Settle();
  }
  static std::string ReadDialog(const char* window = "Information") {
    WaitFor(window);
    return GameDriver::Read("Text", window).As<std::string>();
  }
  // Closes the dialog that starts the game again.
  static void Restart() {
    EXPECT_EQ(ReadDialog("FatalError"), "Options.ErrorWindow.Restart");
    EXPECT_EQ(shell::StartFailure::Reason, "") << "whoever quits now has not met an error";
    const Ref<SceneManager> old = SceneManager::Instance;
    Ui::Tap("Buttons/Okay");
    GameDriver::Until([&] { return !old && SceneManager::Instance; });
    GameDriver::ReachHq();
  }
  template <class... Data>
  static void Queue(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(event, std::move(data)...);
  }
  static void Register(const std::string& name, const std::string& password) {
    const auto data = New<RegisterData>();
    data->Username = name;
    data->Password = password;
    data->Email = name + "@example.com";
    data->Language = "en";
    Queue(AuthAction::Register, data);
  }
  static void LogIn(const std::string& name) {
    const auto data = New<LoginData>();
    data->Username = name;
    Queue(AuthAction::Login, data);
  }

  // Plays on another device, where the player then continues with the account that the network knows.
  static void MoveToAnotherDevice(SocialNetworkType network) {
    const auto connect = [=] { Queue(SocialNetworkUIEvent::ConnectToNetworkClicked, network); };
    const auto& id = network == SocialNetworkType::Facebook ? AuthStorage::FB_PlayerID : AuthStorage::GC_PlayerID;
    connect();
    GameDriver::Until([&] { return !id.Get().empty(); });
    GameDriver::Kill();
    Preferences::DeleteAll();
    Preferences::Save();
    GameDriver::Start();
    GameDriver::ReachHq();
    connect();
    WaitFor("Information");
    Ui::Tap("Buttons/Okay");
    if (network == SocialNetworkType::Facebook) return Restart();
    const Ref<SceneManager> old = SceneManager::Instance;
    GameDriver::Until([&] { return !old && SceneManager::Instance; });
    GameDriver::ReachHq();
  }

  GameServer server;
  int attempts = 0;
};

TEST_F(LoginTest, AGuestGetsAnAccountAndLogsInWithItOnTheNextDevice) {
  const auto provoked = ExpectLogged("Existing screen name");
  GameDriver::Start();
  GameDriver::ReachHq();
  Register("Charlotte", "secret");
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), "Charlotte");
  EXPECT_TRUE(AuthStorage::Authenticated);
  EXPECT_FALSE(AuthStorage::IsAnonymous());
  Register("Charlotte", "other");
  EXPECT_EQ(ReadDialog(), "Options.ErrorWindow.ExistingScreenName");

  GameDriver::Kill();
  Preferences::Set("Vantor.ShowDedicatedLogin", 1);
  GameDriver::Start();
  WaitFor("Login");
  EXPECT_EQ(AuthStorage::Token.Get(), "");
  Ui::Type("Form/Username", "charlotte");
  Ui::Type("Form/Password", "wrong");
  Ui::Tap("Form/LogIn");
  EXPECT_EQ(ReadDialog(), "Options.ErrorWindow.InactiveUsernameOrInvalidPassword");
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  Ui::Type("Form/Password", "secret");
  const auto button = Ui::Find("Form/LogIn")->GetScreenCentre();
  for (int tap = 0; tap < 2; ++tap) Ui::Tap(button);
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), "Charlotte");
  EXPECT_EQ(std::ranges::count(server.Endpoints, "platform/login"), 3) << "the second tap does nothing";
}

struct GuestRefusal {
  int Status;
  const char *Text, *TryAgain, *LogIn;
  friend void PrintTo(const GuestRefusal& refusal, std::ostream* stream) { *stream << refusal.Status; }
};

struct RefusedGuestTest : LoginTest, testing::WithParamInterface<GuestRefusal> {
  std::string Refuse(const char* window) {
    GameDriver::Until([&] {
      server.NextAnswers["user/nw_start"] = {.Status = GetParam().Status};
      return WindowManager::Instance && GameDriver::IsOpen(window);
    });
    server.NextAnswers.clear();
    return ReadDialog(window);
  }
};

// Trying again comes first, and another account is always within reach.
TEST_P(RefusedGuestTest, TriesAgainOrStartsAnew) {
  const auto provoked = ExpectLogged("Code:40");
  const auto& [status, text, tryAgain, logIn] = GetParam();
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto guest = AuthStorage::UserName.Get();
  GameDriver::Kill();
  GameDriver::Start();
  EXPECT_EQ(Refuse("FatalError"), text);
  GameDriver::Picture(Format("login-refused-guest-{0}", status));
  if (tryAgain) {
    const Ref<SceneManager> old = SceneManager::Instance;
    Ui::Tap(tryAgain);
    GameDriver::Until([&] { return !old; });
    EXPECT_EQ(Refuse("FatalError"), text);
  }
  Ui::Tap(logIn);
  WaitFor("Login");
  Ui::Tap("Others/Guest");
  EXPECT_EQ(ReadDialog(), "Login.NewGame.Question");
  GameDriver::Picture("login-new-game");
  Ui::Tap("Buttons/Okay");  // once more
  GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
  EXPECT_EQ(Refuse("Information"), text);
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  Ui::Tap("Others/Guest");
  WaitFor("Information");
  Ui::Tap("Buttons/No");
  Restart();
  EXPECT_NE(AuthStorage::UserName.Get(), guest);
  EXPECT_THAT(AuthStorage::GetGuests(), testing::Contains(guest));
}

INSTANTIATE_TEST_SUITE_P(All, RefusedGuestTest,
                         testing::Values(GuestRefusal{401, "Options.ErrorWindow.UnknownPlayer", "Buttons/Okay", "Buttons/No"},
                                         GuestRefusal{403, "Error.PlayerBanned", nullptr, "Buttons/Okay"}),
                         [](const auto& refusal) { return std::to_string(refusal.param.Status); });

TEST_F(LoginTest, AGuestWhomTheServerDoesNotKnowMayPlayAnother) {
  const auto provoked = ExpectLogged("Code:401");
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto other = AuthStorage::UserName.Get();
  AuthStorage::PlayAnonymouslyAs("forgotten");
  GameDriver::Restart();
  WaitFor("FatalError");
  Ui::Tap("Buttons/No");
  WaitFor("Login");
  for (const auto* answer : {"Buttons/No", "Buttons/Okay"}) {
    Ui::Tap("Others/Guest");
    EXPECT_EQ(ReadDialog(), "Login.OtherGuest");
    GameDriver::Picture("login-other-guest");
    Ui::Tap(answer);
    if (answer != std::string("Buttons/No")) continue;
    GameDriver::Settle();
    EXPECT_EQ(ReadDialog(), "Login.NewGame.Question");
    Ui::Tap("Dialog/Frame/Close");
    GameDriver::Settle();
  }
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), other);
}

// Something between the device and the server says no.
TEST_F(LoginTest, ANewPlayerIsNotToldThatHisAccountIsClosed) {
  const auto provoked = ExpectLogged("Code:403");
  server.NextAnswers["user/play"] = {.Status = 403};
  GameDriver::Start();
  EXPECT_EQ(ReadDialog("FatalError"), "Error.Refused 363");
  Ui::Tap("Buttons/Okay");
  GameDriver::Until([] { return bool(AuthStorage::Authenticated); });
}

// Whatever was on the screen when the account was closed.
TEST_F(LoginTest, WhoseAccountIsClosedDuringPlayGoesOnWithAnother) {
  const auto provoked = ExpectLogged("Code:403");
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
  Register("Charlotte", "secret");
  Restart();
  GameDriver::Settle();
  const auto wait = New<hourglass::Wait>();
  GameDriver::Settle();
  server.NextAnswers["user/counters"] = {.Status = 403};
  GetBackend()->PlayerStatus->GetCounters({}, {}, false);
  EXPECT_EQ(ReadDialog("FatalError"), "Error.PlayerBanned");
  GameDriver::Picture("account-closed");
  Ui::Tap("Buttons/Okay");
  WaitFor("Login");
  Ui::Tap("Others/Guest");
  Restart();
  EXPECT_TRUE(AuthStorage::IsAnonymous());
}

TEST_F(LoginTest, ARegistrationGoesOnWhereItEnded) {
  const auto provoked = ExpectLogged::Maybe("");
  for (const auto* endpoint : {"user/reg_uid", "platform/register"})
    for (auto* fault : {&server.RefuseNext, &server.LoseNextAnswer}) {
      Preferences::DeleteAll();
      GameDriver::Start();
      GameDriver::ReachHq();
      const auto name = Format("Charlotte{0}", ++attempts), id = AuthStorage::UniqueGameAndUserId.Get();
      *fault = {endpoint};
      Register(name, "secret");
      GameDriver::Until([] { return GameDriver::IsOpen("Information") || GameDriver::IsOpen("FatalError"); });
      EXPECT_EQ(AuthStorage::UserName.Get(), id);
      GameDriver::Kill();
      GameDriver::Start();
      GameDriver::ReachHq();
      const bool isOnPlatform = endpoint == std::string("user/reg_uid");
      Register(isOnPlatform ? ToUpper(name) : name, "secret");
      Restart();
      EXPECT_EQ(AuthStorage::UserName.Get(), name) << endpoint;
      EXPECT_EQ(AuthStorage::UniqueGameAndUserId.Get(), id) << "the same headquarters";
      GameDriver::Kill();
    }
}

// An earlier version has entered the game with the capitals that the player had typed.
TEST_F(LoginTest, AnAccountIsAlsoFoundUnderTheNameThatOnlyTheGameServerKnows) {
  const auto provoked = ExpectLogged("Code:401");
  GameDriver::Start();
  GameDriver::ReachHq();
  bool plays = false;
  const auto enter = [&](const auto& account) {
    GetBackend()->Auth->RegisterVantor("charlotte", account->Token, "another device", "", std::to_string(account->Id), "en",
                                       [&] { plays = true; }, {});
  };
  GetBackend()->Auth->RegisterQsr("en", "Charlotte", "secret", "", false, enter, {});
  GameDriver::Until([&] { return plays; });
  server.NextAnswers["user/reg_uid"] = {.Body = R"({"success": false, "errors": [{"code": "DUPLICATE_NETWORK_ID"}]})"};
  Register("charlotte", "secret");
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), "charlotte");
  AuthStorage::Token.Set("");
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::UserName.Get(), "charlotte");
}

TEST_F(LoginTest, AFailedLoginLeavesTheRunningGameAlone) {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
  const auto refused = ExpectLogged("refused to log in");
  server.RefuseNext = {"platform/login"};
  LogIn("Charlotte");
  EXPECT_EQ(ReadDialog(), "Error.Refused 363");
  EXPECT_TRUE(AuthStorage::Authenticated);
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("FatalError")) << "no restart";
}

TEST_F(LoginTest, AnEmptyAnswerToALoginCostsNobodyHisAccount) {
  const auto provoked = ExpectLogged("holds no token");
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto id = AuthStorage::UniqueGameAndUserId.Get(), name = AuthStorage::UserName.Get();
  server.NextAnswers["platform/login"] = {.Body = R"({"success": true, "data": {}})"};
  LogIn("Charlotte");
  WaitFor("FatalError");
  EXPECT_EQ(AuthStorage::UniqueGameAndUserId.Get(), id);
  EXPECT_EQ(AuthStorage::UserName.Get(), name);
}

TEST_F(LoginTest, AGuestNeedsNoAccount) {
  Preferences::Set("Vantor.ShowDedicatedLogin", 1);
  GameDriver::Start();
  WaitFor("Login");
  GameDriver::Picture("login");
  Ui::Tap("Others/Guest");
  Restart();
  EXPECT_TRUE(AuthStorage::IsAnonymous());
}

TEST_F(LoginTest, AnAccountWhosePasswordWasChangedDoesNotLockThePlayerOut) {
  GameDriver::Start();
  GameDriver::ReachHq();
  Register("Charlotte", "secret");
  Restart();
  AuthStorage::Token.Set("");
  AuthStorage::Password.Set("outdated");
  GameDriver::Restart();
  EXPECT_EQ(ReadDialog(), "Options.ErrorWindow.InactiveUsernameOrInvalidPassword");
  GameDriver::Picture("login-refused");
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  Ui::Tap("Others/Guest");
  Restart();
  EXPECT_TRUE(AuthStorage::IsAnonymous());
}

// The companion platform knows the account, the game server doesn't; then the platform refuses it, too, for a reason of its own.
TEST_F(LoginTest, AnAccountThatIsRefusedDoesNotLockThePlayerOut) {
  const auto provoked = ExpectLogged("Code:401");
  GameDriver::Start();
  GameDriver::ReachHq();
  Register("Charlotte", "secret");
  Restart();
  AuthStorage::Token.Set("");
  GameDriver::Restart();
  GameDriver::Until([&] {
    server.NextAnswers["user/nw_start"] = {.Status = 401};
    return WindowManager::Instance && GameDriver::IsOpen("Login");
  });
  server.NextAnswers.clear();
  AuthStorage::Token.Set("");
  server.RefuseNext = {"platform/login"};
  GameDriver::Restart();
  EXPECT_EQ(ReadDialog(), "Error.Refused 363");
  EXPECT_TRUE(GameDriver::IsOpen("Login"));
}

TEST_F(LoginTest, APlayerOfTheDevicesGameServiceGoesOnWithTheAccountThatIsLinkedThere) {
  const auto connect = [] {
    const auto player = New<GameCenterSigantureRetrieveResultData>();
    player->GC_PlayerID = "G:1";
    Queue(AuthAction::ConnectToGC, player);
  };
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto first = AuthStorage::UserName.Get();
  connect();
  GameDriver::Until([] { return AuthStorage::GC_PlayerID.Get() == "G:1"; });

  AuthStorage::Reset();
  AuthStorage::UniqueGameAndUserId.Delete();
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_NE(AuthStorage::UserName.Get(), first);
  connect();
  EXPECT_EQ(ReadDialog(), "Options.Gamecenter.Already.Text");
  const Ref<SceneManager> old = SceneManager::Instance;
  Ui::Tap("Buttons/Okay");
  GameDriver::Until([&] { return !old && SceneManager::Instance; });
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::UserName.Get(), first);
}

// He has nothing to type into the login window.
TEST_F(LoginTest, WhoeverIsKnownOnlyThroughTheDevicesGameServiceCanTryAgain) {
  const auto provoked = ExpectLogged("Code:401");
  GameDriver::Start();
  GameDriver::ReachHq();
  Register("Charlotte", "secret");
  Restart();
  AuthStorage::Password.Set("");
  GameDriver::Restart();
  GameDriver::Until([&] {
    server.NextAnswers["user/nw_start"] = {.Status = 401};
    return WindowManager::Instance && GameDriver::IsOpen("FatalError");
  });
  server.NextAnswers.clear();
  EXPECT_EQ(ReadDialog("FatalError"), "Options.ErrorWindow.UnknownPlayer");
  const Ref<SceneManager> old = SceneManager::Instance;
  Ui::Tap("Buttons/Okay");
  GameDriver::Until([&] { return !old; });
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::UserName.Get(), "Charlotte");
}

TEST_F(LoginTest, AnOutdatedTokenIsForgotten) {
  const auto provoked = ExpectLogged("Code:401");
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto name = AuthStorage::UserName.Get();
  AuthStorage::Token.Set("of last year");
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::Token.Get(), "");
  EXPECT_EQ(AuthStorage::UserName.Get(), name);
}

TEST_F(LoginTest, ADevicesGameServiceVouchesForItsPlayer) {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();  // the HQ's pending requests would otherwise be batched with the login
  const auto logIn = [&](const Ptr<ILoginStrategy>& strategy) {
    engine::HttpFields fields;
    server.Http.On("POST /user/nw_start", [&](const HttpServer::Request& request) {
      fields = request.Fields;
      return HttpServer::Answer{.Body = R"({"success": true, "data": {}})"};
    });
    strategy->EventManager = shell::GameBehaviour::Instance->GetGame()->EventManager;
    strategy->Backend = LoginSystem::Instance->Backend;
    strategy->Login("");
    GameDriver::Until([&] { return !fields.empty(); });
    return fields;
  };
  const auto gameCenter = New<GameCenterSigantureRetrieveResultData>();
  AuthStorage::GC_PlayerID.Set(gameCenter->GC_PlayerID = "G:1");
  gameCenter->timestamp = "7";
  EXPECT_THAT(logIn(New<GameCenterLoginStrategy>(gameCenter)),
              testing::ElementsAre(Pair("slug", "vantor"), Pair("PublicKeyUrl", ""), Pair("player_id", "G:1"), Pair("Signature", ""),
                                   Pair("Salt", ""), Pair("Timestamp", "7")));
  const auto googlePlay = New<GooglePlaySigantureRetrieveResultData>();
  googlePlay->Token = "proof";
  AuthStorage::GC_PlayerID.Set("");
  EXPECT_THAT(logIn(New<GooglePlayLoginStrategy>(googlePlay)),
              testing::ElementsAre(Pair("slug", "vantor"), Pair("player_id", ""), Pair("Signature", "proof")));
}

struct SocialPlatformStandIn : ISocialPlatform {
  bool Knows = true;
  std::string GetName() const override { return "Stand-in"; }
  void Authenticate(std::function<void(bool)> onDone) override { onDone(Knows); }
};

TEST(SocialInterfaceSystemTest, TellsWhoPlaysOnTheDevicesSocialPlatform) {
  struct Listener : Object {
    void OnSuccess(const Ptr<SocialAuthenticationSuccessData>& data) { Name = data->UserName; }
    std::string Name;
  };
  const auto platform = New<SocialPlatformStandIn>();
  ISocialPlatform::Instance = platform;
  platform->UserName = "Charlotte";
  for (const bool knows : {true, false}) {
    platform->Knows = knows;
    const auto listener = New<Listener>();
    const auto system = New<SocialInterfaceSystem>();
    system->EventManager = New<core::EventManager>();
    system->EventManager->RegisterListener({AuthEvent::SocialAuthenticationSuccess, listener.Get(), &Listener::OnSuccess});
    system->Init(New<core::AttributeTable>());
    system->EventManager->ProcessEvents();
    EXPECT_EQ(listener->Name, knows ? "Charlotte" : "");
  }
}

struct FacebookStandIn : IFacebookLogin {
  bool Knows = true;
  Ptr<FacebookRegisterResponseData> Answer = New<FacebookRegisterResponseData>();
  bool IsLoggedIn() const override { return false; }
  std::string GetPlayerId() const override { return "F:1"; }
  void Login(Callback onSuccess, Callback onError) override { Knows ? onSuccess() : onError(); }
  void LoginWithFacebookInBackend(const Account&, int, backend::OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess,
                                  backend::OnError) override {
    onSuccess(Answer);
  }
  void Logout() override {}
};

TEST_F(LoginTest, WhoeverFacebookDoesNotKnowPlaysAllTheSame) {
  const auto provoked = ExpectLogged("OnFacebookLoginError");
  const auto facebook = New<FacebookStandIn>();
  IFacebookLogin::Instance = facebook;
  GameDriver::Start();
  GameDriver::ReachHq();
  for (const bool knows : {true, false}) {
    facebook->Knows = knows;
    AuthStorage::FB_PlayerID.Set("F:1");
    GameDriver::Restart();
    GameDriver::ReachHq();
    EXPECT_EQ(AuthStorage::GetUseFBLogin(), knows);
  }
}

TEST_F(LoginTest, ALinkedIdentityThatTheServerRefusesIsNotTriedForEver) {
  const auto provoked = ExpectLogged("Code:401");
  const auto facebook = New<FacebookStandIn>();
  IFacebookLogin::Instance = facebook;
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto name = AuthStorage::UserName.Get();
  AuthStorage::FB_PlayerID.Set("F:1");
  facebook->Answer->Type = "reg";
  facebook->Answer->ScreenName = "Somebody";
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(AuthStorage::UserName.Get(), name);
  EXPECT_EQ(AuthStorage::FB_PlayerID.Get(), "");
}

TEST_F(LoginTest, WhoeverLeavesTheWindowMeanwhileFindsTheHqAndIsReminded) {
  server.FramesToAnswer = 10;
  GameDriver::Start();
  for (int frame = 0; frame < 100; ++frame) {
    Input::Feed({.Notices = {WindowNotice::FocusLost}});
    GameDriver::Step();
  }
  GameDriver::ReachHq();
  const auto isReminder = [](const auto& each) { return each.Text.find("miss their commander") != std::string::npos; };
  EXPECT_EQ(std::ranges::count_if(Notifications::GetWaiting(), isReminder), 1);
}

// Play must neither wait for the companion platform nor end with it.
TEST_F(LoginTest, WhoLogsInOrRegistersIsToldAtOnceThatNobodyAnswers) {
  const auto provoked = ExpectLogged::Maybe("");
  GameDriver::Start();
  GameDriver::ReachHq();
  constexpr int offline = 0;
  for (const int status : {offline, 429, 500, 503})
    for (const bool isNew : {false, true}) {
      GameDriver::Settle();
      server.Http.SetReachable(status != offline);
      server.NextAnswers = {{"platform/login", {.Status = status}}, {"platform/register", {.Status = status}}};
      const auto start = Time::RealNow();
      isNew ? Register("Charlotte", "secret") : LogIn("Charlotte");
      EXPECT_EQ(ReadDialog(), status == offline ? "Error.NoConnection" : "Error.ServerBusy") << status;
      EXPECT_LT(Time::RealNow() - start, 5);
      EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
      Ui::Tap("Buttons/Okay");
    }
}

// --- Nobody loses his headquarters

struct KeptAccountTest : LoginTest {
  using Fault = void (*)(GameServer& server, const char* endpoint);
  static constexpr std::pair<const char*, Fault> faults[] = {
      {"refused", [](GameServer& server, const char* endpoint) { server.RefuseNext = {endpoint}; }},
      {"throttled",
       [](GameServer& server, const char* endpoint) {
         server.RefusalCode = "THROTTLED";
         server.RefuseNext = {endpoint};
       }},
      {"lost", [](GameServer& server, const char* endpoint) { server.LoseNextAnswer = {endpoint}; }},
      {"unknown", [](GameServer& server, const char* endpoint) { server.NextAnswers[endpoint] = {.Status = 401}; }}};
  void Heal() {
    server.NextAnswers.clear();
    server.RefuseNext.clear();
    server.LoseNextAnswer.clear();
    server.RefusalCode = "1";
  }
  static bool IsStuck() {
    return WindowManager::Instance &&
           (GameDriver::IsOpen("Login") || GameDriver::IsOpen("FatalError") || GameDriver::IsOpen("Information"));
  }
  static void LogIn() {
    GameDriver::Kill();
    GameDriver::Start();
    GameDriver::Until([] { return AuthStorage::Authenticated || IsStuck(); });
  }
  static std::vector<std::string> GetKeys() {
    auto keys = AuthStorage::GetGuests();
    keys.push_back(AuthStorage::UniqueGameAndUserId.Get());
    return keys;
  }
};

TEST_F(KeptAccountTest, WhateverAStartMeetsTheNextOneFindsTheSameHeadquarters) {
  const auto provoked = ExpectLogged::Maybe("");
  struct Player {
    const char* Name;
    std::function<void()> Begin;
    const char* Token;     // at each start
    const char* Endpoint;  // which is faulty
  };
  const auto goOn = [] {};
  const Player players[] = {
      {"guest", goOn, "", "user/nw_start"},
      {"account with a password",
       [] {
         Register("Charlotte", "secret");
         Restart();
       },
       "token of Charlotte", "user/nw_start"},
      {"account whose token has ended", goOn, "", "platform/login"},
      {"account on a second device", [] { MoveToAnotherDevice(SocialNetworkType::GooglePlay); }, "of last year", "user/nw_start"},
      {"account of Facebook", [] { MoveToAnotherDevice(SocialNetworkType::Facebook); }, "of last year", "user/fb_connect"}};
  for (const auto& player : players) {
    GameDriver::Start();
    GameDriver::ReachHq();
    player.Begin();
    const auto name = AuthStorage::UserName.Get();
    const auto keys = GetKeys();
    for (const auto& [fault, provoke] : faults)
      for (const bool isLasting : {false, true}) {
        SCOPED_TRACE(Format("{0}, {1}{2}", player.Name, fault, isLasting ? " for long" : ""));
        AuthStorage::Token.Set(player.Token);
        provoke(server, player.Endpoint);
        GameDriver::Kill();
        GameDriver::Start();
        GameDriver::Until([&] {
          if (isLasting) provoke(server, player.Endpoint);
          return AuthStorage::Authenticated || IsStuck();
        });
        Heal();
        LogIn();
        EXPECT_TRUE(AuthStorage::Authenticated);
        EXPECT_EQ(AuthStorage::UserName.Get(), name);
        EXPECT_THAT(GetKeys(), testing::IsSupersetOf(keys));
      }
    GameDriver::Kill();
  }
}

TEST_F(KeptAccountTest, AGuestReturnsFromAnotherAccountHoweverOftenItRefusedHim) {
  const auto provoked = ExpectLogged::Maybe("");
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto guest = AuthStorage::UserName.Get();
  const auto data = New<LoginData>();
  data->Password = "secret";
  const auto makeAccount = [&](const std::string& name) {
    bool isRegistered = false;
    GetBackend()->Auth->RegisterQsr("en", data->Username = name, "secret", "c@example.com", false,
                                    [&](const auto&) { isRegistered = true; }, {});
    GameDriver::Until([&] { return isRegistered; });
  };
  for (const auto* endpoint : {"platform/login", "user/reg_uid", "user/nw_start"})
    for (const auto& [fault, provoke] : faults) {
      SCOPED_TRACE(Format("{0} {1}", endpoint, fault));
      makeAccount(Format("Charlotte {0}", server.Endpoints.size()));  // a link whose answer was lost stays
      Queue(AuthAction::Login, data);
      GameDriver::Until([&, provoke = provoke] {
        provoke(server, endpoint);
        return IsStuck();
      });
      Heal();
      EXPECT_EQ(AuthStorage::UserName.Get(), guest);
      LogIn();
      EXPECT_EQ(AuthStorage::UserName.Get(), guest);
      GameDriver::ReachHq();
    }

  makeAccount("Charlotte");
  Queue(AuthAction::Login, data);
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), "Charlotte");
  AuthUtils::AskToResetProfile();
  EXPECT_EQ(ReadDialog(), "Options.ResetProfile.Password");
  GameDriver::Picture("options-log-out");
  Ui::Tap("Buttons/Okay");
  WaitFor("Login");
  EXPECT_EQ(Preferences::Get(shell::IntroVideoContext::ShownPreference, 0), 1) << "the film is for the device's first start";
  Ui::Tap("Others/Guest");
  Restart();
  EXPECT_EQ(AuthStorage::UserName.Get(), guest);
}

TEST(AuthStorageTest, NoGuestsIdIsEverForgotten) {
  AccountText("FormerUniqueGameAndUserIds").Set(" first second");
  AuthStorage::PlayAnonymouslyAs("third");
  AuthStorage::ResetDevice();
  EXPECT_THAT(AuthStorage::GetGuests(), testing::UnorderedElementsAre("first", "second", "third"));
}

TEST(AuthStorageTest, StoredTextsAreReadOnlyWithTheirPassword) {
  const auto text = AuthStorage::Encrypt("Zoë", "key");
  EXPECT_EQ(text, AuthStorage::Encrypt("Zoë", "key"));
  EXPECT_EQ(AuthStorage::Decrypt(text, "key"), "Zoë");
  EXPECT_NE(AuthStorage::Decrypt(text, "other"), "Zoë");
  EXPECT_FALSE(AuthStorage::Decrypt("no Base64!", "key"));

  AuthStorage::Token.Set("secret");
  const auto system = New<BackendSystem>();
  system->Backend = New<backend::ServerBackend>("https://elsewhere/");
  system->Init(New<core::AttributeTable>());
  EXPECT_EQ(AuthStorage::Token.Get(), "") << "each server has its own account";
}

}  // namespace vantor::test
