#pragma once
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::infoscreen {

// An announcement and what its button leads to. Its window's id ends with its number: "InfoScreen03".
class InfoScreenWindowContext : public levelupinfo::QueuedWindowContext {
 public:
  InfoScreenWindowContext();

  static constexpr int ResearchCentreNumber = 2;

  int Number = 0;
  Property<bool> HasStoreReview;  // the game is in a store that takes reviews
  Ptr<infoscreen::InfoScreenContext> InfoScreenContext;

  void OpenShop();
  void OpenBuildingShop();
  void OpenSettingsAccountQsr();
  void OpenSettingsAccountFacebook();
  void OpenStoreReview();

  std::string GetWindowId() const override;
  std::string GetSubject() const override { return Number == ResearchCentreNumber ? "B_DEV" : ""; }
  FIELDS(InfoScreenWindowContext, BASE(QueuedWindowContext), InfoScreenContext, HasStoreReview, OpenShop, OpenBuildingShop,
         OpenSettingsAccountQsr, OpenSettingsAccountFacebook, OpenStoreReview)
};

}  // namespace vantor::infoscreen
