#pragma once
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Shell/GameContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::player {

// The strip with the player's money and flag.
class RegionStatusContext : public GameContext {
 public:
  Property<int> Credits, EMeralds, TYP, REP;
  Property<int> ViewCreditValue, AdditiveCreditValue;  // for the animated number
  Property<int> MaxCreditValue;

  Property<std::string> Flag;

  // A tap on one of them leads to the shop, unless an operation has not begun yet.
  void OnRegionStatusCreditsClicked() { OpenShop(ui::MenuBarUIEvent::CreditsClicked); }
  void OnRegionStatusEMeraldsClicked() { OpenShop(ui::MenuBarUIEvent::EmeraldsClicked); }
  void OnRegionStatusTYPClicked() { OpenShop(ui::MenuBarUIEvent::TYPClicked); }
  void OnRegionStatusREPClicked() { OpenShop(ui::MenuBarUIEvent::REPClicked); }
  void OnRegionStatusFlagClicked();

  void SkipCounting() { ShowCredits(Credits); }
  void Update(float seconds) override;
  FIELDS(RegionStatusContext, BASE(GameContext), Credits, EMeralds, TYP, REP, ViewCreditValue, AdditiveCreditValue, MaxCreditValue, Flag,
         OnRegionStatusCreditsClicked, OnRegionStatusEMeraldsClicked, OnRegionStatusTYPClicked, OnRegionStatusREPClicked,
         OnRegionStatusFlagClicked)

 protected:
  void SetEventListeners() override;

 private:
  void OnPlayerBalanceUpdated(int entityId);
  void OnPlayerFlagUpdated(const Ptr<PlayerFlagUpdatedData>& data) { Flag = data->FlagName; }
  void OnMaxCreditsUpdated(int maximum) { MaxCreditValue = maximum; }

  void OpenShop(EventWith<> counter);
  void ShowCredits(int credits);

  bool firstBalanceUpdate = true;
  float creditsFraction = 0;  // the fraction of a credit carried over to the next frame
};

}  // namespace vantor::player
