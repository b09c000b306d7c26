/*
 * Joins the three tabs of the options window and carries out jumps between them. Events raised
 * elsewhere, such as by the links of the account tab, arrive here because only this context can
 * switch the outer tab; it then picks the inner page in the sub-context. A menu update also fills
 * in the player's name and the application's version.
 */
#include "game/Features/Options/Contexts/GameOptionsRootContext.h"

#include "engine/Net/Browser.h"
#include "engine/Storage/Device.h"
#include "game/Features/Options/Contexts/GameOptionsAccountContext.h"
#include "game/Features/Options/Contexts/GameOptionsMoreContext.h"
#include "game/Features/Options/Contexts/GameOptionsOptionsContext.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"

namespace vantor::options {

// The sub-contexts are created with the window's context, so the handlers below use them without a
// check for null.
GameOptionsRootContext::GameOptionsRootContext()
    : OptionsContext(AddSubContext<GameOptionsOptionsContext>()),
      AccountContext(AddSubContext<GameOptionsAccountContext>()),
      MoreContext(AddSubContext<GameOptionsMoreContext>()) {}

GameOptionsRootContext::~GameOptionsRootContext() = default;

FIELDS_OF(GameOptionsRootContext, BASE(GameContext), OptionsMenu, AccountMenu, MoreMenu, OptionsContext, AccountContext, MoreContext,
          IsDebug, Username, Version, SelectTab, OnOpenUrlClicked)

void GameOptionsRootContext::SetEventListeners() {
  Listen(GameOptionsEvents::JumpToAccountFacebook, &GameOptionsRootContext::OnJumpToAccountFacebook);
  Listen(GameOptionsEvents::JumpToAccountQsr, &GameOptionsRootContext::OnJumpToAccountQsr);
  Listen(GameOptionsEvents::JumpToTermsAndConditions, &GameOptionsRootContext::OnJumpToTermsAndConditions);
  Listen(GameOptionsEvents::JumpToPrivacy, &GameOptionsRootContext::OnJumpToPrivacy);
  Listen(GameOptionsEvents::UpdateMenus, &GameOptionsRootContext::OnUpdateMenus);
}

void GameOptionsRootContext::OnUpdateMenus() {
  const auto name = player::GetPlayerComponent<player::PlayerNameComponent>();
  // Without a name component the name stays blank.
  Username = name ? name->Name : "";  // a guest's user name is also his password
  Version = Device::Current().ApplicationVersion;
  IsDebug = Device::Current().IsDevelopmentBuild;
  // The settings context has no listener of its own for UpdateMenus, so it is refreshed from here.
  // The account context listens for the event itself.
  OptionsContext->Refresh();
}

void GameOptionsRootContext::OnJumpToAccountQsr() { JumpToAccount(GameOptionsAccountContext::Quessar); }
void GameOptionsRootContext::OnJumpToAccountFacebook() { JumpToAccount(GameOptionsAccountContext::Facebook); }

// Opens the account tab and then the wanted page in it; tab is a value of
// GameOptionsAccountContext::Tab.
void GameOptionsRootContext::JumpToAccount(int tab) {
  SelectTab(Account);
  AccountContext->SelectTab(tab);
  // Offline, an update of the menus does not reveal the account tab, so a jump to it has to do so.
  AccountContext->IsShown = true;
}

void GameOptionsRootContext::OnJumpToTermsAndConditions() {
  SelectTab(More);
  MoreContext->SelectTab(GameOptionsMoreContext::TermsAndConditions);
}

void GameOptionsRootContext::OnJumpToPrivacy() {
  SelectTab(More);
  MoreContext->SelectTab(GameOptionsMoreContext::Privacy);
}

void GameOptionsRootContext::OnOpenUrlClicked(const std::string& url) { Browser::Open(url); }

// The settings tab hands each change to OptionsStorage as it happens; this call has the storage
// save them.
void GameOptionsRootContext::Save() { OptionsStorage::Save(); }

}  // namespace vantor::options
