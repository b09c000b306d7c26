#pragma once
#include "game/Features/Options/Utils/Choices.h"
#include "game/Shell/GameContext.h"

namespace vantor::options {

// The tab with the terms, the about page and the privacy policy.
class GameOptionsMoreContext : public GameContext {
 public:
  enum Tab { TermsAndConditions, About, Privacy };

  Property<bool> MoreMenuTermsAndConditions{true}, MoreMenuAbout, MoreMenuPrivacy;
  void SelectTab(int tab) { Choose(tab, {&MoreMenuTermsAndConditions, &MoreMenuAbout, &MoreMenuPrivacy}); }
  FIELDS(GameOptionsMoreContext, BASE(GameContext), MoreMenuTermsAndConditions, MoreMenuAbout, MoreMenuPrivacy, SelectTab)
};

}  // namespace vantor::options
