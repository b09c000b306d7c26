#include "game/Backend/Shop/IBackendShop.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Utils/Tracking.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Contexts/ShopWindowContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Features/Shop/Utils/SpecialDepotPlacement.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::shop {

using backend::MessageErrorCodes;
using currency::CurrencyAction;
using currency::CurrencyComponent;
using tutorial::TutorialEvent;

void ShopSystem::ListenForPurchases() {
  Listen(ui::MenuBarUIEvent::ShopButtonClicked, &ShopSystem::OnShopButtonClicked);
  Listen(ShopUIEvent::ShopItemClicked, &ShopSystem::OnShopItemClicked);
  Listen(constructions::ConstructionEvent::ConsecutiveDecorationPlaced, &ShopSystem::OnConsecutiveDecorationPlaced);
  Listen(ShopAction::ConfirmEmeraldsUsage, &ShopSystem::OnConfirmEmeraldsUsage);
  Listen(ShopAction::BuyItemWithEMeralds, &ShopSystem::OnBuyItemWithEMeralds);
  Listen(ShopAction::ChargeGiveAway, &ShopSystem::OnChargeGiveAway);
  Listen(ShopAction::BuyRepeatWithREP, &ShopSystem::OnBuyRepeatWithREP);
}

void ShopSystem::OnShopButtonClicked() {
  EventManager->FireImmediately(TutorialEvent::BuildingMenuOpened);
  ShopWindowContext::OpenOverview();
}

void ShopSystem::OnShopItemClicked(const Ptr<ShopItemClickedData>& click) {
  const auto typeId = constructions::GetTypeId(*EntityManager, click->EntityId);
  Logger(this).LogDebug("[ShopSystem.OnShopItemClicked] <{0}> {1}, inventory first: {2}", click->EntityId, typeId,
                        click->CheckInventoryFirst);
  if (click->CheckInventoryFirst && TypeIdComparator::IsConsecutiveDecoration(typeId)) return CheckInventoryFirst(typeId, std::nullopt);
  if (!TutorialState::Allows(Gate::Shop)) AnnounceTutorialDepot(typeId);

  const auto category = EntityManager->GetComponent<ItemCategoryComponent>(click->EntityId)->Category;
  if (category == ShopItemCategory::Building || category == ShopItemCategory::Decoration)
    StartPlacing(click->EntityId, typeId, click->StartPosition);
  else
    AskToBuy(click->EntityId, typeId, category);
}

// --- Constructions

void ShopSystem::OnConsecutiveDecorationPlaced(const Ptr<constructions::ConsecutiveDecorationData>& data) {
  CheckInventoryFirst(data->TypeId, data->Position);
}

void ShopSystem::CheckInventoryFirst(const std::string& typeId, std::optional<Vector2I> startPosition) {
  auto data = New<CheckInventoryFirstData>();
  data->ShopEntityId = GetShopItemEntityIdByTypeId(typeId);
  data->TypeId = typeId;
  data->StartPosition = startPosition;
  EventManager->FireImmediately(ShopUIEvent::CheckInventoryFirst, data);
}

void ShopSystem::AnnounceTutorialDepot(const std::string& typeId) {
  static const std::map<std::string, std::pair<TutorialEvent, glm::vec3>> depots{
      {"B_DEPOT_F_CAR_RW", {TutorialEvent::RWDepotIsChoosed, {-24.70936f, 50, 41.92741f}}},
      {"B_DEPOT_R_CAR_NA", {TutorialEvent::NADepotIsChoosed, {-34.27677f, 50, 11.82124f}}},
      {"B_DEPOT_R_CAR_RW", {TutorialEvent::RRWDepotIsChoosed, {-29.21749f, 50, 38.65947f}}},
      {"B_DEPOT_T_CAR_AW", {TutorialEvent::AWDepotIsChoosed, {-16.44913f, 50, 23.15988f}}}};
  const auto depot = depots.find(typeId);
  if (depot == depots.end()) return;
  const auto& [event, cameraPosition] = depot->second;
  EventManager->QueueEvent(event);
  if (const auto mover = camera::EasedMovementBehaviour::FindMain()) mover->SetPosition(cameraPosition);
}

// Pays for one construction and builds it. Anything priced in emeralds costs nothing else, and is confirmed first.
static Ptr<GameEvent> CreateBuildConstructionGameEvent(const std::string& typeId, const CurrencyComponent& price,
                                                       const Ptr<InflationComponent>& inflation, Vector2I position, GridRotation rotation) {
  auto construction = New<building::BuildConstructionData>();
  construction->TypeId = typeId;
  construction->Position = position;
  construction->Rotation = rotation;
  const auto build = New<GameEvent>(building::BuildAction::BuildConstruction, construction);

  if (price.EMeralds > 0) {
    auto question = New<currency::UseEmeraldsData>();
    question->Action = build;
    question->Emeralds = price.EMeralds;
    return New<GameEvent>(ShopAction::ConfirmEmeraldsUsage, question);
  }
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = build;
  payment->CreditsCost = GetCreditsPrice(price, inflation, true);
  payment->TYPCost = price.TYP;
  payment->REPCost = price.REP;
  return New<GameEvent>(CurrencyAction::CheckBalance, payment);
}

void ShopSystem::StartPlacing(int entityId, const std::string& typeId, std::optional<Vector2I> startPosition) {
  constexpr float secondsUntilShopCloses = .5f;
  core::StopwatchSystem::Go("Place building from shop");
  EventManager->FireImmediately(building::BuildingContextMenuEvent::OnBuildAbort);

  const auto price = EntityManager->GetComponent<CurrencyComponent>(entityId);
  const auto inflation = EntityManager->GetComponent<InflationComponent>(entityId);
  auto placing = New<positioning::StartPositioningData>();
  placing->TypeId = typeId;
  std::tie(placing->StartPosition, placing->StartRotation) =
      SpecialDepotPlacement::GetStartPositionAndRotation(*EventManager, startPosition, GridRotation::South, typeId);
  placing->EmeraldCost = price->EMeralds;
  placing->TYPCost = price->TYP;
  placing->REPCost = price->REP;
  placing->ShowConsecutiveDecorationData = TypeIdComparator::IsConsecutiveDecoration(typeId);
  placing->CreateAction = [=](Vector2I position, GridRotation rotation) {
    return CreateBuildConstructionGameEvent(typeId, *price, inflation, position, rotation);
  };
  EventManager->FireDelayed(secondsUntilShopCloses, positioning::PositioningAction::StartPositioning, placing);
}

// --- Emeralds

// Unlike the standard question, this one takes the emeralds off the balance at once.
static void AskForEmeralds(const std::string& title, const std::string& question, int emeralds, const Ptr<GameEvent>& action) {
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = action;
  payment->EmeraldsCost = emeralds;

  auto window = New<currency::ConfirmEmeraldsActionContext>();
  window->Title = title;
  window->Question = question;
  window->Emeralds = emeralds;
  window->Action = New<GameEvent>(CurrencyAction::CheckBalance, payment);
  shell::WindowManager::Instance->OpenWindow(window->ConfirmEmeraldsActionWindowId, window);
}

void ShopSystem::OnConfirmEmeraldsUsage(const Ptr<currency::UseEmeraldsData>& data) {
  AskForEmeralds("ConfirmEmeraldsAction.Title", "ConfirmEmeraldsAction.ShopItem.Question", data->Emeralds, data->Action);
}

void ShopSystem::AskToBuy(int entityId, const std::string& typeId, ShopItemCategory category) {
  const int emeralds = EntityManager->GetComponent<CurrencyComponent>(entityId)->EMeralds;
  if (emeralds < 1) return;
  const char* goods = category == ShopItemCategory::Consumable ? "Booster" : TypeIdComparator::IsREPPackage(typeId) ? "REP" : "Credits";
  const auto key = std::string("ConfirmEmeraldsAction.Buy") + goods;
  AskForEmeralds(key + ".Title", key + ".Description", emeralds, New<GameEvent>(ShopAction::BuyItemWithEMeralds, entityId));
}

void ShopSystem::OnBuyItemWithEMeralds(int entityId) {
  const auto typeId = constructions::GetTypeId(*EntityManager, entityId);
  const auto category = EntityManager->GetComponent<ItemCategoryComponent>(entityId)->Category;
  const bool isCurrency = category == ShopItemCategory::Currency;
  if (!isCurrency && category != ShopItemCategory::Consumable) return;
  if (isCurrency) EventManager->FireImmediately(ShopEvent::WaitingForCurrencyPurchaseServerResponse);
  // The emeralds are already off the balance.
  const auto onError = Backend->DefaultError(MessageErrorCodes::BACKEND_SHOP_BUY);
  if (isCurrency) return Backend->Shop->BuyCurrency(typeId, Then(&ShopSystem::OnBoughtCurrency), onError);
  const bool isCharge = EntityManager->GetComponent<BoosterComponent>(entityId)->Target == ChargeTarget;
  Backend->Shop->BuyBooster(typeId, Then(&ShopSystem::OnBoughtBooster), onError, isCharge);
}

void ShopSystem::OnBoughtCurrency(const Ptr<backend::shop::ShopBuyCurrencyReponseData>& answer) {
  auto balance = New<currency::BalanceData>();
  balance->Credits = answer->NewCredits;
  balance->Emeralds = answer->NewEMeralds;
  balance->TYP = answer->NewTYP;
  balance->REP = answer->NewREP;
  balance->Reason = currency::UpdateReason::PurchasedCredits;
  EventManager->FireImmediately(CurrencyAction::SetBalance, balance);
  EventManager->QueueEvent(ShopEvent::CurrencyBought);
  EventManager->QueueEvent(ShopEvent::CurrencyPurchaseServerResponseReceived);
}

void ShopSystem::OnBoughtBooster(const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer) {
  ReportBooster(true, answer);
  const auto* item = FindItem(answer->TypeId);
  if (!item) return;
  analytics::TrackGameEvent(*EventManager, "shop.booster.purchase",
                            {{"name", item->TypeId}, {"emeralds", Get<CurrencyComponent>(*item)->EMeralds}});
}

void ShopSystem::ReportBooster(bool playAudio, const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer) {
  auto booster = New<BoosterBoughtData>();
  booster->ItemId = answer->ItemId;
  booster->TypeId = answer->TypeId;
  booster->Amount = answer->Available;
  booster->PlayAudio = playAudio;
  EventManager->QueueEvent(ShopEvent::BoosterBought, booster);
}

// --- What other features book through the shop

void ShopSystem::OnChargeGiveAway(const std::string& typeId) {
  if (typeId.empty()) return;
  Backend->Shop->BuyBooster(typeId, Then(&ShopSystem::ReportBooster, false), Backend->DefaultError(MessageErrorCodes::BACKEND_SHOP_BUY),
                            true);
}

void ShopSystem::OnBuyRepeatWithREP(int rep) {
  Backend->Shop->SpendREP("BuyRepeat", "", rep, Then(&ShopSystem::OnBuyRepeatSuccess),
                          Backend->DefaultError(MessageErrorCodes::BACKEND_SHOP_SPEND));
}

void ShopSystem::OnBuyRepeatSuccess() {
  EventManager->QueueEvent(player::PlayerAction::UpdateCredits, New<currency::UpdateBalanceData>(currency::UpdateReason::ReplayEvent));
}

}  // namespace vantor::shop
