#include "game/Shell/FatalError.h"

#include "engine/Net/Browser.h"
#include "engine/Scene/World.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Game.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Contexts/SupportContext.h"
#include "game/UI/MessageText.h"

namespace vantor::shell {

using backend::ServerSettings;
using ui::InformationWindowContext;

static void Restart() { SceneManager::Instance->RestartGame(); }
static void ChooseAccount() { core::Game::Current->EventManager->FireImmediately(backend::auth::AuthAction::ChooseAccount); }

static ui::Answer MakeButton(FatalError::WayOut way) {
  switch (way) {
    case FatalError::WayOut::None:
      return {};
    case FatalError::WayOut::TryAgain:
      return {.Text = "Error.TryAgain", .Callback = &Restart};
    case FatalError::WayOut::Restart:
      return {.Text = "OK", .Callback = &Restart};
    case FatalError::WayOut::LogIn:
      return {.Text = "Login.LogIn", .Callback = &ChooseAccount};
    case FatalError::WayOut::Quit:
      return {.Text = "Game.Quit", .Callback = &World::Quit};
    case FatalError::WayOut::Support:
      return {.Text = "Error.SupportButton", .Callback = &ui::SupportContext::OpenSupportURL, .StaysOpen = true};
    case FatalError::WayOut::News:
      return {.Text = "Error.Maintenance.MoreInfo",
              .Callback = [] { Browser::Open(ServerSettings::Current().MaintenancePage); },
              .StaysOpen = true};
    case FatalError::WayOut::Update:
      return {.Text = "Error.Update", .Callback = [] { Browser::Open(ServerSettings::Current().StorePage); }, .StaysOpen = true};
  }
  throw Error("There is no such way out.");
}

void FatalError::Show(const std::string& text, WayOut way, WayOut otherWay, const std::string& title) {
  if (WindowManager::Instance->IsWindowAlreadyOpen(InformationWindowContext::FatalErrorId)) return;
  const auto window = New<InformationWindowContext>(ui::Message{
      .Title = title, .Text = text, .Okay = MakeButton(way), .No = MakeButton(otherWay), .Modal = true, .ShowCloseButton = false});
  if (!LoadingSystem::IsHQLoaded) {  // if the program ends before that, this was why
    StartFailure::Reason = ui::MessageText::Write(text, window->Substition);
    StartFailure::WasShown = true;
  }
  WindowManager::Instance->OpenWindow(InformationWindowContext::FatalErrorId, window)->PausePlay();
}

void FatalError::ShowOutdated() {
  const bool hasPage = !ServerSettings::Current().StorePage.empty();
  Show("VersionCheckSystem.ClientOutOfData.Text", hasPage ? WayOut::Update : WayOut::Quit, WayOut::None,
       "VersionCheckSystem.ClientOutOfData.Title");
}

}  // namespace vantor::shell
