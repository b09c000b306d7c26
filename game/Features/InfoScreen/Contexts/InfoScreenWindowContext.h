#pragma once
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::infoscreen {

// An announcement and what its button leads to. Its window's id ends with its number: "InfoScreen03".
class InfoScreenWindowContext : public levelupinfo::QueuedWindowContext {
 public:
  int Number = 0;
  Ptr<infoscreen::InfoScreenContext> InfoScreenContext;

  void OpenShop();
  void OpenBuildingShop();
  void OpenSettingsAccountQsr();
  void OpenSettingsAccountFacebook();
  void OpenStoreReview();

  std::string GetWindowId() const override;
  FIELDS(InfoScreenWindowContext, BASE(QueuedWindowContext), InfoScreenContext, OpenShop, OpenBuildingShop, OpenSettingsAccountQsr,
         OpenSettingsAccountFacebook, OpenStoreReview)
};

}  // namespace vantor::infoscreen
