#pragma once
#include "game/Features/Options/Contexts/GameOptionsAccountContext.h"
#include "game/Features/Options/Contexts/GameOptionsMoreContext.h"
#include "game/Features/Options/Contexts/GameOptionsOptionsContext.h"

namespace vantor::options {

// The three tabs of the options window.
class GameOptionsRootContext : public GameContext {
 public:
  enum Tab { Settings, Account, More };

  Property<bool> OptionsMenu{true}, AccountMenu, MoreMenu;
  Ptr<GameOptionsOptionsContext> OptionsContext = AddSubContext<GameOptionsOptionsContext>();
  Ptr<GameOptionsAccountContext> AccountContext = AddSubContext<GameOptionsAccountContext>();
  Ptr<GameOptionsMoreContext> MoreContext = AddSubContext<GameOptionsMoreContext>();
  Property<bool> IsDebug;
  Property<std::string> Username, Version;

  void SelectTab(int tab) { Choose(tab, {&OptionsMenu, &AccountMenu, &MoreMenu}); }
  void OnOpenUrlClicked(const std::string& url);
  void Save();
  FIELDS(GameOptionsRootContext, BASE(GameContext), OptionsMenu, AccountMenu, MoreMenu, OptionsContext, AccountContext, MoreContext,
         IsDebug, Username, Version, SelectTab, OnOpenUrlClicked)

 private:
  void SetEventListeners() override;
  void OnUpdateMenus();
  void OnJumpToAccountQsr() { JumpTo(GameOptionsAccountContext::Quessar); }
  void OnJumpToAccountFacebook() { JumpTo(GameOptionsAccountContext::Facebook); }
  void OnJumpToTermsAndConditions() { JumpTo(GameOptionsMoreContext::TermsAndConditions); }
  void OnJumpToPrivacy() { JumpTo(GameOptionsMoreContext::Privacy); }
  void JumpTo(GameOptionsAccountContext::Tab tab);
  void JumpTo(GameOptionsMoreContext::Tab tab);
};

}  // namespace vantor::options
