/*
 * Gathers what the upgrade window shows and turns the player's confirmation into a payment
 * request. The constructor copies the construction's state once, and Update then refreshes only
 * the player's balances. OnConfirm does not start the upgrade: it wraps the upgrade event in a
 * balance check and queues that.
 */
#include "game/Features/Upgrading/Contexts/UpgradeConstructionWindowContext.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/DecoBoost/Utils/DecoBoostUtils.h"
#include "game/Features/Help/Contexts/HelpWindowContexts.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::upgrading {

UpgradeConstructionWindowContext::UpgradeConstructionWindowContext(const Ptr<constructions::ConstructionContext>& construction) {
  IsFullscreen = HasUpdate = true;
  // Without a construction the window keeps its default values and none of the steps below run.
  if (!construction) return;
  const std::string& type = construction->TypeId;
  // The entity id, Upgrade and both levels must be set before SetCreditBuffer and SetBoost, which
  // read them.
  ConstructionEntityId = construction->EntityId;
  Upgrade = construction->Upgrade;
  Name = construction->GetNameKey();
  CurrentLevel = construction->Level;
  TargetLevel = CurrentLevel + 1;
  SpriteName = ui::SpriteNameConversion::BuildingTypeIdToSpriteName(type, TargetLevel);
  IsHQ = TypeIdComparator::IsHQ(type);
  IsDev = TypeIdComparator::IsDevCenter(type);
  UpgradeTime = construction->UpgradeTime;
  UpgradeInProgress = UpgradeTime > 0;

  const auto& levels = *GetBackend()->HqLevel;
  MaxCredits = levels.GetTotalMaxCredits();
  // Never negative, even if the next level's total is not higher than the present one.
  AdditionalMaxCredits = std::max(levels.GetNextLevelTotalMaxCredits() - MaxCredits, 0);
  SetCreditBuffer(*construction);
  SetBoost(*construction);
  // Fills in the balances at once instead of leaving them empty until the first regular update.
  Update(0);
}

void UpgradeConstructionWindowContext::SetCreditBuffer(const constructions::ConstructionContext& construction) {
  const auto credits = construction.EntityManager->GetComponent<ConstructionCreditComponent>(ConstructionEntityId);
  // Only constructions with a credit component and an upgrade that unlocks something get these
  // values.
  if (!credits || !Upgrade.Get() || !Upgrade->UnlockedFeature.Get()) return;
  const int additional = Upgrade->UnlockedFeature->AdditionalCredits;
  // The total is the buffer after the upgrade. With 300 now and 100 more it is 400, and the shares
  // are 0.75 and 0.25.
  const auto total = static_cast<float>(credits->CreditsBuffer + additional);
  CreditBuffer = credits->CreditsBuffer;
  // Avoids a division by zero when there is no buffer before or after the upgrade.
  if (total <= 0) return;
  CreditBufferPercentage = static_cast<float>(credits->CreditsBuffer) / total;
  AdditionalCreditBufferPercentage = static_cast<float>(additional) / total;
}

void UpgradeConstructionWindowContext::SetBoost(const constructions::ConstructionContext& antenna) {
  const auto boost = antenna.EntityManager->GetComponent<decoboost::DecoBoostComponent>(ConstructionEntityId);
  if (!boost) return;
  const auto getPercentage = [&](int level) {
    const float factor = boost->CreditsGainFactor * decoboost::DecoBoostUtils::GetDecoBoostScalingFactor(antenna.TypeId, level);
    // A factor of 1 means no boost: 1.25 gives 25 percent. Rounding to the nearest keeps a float
    // just below a whole number from losing a point.
    return static_cast<int>(std::lround((factor - 1) * 100));
  };
  BoostPercentage = getPercentage(CurrentLevel);
  // Subtracts the rounded values so that the two numbers shown add up to the next level's. With
  // 12.4 and 14.6 percent they are 12 and 3, while rounding the difference of 2.2 would give 2.
  AdditionalBoostPercentage = getPercentage(TargetLevel) - BoostPercentage;
}

void UpgradeConstructionWindowContext::Update(float) {
  const auto balance = player::GetPlayerComponent<currency::CurrencyComponent>();
  // With no currency component the last known balances stay.
  if (!balance) return;
  Credits = balance->Credits;
  Emeralds = balance->EMeralds;
  TYP = balance->TYP;
  REP = balance->REP;
}

void UpgradeConstructionWindowContext::OnConfirm() {
  auto upgrade = New<UpgradeConstructionData>();
  upgrade->EntityId = ConstructionEntityId;
  auto payment = New<currency::CheckBalanceData>();
  // The upgrade request travels inside the payment and is not queued here, so the balance check
  // comes before it.
  payment->Action = NewEvent(UpgradeAction::UpgradeConstruction, upgrade);
  // Takes the costs from the upgrade context, so Upgrade must be set when the player confirms.
  payment->CreditsCost = Upgrade->Cost;
  payment->TYPCost = Upgrade->TYPCost;
  payment->REPCost = Upgrade->REPCost;
  GetEventManager()->QueueEvent(currency::CurrencyAction::CheckBalance, payment);
  Close(true);
}

void UpgradeConstructionWindowContext::OnClose() {
  Close(false);
  // Sent only on this path; OnConfirm closes the window without it.
  GetEventManager()->QueueEvent(building::BuildingContextMenuEvent::UpgradeWindowClosed);
}

void UpgradeConstructionWindowContext::OnHelpCredits() {
  shell::WindowManager::Instance->OpenWindow("HelpCredits", New<help::HelpSupportWindowContext>(), Window);
}

}  // namespace vantor::upgrading
