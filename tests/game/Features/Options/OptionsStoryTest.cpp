/*
 * Plays the options window and the login forms through the interface and compares what is shown
 * with the contexts and the storage behind them. Open leads from the HQ to the window, and
 * ConfirmRestart carries a test over the restart that follows a change of account. Tests that
 * link, register or change accounts are skipped without a server, while the others also run
 * offline. A context belongs to one run of the game, so it has to be fetched again after a
 * restart.
 */
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Localization.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Options/Contexts/GameOptionsAccountContext.h"
#include "game/Features/Options/Contexts/GameOptionsMoreContext.h"
#include "game/Features/Options/Contexts/GameOptionsOptionsContext.h"
#include "game/Features/Options/Contexts/GameOptionsWindowContext.h"
#include "game/Features/Options/Contexts/SeparateLoginContext.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "tests/Support/GameServer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using backend::auth::AuthStorage;
using options::OptionsStorage;

struct OptionsStoryTest : PlacingFixture {
  static void Open() {
    Press("Settings");
    Press("SettingsPanel/Options");
  }
  static void ConfirmRestart() {
    // Taken before the tap, because Instance may already belong to the next run by the time the
    // wait looks at it. The wait below ends when this reference no longer points to a living
    // window manager.
    const Ref<shell::WindowManager> ofThisRun = shell::WindowManager::Instance;
    GameDriver::Until([] { return Ui::IsShown("FatalError"); });
    GameDriver::Settle();
    EXPECT_FALSE(Ui::IsShown("FatalError/Dialog/Frame/Close")) << "it would not cancel anything";
    Ui::Tap("Okay");
    GameDriver::Until([&] { return !ofThisRun; });
    GameDriver::ReachHq();
  }
};

TEST_F(OptionsStoryTest, SettingsActAtOnceAndSurviveARestart) {
  Open();
  GameDriver::Picture("options-settings");
  Press("Music/Slider");
  const float volume = OptionsStorage::GetAudioVolume(AudioChannelType::Music);
  // The value may lie between -16.5 and -12.5. The volume actually stored is what the check after
  // the restart compares with.
  EXPECT_NEAR(volume, -14.5f, 2);
  Press("Choices/Left");
  Press("Choices/Few");
  Press("Choices/Previous");
  // Previous and Next must cancel each other out, so the test ends in the language it began with.
  EXPECT_EQ(Localization::GetLanguage(), "Polish");
  Press("Choices/Next");
  EXPECT_EQ(Localization::GetLanguage(), "English");
  Press("Options/Dialog/Frame/Close");

  // Ending the run and entering again makes the checks below depend on what was stored, not on
  // what the old contexts still held.
  GameDriver::Kill();
  Enter();
  const auto settings = Root()->RescueBase->Options->OptionsContext;
  EXPECT_FLOAT_EQ(settings->MusicVolume, volume);
  EXPECT_TRUE(settings->LeftHanded && !settings->RightHanded && settings->BarsFew);
}

TEST_F(OptionsStoryTest, TheRingMenuIsMirroredForTheLeftHand) {
  // Measures how far the button lies from the middle of the menu, negative meaning to the left.
  // The selection is dismissed afterwards, so that the options can be opened and the second call
  // starts from the same state as the first.
  const auto findFirstButton = [] {
    Select("B_HQ");
    const float fromMiddle = Ui::Find("RingButton")->GetScreenCentre().x - Ui::Find("ringmenu/Menu")->GetScreenCentre().x;
    Send(selection::SelectionAction::DismissSelection);
    GameDriver::Settle();
    return fromMiddle;
  };
  const float forTheRightHand = findFirstButton();
  Open();
  Press("Choices/Left");
  Press("Options/Dialog/Frame/Close");
  // An offset near zero would equal its own mirror image, so the first one must be clearly to the
  // left. With -60, for example, the second measurement has to lie between 59 and 61.
  EXPECT_LT(forTheRightHand, -10);
  EXPECT_NEAR(findFirstButton(), -forTheRightHand, 1);
}

TEST_F(OptionsStoryTest, TheFilmCoversTheOptionsAndLeavesThemAsTheyWere) {
  Open();
  Press("Links/Intro");
  GameDriver::Picture("options-film");
  Press("IntroVideo/Close");
  // The backdrop is checked twice: it must outlast the film, because the options are still open
  // beneath it, and go only with the options themselves.
  EXPECT_TRUE(Ui::IsShown("FullScreenBackdrop"));
  Press("Options/Dialog/Frame/Close");
  EXPECT_FALSE(Ui::IsShown("FullScreenBackdrop"));
}

TEST_F(OptionsStoryTest, TheGameServiceAndFacebookAreLinkedFromTheirTabs) {
  if (!GameServer::Current) GTEST_SKIP() << "Accounts need a server.";
  const auto account = Root()->RescueBase->Options->AccountContext;
  Open();
  Press("Header/Account");
  for (const std::string network : {"GameCenter", "Facebook"}) {
    Press("Tabs/" + network);
    Press(network + "/Connect");
    // The button for disconnecting is the sign that linking has succeeded, so the loop waits for
    // it before it moves on to the next tab.
    GameDriver::Until([&] { return Ui::IsShown(network + "/Disconnect"); }, 300);
    GameDriver::Settle();
    GameDriver::Picture("options-" + network);
  }
  EXPECT_FALSE(account->GameCenterUsername.Get().empty());
  EXPECT_FALSE(account->FacebookUsername.Get().empty());
}

TEST_F(OptionsStoryTest, InfoScreensLeadToTheAccountTab) {
  const auto* login = GameServer::Current ? "Forms/Login" : "GameCenter/Connect";  // there is no companion platform offline
  // Each pair holds the number of an info screen and the control that proves its button led to the
  // right page. The window is closed at the end of each pass, so the second screen can't pass on
  // what the first one left open.
  for (const auto& [infoScreen, page] : {std::pair(5, login), {6, "Facebook/Connect"}}) {
    Send(ui::MenuBarUIEvent::OpenInfoScreenNumber, infoScreen);
    GameDriver::Until([] { return Ui::IsShown("Go"); });
    GameDriver::Settle();
    Press("Go");
    EXPECT_TRUE(Ui::IsShown("Header/Account"));
    EXPECT_TRUE(Ui::IsShown(page));
    GameDriver::Picture("options-from-infoscreen" + std::to_string(infoScreen));
    Press("Options/Dialog/Frame/Close");
  }
}

TEST_F(OptionsStoryTest, TheSeparateLoginChecksTheNameAfterItsNotice) {
  // The window is opened directly, so this test needs neither the options nor a server. Its notice
  // has to be dismissed before the form is used.
  shell::WindowManager::Instance->OpenWindow(options::SeparateLoginContext::SeparateLoginWindowId, New<options::SeparateLoginContext>());
  GameDriver::Settle();
  Press("Notice/Okay");
  // The leading digit is the only thing the expected message complains about.
  Ui::Type("Form/Username", "1commander");
  GameDriver::Picture("separate-login");
  Press("Form/Submit");
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Options.ErrorWindow.NumberFirstUsername"));
}

TEST_F(OptionsStoryTest, ARegistrationIsCheckedAndItsLinksLeadToThePolicies) {
  Open();
  const auto account = Root()->RescueBase->Options->AccountContext;
  EXPECT_EQ(Ui::IsShown("Header/Account"), bool(GameServer::Current));
  // Without a server the account tab is hidden, as checked above. Setting these by hand brings up
  // the form, whose checks can then be tested offline too.
  account->IsShown = account->HasQuessar = true;
  account->SelectTab(options::GameOptionsAccountContext::Quessar);
  GameDriver::Settle();
  Press("Header/Account");
  GameDriver::Picture("options-login");
  Press("Login/NewAccount");
  Ui::Type("Fields/Username", "Commander");
  Ui::Type("Fields/Email", "commander@example.com");
  Ui::Type("Fields/Password", "secret1");
  Ui::Type("Fields/PasswordCheck", "secret2");
  GameDriver::Picture("options-register");
  Press("ReadPrivacy");
  EXPECT_TRUE(Ui::IsShown("PrivacyPage"));
  GameDriver::Picture("options-more");

  // The form is submitted after the detour to the privacy page, so the two differing passwords
  // must have survived it. Two emptied fields would match and not give this message. The terms are
  // left unaccepted, and the mismatch is still what gets reported.
  Press("Header/Account");
  Press("Buttons/Submit");
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Options.ErrorWindow.PasswordConfirmationNoMatch"));
}

TEST_F(OptionsStoryTest, ARegisteredPlayerLogsOutAndComesBackToTheSameHq) {
  if (!GameServer::Current) GTEST_SKIP() << "Accounts need a server.";
  const std::string password = "correct-horse";
  // Noted while still a guest. The same amount after registering, logging out and logging in shows
  // that the player is back at the same HQ.
  const int credits = Credits();
  Open();
  Press("Header/Account");
  Press("Login/NewAccount");
  Ui::Type("Fields/Username", "Commander");
  Ui::Type("Fields/Email", "commander@example.com");
  Ui::Type("Fields/Password", password);
  Ui::Type("Fields/PasswordCheck", password);
  Press("Terms/Toggle");
  Press("Privacy/Toggle");
  Ui::Tap("Buttons/Submit");
  ConfirmRestart();

  Open();
  Press("Header/Account");
  EXPECT_EQ(Ui::Text("LoggedIn/Name"), "Commander");
  Press("LogOut");
  // Declining must leave the player logged in, which is why the name is read again before the
  // second attempt.
  Press("Information/Dialog/Frame/Content/Buttons/No");
  EXPECT_EQ(Ui::Text("LoggedIn/Name"), "Commander");
  Press("LogOut");
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([] { return Ui::IsShown("Form/Username"); });
  GameDriver::Settle();
  Ui::Type("Form/Username", "Commander");
  Ui::Type("Form/Password", password);
  Ui::Tap("Form/LogIn");
  ConfirmRestart();
  EXPECT_EQ(Credits(), credits);
  // Searches the persistent files for the password as it was typed. A failure names the file that
  // holds it.
  for (const auto& file : Files::Persistent().List()) EXPECT_EQ(Files::Persistent().Read(file)->find(password), std::string::npos) << file;
}

TEST_F(OptionsStoryTest, AGuestWhoHasPlayedSeveralHeadquartersGetsBackToEach) {
  if (!GameServer::Current) GTEST_SKIP() << "Accounts need a server.";
  const auto provoked = ExpectLogged("Code:401");
  const auto guest = AuthStorage::UserName.Get();
  // Playing under a second name and then under the first again leaves two known guests, with the
  // real one current. The server does not know "forgotten", which is what leads to the unknown
  // player further down.
  AuthStorage::PlayAnonymouslyAs("forgotten");
  AuthStorage::PlayAnonymouslyAs(guest);
  Open();
  Press("Header/Account");
  GameDriver::Picture("options-several-guests");
  Press("OtherGuests/LogOut");
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([] { return Ui::IsShown("Others/Guest"); });
  GameDriver::Settle();
  Press("Others/Guest");
  GameDriver::Picture("login-several-guests");
  // Declining the first guest offered moves on to the other one, which fails as unknown. That
  // guest is then dropped, so the next press offers the remaining one with a different text, and
  // accepting it restarts the game.
  Press("Information/Dialog/Frame/Content/Buttons/No");
  GameDriver::Until([] { return Ui::IsShown("Information"); });
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Options.ErrorWindow.UnknownPlayer"));
  Press("Information/Dialog/Frame/Content/Buttons/Okay");
  Press("Others/Guest");
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Login.OtherGuest")) << "only one is left to try";
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  ConfirmRestart();
  EXPECT_EQ(AuthStorage::UserName.Get(), guest);
}

}  // namespace vantor::test
