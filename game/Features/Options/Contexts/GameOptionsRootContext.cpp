#include "game/Features/Options/Contexts/GameOptionsRootContext.h"

#include "engine/Net/Browser.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/Features/Options/Storage/OptionsStorage.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"

namespace vantor::options {

void GameOptionsRootContext::SetEventListeners() {
  Listen(GameOptionsEvents::JumpToAccountFacebook, &GameOptionsRootContext::OnJumpToAccountFacebook);
  Listen(GameOptionsEvents::JumpToAccountQsr, &GameOptionsRootContext::OnJumpToAccountQsr);
  Listen(GameOptionsEvents::JumpToTermsAndConditions, &GameOptionsRootContext::OnJumpToTermsAndConditions);
  Listen(GameOptionsEvents::JumpToPrivacy, &GameOptionsRootContext::OnJumpToPrivacy);
  Listen(GameOptionsEvents::UpdateMenus, &GameOptionsRootContext::OnUpdateMenus);
}

void GameOptionsRootContext::OnUpdateMenus() {
  const int playerId = player::PlayerStatusSystem::EntityId;
  const auto name = playerId == 0 ? nullptr : EntityManager->GetComponent<player::PlayerNameComponent>(playerId);
  Username = name ? name->Username : backend::auth::AuthStorage::UserName.Get();
  Version = Device::Current().ApplicationVersion;
  IsDebug = Device::Current().IsDevelopmentBuild;
  OptionsContext->Refresh();
}

void GameOptionsRootContext::JumpTo(GameOptionsAccountContext::Tab tab) {
  SelectTab(Account);
  AccountContext->SelectTab(tab);
}

void GameOptionsRootContext::JumpTo(GameOptionsMoreContext::Tab tab) {
  SelectTab(More);
  MoreContext->SelectTab(tab);
}

void GameOptionsRootContext::OnOpenUrlClicked(const std::string& url) { Browser::Open(url); }

void GameOptionsRootContext::Save() { OptionsStorage::Save(); }

}  // namespace vantor::options
