#include "game/Features/Shop/Systems/ShopPurchases.h"

#include "game/Backend/Shop/IBackendShop.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Contexts/ShopWindowContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Features/Shop/Utils/SpecialDepotPlacement.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::shop {

using backend::MessageErrorCodes;
using currency::ConfirmEmeraldsActionContext;
using currency::CurrencyAction;
using currency::CurrencyComponent;
using inventory::InventoryAction;
using tutorial::TutorialEvent;

void ShopPurchases::Init() {
  Listen(ui::MenuBarUIEvent::ShopButtonClicked, &ShopPurchases::OnShopButtonClicked);
  Listen(ShopUIEvent::ShopItemClicked, &ShopPurchases::OnShopItemClicked);
  Listen(constructions::ConstructionEvent::ConsecutiveDecorationPlaced, &ShopPurchases::OnConsecutiveDecorationPlaced);
  Listen(ShopAction::PlaceStoredItem, &ShopPurchases::OnPlaceStoredItem);
  Listen(ShopAction::ConfirmEmeraldsUsage, &ShopPurchases::OnConfirmEmeraldsUsage);
  Listen(ShopAction::BuyItemWithEMeralds, &ShopPurchases::OnBuyItemWithEMeralds);
  Listen(hqlevel::HqLevelEvent::MaxCreditsUpdated, &ShopPurchases::OnMaxCreditsUpdated);
  Listen(positioning::PositioningAction::StartPositioning, &ShopPurchases::OnStartPositioning);
  Listen(ShopAction::ChargeGiveAway, &ShopPurchases::OnChargeGiveAway);
  Listen(ShopAction::BuyRepeatWithREP, &ShopPurchases::OnBuyRepeatWithREP);
}

void ShopPurchases::OnShopButtonClicked() {
  EventManager->FireImmediately(TutorialEvent::BuildingMenuOpened);
  ShopWindowContext::OpenOverview();
}

void ShopPurchases::OnShopItemClicked(const Ptr<ShopItemClickedData>& click) {
  const auto typeId = constructions::GetTypeId(*EntityManager, click->EntityId);
  Logger(this).LogDebug("[ShopPurchases.OnShopItemClicked] <{0}> {1}", click->EntityId, typeId);
  if (TypeIdComparator::IsConsecutiveDecoration(typeId)) return PlacePiece(typeId, std::nullopt);
  if (!TutorialState::Allows(Gate::Shop)) AnnounceTutorialDepot(typeId);

  const auto category = EntityManager->GetComponent<ItemCategoryComponent>(click->EntityId)->Category;
  if (category == ShopItemCategory::Building || category == ShopItemCategory::Decoration)
    StartPlacing(click->EntityId, typeId, std::nullopt);
  else
    AskToBuy(click->EntityId, typeId, category);
}

// --- Constructions

void ShopPurchases::OnConsecutiveDecorationPlaced(const Ptr<constructions::ConsecutiveDecorationData>& data) {
  PlacePiece(data->TypeId, data->Position);
}

// Stored pieces of a row are used up before one is bought.
void ShopPurchases::PlacePiece(const std::string& typeId, std::optional<Vector2I> startPosition) {
  const auto stored = inventory::InventorySystem::Instance->FindStored(typeId);
  if (stored.Amount > 0) return PlaceStored(stored.EntityId, startPosition);
  StartPlacing(BaseSystem->GetShopItemEntityIdByTypeId(typeId), typeId, startPosition);
}

void ShopPurchases::PlaceStored(int entityId, std::optional<Vector2I> startPosition) {
  const auto typeId = constructions::GetTypeId(*EntityManager, entityId);
  auto placing = New<positioning::StartPositioningData>();
  placing->TypeId = typeId;
  placing->Level = EntityManager->GetComponent<inventory::InventoryItemComponent>(entityId)->Level;
  std::tie(placing->StartPosition, placing->StartRotation) =
      SpecialDepotPlacement::GetStartPositionAndRotation(*EventManager, startPosition, GridRotation::South, typeId);
  placing->IsAnywhere = !startPosition;
  placing->ShowConsecutiveDecorationData = TypeIdComparator::IsConsecutiveDecoration(typeId);
  placing->CreateAction = [entityId](Vector2I position, GridRotation rotation) {
    auto place = New<inventory::PlaceData>();
    place->EntityId = entityId;
    place->Position = position;
    place->Rotation = rotation;
    return NewEvent(InventoryAction::Place, place);
  };
  placing->AbortAction = [entityId] { return NewEvent(InventoryAction::AbortPlace, entityId); };
  EventManager->QueueEvent(positioning::PositioningAction::StartPositioning, placing);
  EventManager->QueueEvent(ShopAction::CloseShop);
}

void ShopPurchases::AnnounceTutorialDepot(const std::string& typeId) {
  static const std::map<std::string, std::pair<EventWith<>, glm::vec3>> depots{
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
static Ptr<GameEvent> CreateBuildConstructionGameEvent(const std::string& typeId, const CurrencyComponent& price, int credits,
                                                       Vector2I position, GridRotation rotation) {
  auto construction = New<building::BuildConstructionData>();
  construction->TypeId = typeId;
  construction->Position = position;
  construction->Rotation = rotation;
  const auto build = NewEvent(building::BuildAction::BuildConstruction, construction);

  if (price.EMeralds > 0) {
    auto question = New<currency::UseEmeraldsData>();
    question->Action = build;
    question->Emeralds = price.EMeralds;
    question->TypeId = typeId;
    return NewEvent(ShopAction::ConfirmEmeraldsUsage, question);
  }
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = build;
  payment->CreditsCost = credits;
  payment->TYPCost = price.TYP;
  payment->REPCost = price.REP;
  return NewEvent(CurrencyAction::CheckBalance, payment);
}

void ShopPurchases::StartPlacing(int entityId, const std::string& typeId, std::optional<Vector2I> startPosition) {
  constexpr float secondsUntilShopCloses = .5f;
  core::StopwatchSystem::Go("Place building from shop");
  EventManager->FireImmediately(building::BuildingContextMenuEvent::OnBuildAbort);

  const auto price = EntityManager->GetComponent<CurrencyComponent>(entityId);
  const auto inflation = EntityManager->GetComponent<InflationComponent>(entityId);
  inflation->InventoryItemsAmount = inventory::InventorySystem::Instance->FindStored(typeId).Amount;  // a row has just used the last one
  const int credits = GetCreditsPrice(*price, inflation, false);
  auto placing = New<positioning::StartPositioningData>();
  placing->TypeId = typeId;
  std::tie(placing->StartPosition, placing->StartRotation) =
      SpecialDepotPlacement::GetStartPositionAndRotation(*EventManager, startPosition, GridRotation::South, typeId);
  placing->IsAnywhere = !startPosition;
  placing->CreditsCost = credits;
  placing->EmeraldCost = price->EMeralds;
  placing->TYPCost = price->TYP;
  placing->REPCost = price->REP;
  placing->ShowConsecutiveDecorationData = TypeIdComparator::IsConsecutiveDecoration(typeId);
  placing->CreateAction = [=](Vector2I position, GridRotation rotation) {
    return CreateBuildConstructionGameEvent(typeId, *price, credits, position, rotation);
  };
  if (chosen) return void(*chosen = *placing);  // a pause holds it back, and the last choice counts
  chosen = placing;
  if (startPosition)  // a row goes on as soon as its last piece has taken its ground
    EventManager->QueueEvent(positioning::PositioningAction::StartPositioning, placing);
  else
    EventManager->FireDelayed(secondsUntilShopCloses, positioning::PositioningAction::StartPositioning, placing);
}

void ShopPurchases::OnStartPositioning(const Ptr<positioning::StartPositioningData>& placing) {
  if (placing == chosen) chosen = nullptr;
}

// --- Emeralds

// Unlike the standard question, this one takes the emeralds off the balance at once.
static Ptr<shell::Window> AskForEmeralds(const Ptr<ConfirmEmeraldsActionContext>& question, const Ptr<GameEvent>& action) {
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = action;
  return question->Ask(payment);
}

void ShopPurchases::OnConfirmEmeraldsUsage(const Ptr<currency::UseEmeraldsData>& data) {
  auto question = New<ConfirmEmeraldsActionContext>();
  question->Question = "ConfirmEmeraldsAction.ShopItem.Question";
  question->Emeralds = data->Emeralds;
  if (!data->TypeId.empty()) {
    question->Name = ShopItemTextConverter::GetShopItemName(data->TypeId);
    question->Picture = ShopItemTextConverter::GetShopItemCombinedSpriteName(data->TypeId);
  }
  AskForEmeralds(question, data->Action);
}

void ShopPurchases::AskToBuy(int entityId, const std::string& typeId, ShopItemCategory category) {
  const int emeralds = EntityManager->GetComponent<CurrencyComponent>(entityId)->EMeralds;
  if (emeralds < 1) return;
  const char* goods = category == ShopItemCategory::Consumable ? "Booster" : TypeIdComparator::IsREPPackage(typeId) ? "REP" : "Credits";
  const auto key = std::string("ConfirmEmeraldsAction.Buy") + goods;
  const auto view = EntityManager->GetComponent<ItemViewComponent>(entityId);
  auto question = New<ConfirmEmeraldsActionContext>();
  question->Title = key + ".Title";
  question->Question = key + ".Description";
  question->Name = view->Name;
  question->Picture = view->SpriteName;
  question->Emeralds = emeralds;
  if (category == ShopItemCategory::Currency) {
    const auto pack = EntityManager->GetComponent<ShopCreditsComponent>(entityId);
    question->Name = ShopItemTextConverter::GetPackName(pack->FixedCredits, pack->REP);
    question->Details = "Shop." + typeId + ".Description";
  } else if (TypeIdComparator::IsSpecialUnit(typeId)) {
    question->Details = std::to_string(EntityManager->GetComponent<BoosterComponent>(entityId)->NumberOfEvents) + " Shop.Flights";
  } else {
    const auto booster = EntityManager->GetComponent<BoosterComponent>(entityId);
    question->Details = core::LocalizationFormatter::Unchanged(ShopItemTextConverter::DescribeBooster(*booster));
  }
  const auto window = AskForEmeralds(question, NewEvent(ShopAction::BuyItemWithEMeralds, entityId));
  if (category == ShopItemCategory::Currency) packQuestion = window;
}

// The packs have new prices.
void ShopPurchases::OnMaxCreditsUpdated() {
  if (packQuestion) shell::WindowManager::Instance->CloseWindow(packQuestion.Lock(), false);
}

void ShopPurchases::OnBuyItemWithEMeralds(int entityId) {
  const auto typeId = constructions::GetTypeId(*EntityManager, entityId);
  const auto category = EntityManager->GetComponent<ItemCategoryComponent>(entityId)->Category;
  const bool isCurrency = category == ShopItemCategory::Currency;
  if (!isCurrency && category != ShopItemCategory::Consumable) return;
  if (isCurrency) EventManager->FireImmediately(ShopEvent::WaitingForCurrencyPurchaseServerResponse);
  auto& shop = *BaseSystem->Backend->Shop;
  const bool isCharge = !isCurrency && EntityManager->GetComponent<BoosterComponent>(entityId)->Target == ChargeTarget;
  const int price = EntityManager->GetComponent<CurrencyComponent>(entityId)->EMeralds;
  const backend::Deed purchase{
      .Name = "buy " + typeId,
      .ErrorCode = MessageErrorCodes::BACKEND_SHOP_BUY,
      .Refusals = {{backend::shop::IBackendShop::PriceIsHigher, backend::Deed::Dearer},
                   {"3", backend::Deed::NotAffordable},
                   {"4", "Shop.LockReason.TooMuchCredits"}},
      .Undo = Guarded(this, [this] { EventManager->QueueEvent(ShopEvent::CurrencyPurchaseServerResponseReceived); }),
      .MayOverlap = true,
      .IsPaid = true};
  if (isCurrency)
    BaseSystem->Do(
        purchase, [&](const auto& onDone, const auto& onError) { shop.BuyCurrency(typeId, price, onDone, onError); },
        Guarded(this, [this](const auto& answer) { OnBoughtCurrency(answer); }));
  else
    BaseSystem->Do(
        purchase, [&](const auto& onDone, const auto& onError) { shop.BuyBooster(typeId, onDone, onError, isCharge); },
        Guarded(this, [this](const auto& answer) { OnBoughtBooster(answer); }));
}

void ShopPurchases::OnBoughtCurrency(const Ptr<backend::shop::ShopBuyCurrencyReponseData>& answer) {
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

void ShopPurchases::OnBoughtBooster(const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer) {
  ReportBooster(true, answer);
  const int entityId = BaseSystem->GetShopItemEntityIdByTypeId(answer->TypeId);
  if (!entityId) return;
  analytics::TrackGameEvent(*EventManager, "shop.booster.purchase",
                            {{"name", answer->TypeId}, {"emeralds", EntityManager->GetComponent<CurrencyComponent>(entityId)->EMeralds}});
}

void ShopPurchases::ReportBooster(bool playAudio, const Ptr<backend::shop::ShopBuyBoosterResponseData>& answer) {
  auto booster = New<BoosterBoughtData>();
  booster->ItemId = answer->ItemId;
  booster->TypeId = answer->TypeId;
  booster->Amount = answer->Available;
  booster->PlayAudio = playAudio;
  EventManager->QueueEvent(ShopEvent::BoosterBought, booster);
}

// --- What other features book through the shop

void ShopPurchases::OnChargeGiveAway(const std::string& typeId) {
  if (typeId.empty()) return;
  BaseSystem->Do(
      {.Name = "give " + typeId, .ErrorCode = MessageErrorCodes::BACKEND_SHOP_BUY, .Explain = nullptr},
      [&](const auto& onDone, const auto& onError) { BaseSystem->Backend->Shop->BuyBooster(typeId, onDone, onError, true); },
      Guarded(this, [this](const auto& answer) { ReportBooster(false, answer); }));
}

void ShopPurchases::OnBuyRepeatWithREP(int rep) {
  BaseSystem->Do(
      {.Name = "pay for a replay", .ErrorCode = MessageErrorCodes::BACKEND_SHOP_SPEND, .Explain = nullptr, .IsPaid = true},
      [&](const auto& onDone, const auto& onError) { BaseSystem->Backend->Shop->SpendREP("BuyRepeat", "", rep, onDone, onError); },
      Guarded(this, [this](const auto&...) { OnBuyRepeatSuccess(); }));
}

void ShopPurchases::OnBuyRepeatSuccess() {
  EventManager->QueueEvent(player::PlayerAction::UpdateCredits, New<currency::UpdateBalanceData>(currency::UpdateReason::ReplayEvent));
}

}  // namespace vantor::shop
