/*
 * Declares the context of the whole options window, which owns one sub-context for each tab and
 * decides which tab is shown. Its private handlers answer the jump events by choosing the outer
 * tab first and the inner page second.
 */
#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Options/Utils/Choices.h"
#include "game/Shell/GameContext.h"

namespace vantor::options {

// Declarations are enough for the pointers below; the source file includes the full types.
class GameOptionsAccountContext;
class GameOptionsMoreContext;
class GameOptionsOptionsContext;

// The three tabs of the options window.
class GameOptionsRootContext : public GameContext {
 public:
  // The values are indexes into the list in SelectTab, so both must keep the same order: Account
  // is 1 and picks AccountMenu.
  enum Tab { Settings, Account, More };

  GameOptionsRootContext();
  ~GameOptionsRootContext() override;

  Property<bool> OptionsMenu{true}, AccountMenu, MoreMenu;
  Ptr<GameOptionsOptionsContext> OptionsContext;
  Ptr<GameOptionsAccountContext> AccountContext;
  Ptr<GameOptionsMoreContext> MoreContext;
  Property<bool> IsDebug;
  Property<std::string> Username, Version;

  void SelectTab(int tab) { Choose(tab, {&OptionsMenu, &AccountMenu, &MoreMenu}); }
  void OnOpenUrlClicked(const std::string& url);
  void Save();
  FIELDS_IN_SOURCE(GameOptionsRootContext)

 private:
  void SetEventListeners() override;
  void OnUpdateMenus();
  void OnJumpToAccountQsr();
  void OnJumpToAccountFacebook();
  void JumpToAccount(int tab);
  void OnJumpToTermsAndConditions();
  void OnJumpToPrivacy();
};

}  // namespace vantor::options
