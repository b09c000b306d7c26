#pragma once
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::constructions {
class ConstructionContext;
}

namespace vantor::upgrading {

// What a construction's next level costs and brings. The player pays here.
class UpgradeConstructionWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "UpgradeConstruction";

  explicit UpgradeConstructionWindowContext(const Ptr<constructions::ConstructionContext>& construction = nullptr);

  int ConstructionEntityId = 0;
  Property<Ptr<ConstructionUpgradeContext>> Upgrade;

  Property<std::string> Name;  // a text key
  Property<std::string> SpriteName;
  Property<int> CurrentLevel, TargetLevel;
  Property<bool> IsHQ, IsDev;
  Property<float> UpgradeTime;  // seconds left of a running upgrade
  Property<bool> UpgradeInProgress;

  Property<int> Credits, Emeralds, TYP, REP;  // what the player has
  Property<int> MaxCredits, AdditionalMaxCredits;

  // What a depot can hold now, and the shares of that and of its gain in what it will hold.
  Property<int> CreditBuffer;
  Property<float> CreditBufferPercentage, AdditionalCreditBufferPercentage;

  Property<int> BoostPercentage, AdditionalBoostPercentage;  // what an antenna adds to the income of the depots around it

  void OnConfirm();
  void OnClose();
  void OnHelpCredits();
  void Update(float seconds) override;
  FIELDS(UpgradeConstructionWindowContext, BASE(GameWindowContext), Upgrade, Name, SpriteName, CurrentLevel, TargetLevel, IsHQ, IsDev,
         UpgradeTime, UpgradeInProgress, Credits, Emeralds, TYP, REP, MaxCredits, AdditionalMaxCredits, CreditBuffer,
         CreditBufferPercentage, AdditionalCreditBufferPercentage, BoostPercentage, AdditionalBoostPercentage, OnConfirm, OnClose,
         OnHelpCredits)

 private:
  void SetCreditBuffer(const constructions::ConstructionContext& construction);
  void SetBoost(const constructions::ConstructionContext& antenna);
};

}  // namespace vantor::upgrading
