#include "game/Features/Inventory/Systems/InventorySystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Utils/DescribeConstruction.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Data/ShopModes.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Utils/ConsecutiveDecorationPlacement.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::inventory {

using backend::MessageErrorCodes;
using constructions::ConstructionAction;
using constructions::GetTypeId;
using shop::ShopItemCategory;
using shop::ShopItemTextConverter;

// "S_CAR_LH_FREE" gives "S_CAR_LH"
static std::string GetUnitType(const std::string& specialCarTypeId) { return specialCarTypeId.substr(0, 8); }

InventorySystem::InventorySystem() = default;
InventorySystem::~InventorySystem() = default;

void InventorySystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(constructions::ConstructionEvent::ConstructionTypesInitialized, &InventorySystem::OnConstructionTypesInitialized);
  Listen(shop::ShopEvent::ShopItemAdded, &InventorySystem::OnShopItemAdded);
  Listen(shop::ShopEvent::BoosterBought, &InventorySystem::OnBoosterBought);
  Listen(InventoryAction::Init, &InventorySystem::OnInit);
  Listen(InventoryAction::Store, &InventorySystem::OnStore);
  Listen(InventoryAction::Use, &InventorySystem::OnUse);
  Listen(InventoryAction::UseSpezialCar, &InventorySystem::OnUseSpezialCar);
  Listen(InventoryAction::Place, &InventorySystem::OnPlace);
  Listen(InventoryAction::AbortPlace, &InventorySystem::OnAbortPlace);
  Listen(InventoryAction::UpdateInventory, &InventorySystem::OnUpdateInventory);
  Listen(operations::RealTimeOperationEvent::UnitCalledBack, &InventorySystem::OnUnitCalledBack);
  Listen(operations::RealTimeEventStartStopEvent::CleanUp, &InventorySystem::OnOperationOver);
}

// --- Loading

void InventorySystem::OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data) {
  constructionTypes.assign(data->ConstructionTypes->begin(), data->ConstructionTypes->end());
}

void InventorySystem::OnShopItemAdded(int shopEntityId) {
  if (EntityManager->GetComponent<shop::ItemCategoryComponent>(shopEntityId)->Category == ShopItemCategory::Consumable)
    consumables.push_back(shopEntityId);
}

void InventorySystem::OnInit() {
  for (const auto& type : constructionTypes) AddInventoryItem(type->TypeId, type->SortIndex, false);
  for (const int article : consumables) {
    const int sortIndex = EntityManager->GetComponent<shop::SortingOrderComponent>(article)->Index;
    const int entityId = AddInventoryItem(GetTypeId(*EntityManager, article), sortIndex, true);
    *EntityManager->GetComponent<shop::BoosterComponent>(entityId) = *EntityManager->GetComponent<shop::BoosterComponent>(article);
  }
  ReadItems(true);
}

static std::string GetInventoryItemName(const std::string& typeId) {
  if (TypeIdComparator::IsBuilding(typeId) || TypeIdComparator::IsSpecialUnit(typeId))
    return ShopItemTextConverter::GetShopItemName(typeId);
  return typeId.find("EXP") != std::string::npos ? "Booster.LimitedTime" : "Decoration." + typeId + ".Name";
}

std::string InventorySystem::GetInventoryItemSpriteName(const std::string& typeId) {
  const bool isBooster = typeId.find("EXP") != std::string::npos;
  if (!isBooster && !TypeIdComparator::IsSpecialUnit(typeId)) return "Icons/deco/Icon_" + typeId;
  auto parts = Split(typeId, '_');
  parts.resize(std::min<size_t>(parts.size(), isBooster ? 2 : 4));
  std::string name = "Icons/booster/combined/Icon";
  for (const auto& part : parts) name += "_" + part;
  return name;
}

int InventorySystem::AddInventoryItem(const std::string& typeId, int sortIndex, bool isConsumable) {
  const auto blueprint = New<core::Blueprint>();
  blueprint->AddComponentTypes<shop::ItemCategoryComponent, InventoryItemComponent, shop::ItemViewComponent, ServerIdListComponent,
                               constructions::TypeComponent, shop::SortingOrderComponent, shop::BoosterComponent>();
  const bool isDecoration = TypeIdComparator::IsDecoration(typeId) && !TypeIdComparator::IsAntennaOrStatue(typeId);
  const auto category = isConsumable   ? ShopItemCategory::Consumable
                        : isDecoration ? ShopItemCategory::Decoration
                                       : ShopItemCategory::Building;
  const auto table = New<core::AttributeTable>();
  table->SetValue(AttributeKey<&constructions::TypeComponent::TypeId>(), typeId);
  table->SetValue(AttributeKey<&shop::ItemCategoryComponent::Category>(), category);
  table->SetValue(AttributeKey<&shop::ItemViewComponent::Name>(), GetInventoryItemName(typeId));
  table->SetValue(AttributeKey<&shop::ItemViewComponent::SpriteName>(), ShopItemTextConverter::GetShopItemCombinedSpriteName(typeId));
  table->SetValue(AttributeKey<&shop::SortingOrderComponent::Index>(), sortIndex);
  if (TypeIdComparator::IsSpecialUnit(typeId))
    table->SetValue(AttributeKey<&InventoryItemComponent::Category>(), InventoryItemCategory::ITEM_REALTIME);

  const auto item = New<InventoryItem>();
  item->EntityId = EntityManager->CreateEntity(blueprint, table);
  item->TypeId = typeId;
  item->IsConsumable = isConsumable;
  item->Stock = EntityManager->GetComponent<InventoryItemComponent>(item->EntityId);
  item->Ids = EntityManager->GetComponent<ServerIdListComponent>(item->EntityId);
  inventoryItems.push_back(item);
  return item->EntityId;
}

// Nobody can play without the first answer. A later one only refreshes it, and may fail.
void InventorySystem::ReadItems(bool isLoading) {
  Backend->Inventory->GetAllItems(Then(&InventorySystem::OnBackendGetAllItems, isLoading),
                                  isLoading ? Backend->DefaultError(MessageErrorCodes::BACKEND_SHOP_ITEMS) : backend::OnError());
}

void InventorySystem::OnBackendGetAllItems(bool isLoading, const Ptr<backend::inventory::GetAllItemsResponseData>& answer) {
  for (const auto& listed : answer->Items) Count(*listed);
  if (!isLoading) return;
  auto data = New<ItemsInitializedData>();
  for (const auto& item : inventoryItems) data->Items.push_back(item->EntityId);
  EventManager->QueueEvent(InventoryEvent::ItemsInitialized, data);
}

void InventorySystem::Count(const backend::inventory::ServerInventoryItem& listed) {
  const auto item = GetInventoryItemByType(listed.TypeId);
  if (!item) return Logger(this).LogWarning("No inventory item found in logic for type id {0}, but got it from backend.", listed.TypeId);
  auto& ids = item->Ids->ServerIds;
  // The list may be older than the last use of it.
  const bool isGone = item->IsConsumable ? listed.Available < 1 || usesLeft.contains(listed.ItemId) : placedIds.contains(listed.ItemId);
  if (isGone || std::ranges::find(ids, listed.ItemId) != ids.end()) return;

  ids.push_back(listed.ItemId);
  if (item->IsConsumable) usesLeft[listed.ItemId] = listed.Available;
  if (!item->IsConsumable) item->Stock->Level = listed.Level;
  ChangeAmount(*item, item->IsConsumable ? listed.Available : 1);
  if (!TypeIdComparator::IsBuilding(listed.TypeId)) return;
  Logger(this).LogDebug("[InventorySystem.OnBackendGetAllItems] remove {0} from shop as it is in inventory already.", listed.TypeId);
  EventManager->QueueEvent(shop::ShopEvent::ShopItemRemoved, listed.TypeId);
}

// --- Constructions

void InventorySystem::OnStore(int entityId) {
  Logger(this).LogInfo("Adding {0} to inventory.", entityId);
  const auto entity = "Entity " + std::to_string(entityId);
  const auto typeId = GetTypeId(*EntityManager, entityId);
  if (typeId.empty()) return Logger(this).LogWarning("{0} has no type and can't be stored.", entity);
  const auto item = GetInventoryItemByType(typeId);
  if (!item) return Logger(this).LogWarning("No inventory item to store construction type {0} in.", typeId);
  const auto construction = EntityManager->GetComponent<constructions::ConstructionComponent>(entityId);
  if (!construction) return Logger(this).LogWarning("{0} is no construction and can't be stored.", entity);
  if (construction->ConstructionId < 1) return Logger(this).LogInfo("{0} is not yet known to the server and stays.", entity);

  const int constructionId = construction->ConstructionId;
  const auto deed = "store construction " + std::to_string(constructionId);
  if (IsUnderWay(deed)) return;
  const auto shown = constructions::DescribeConstruction(*EntityManager, entityId);
  item->Stock->Level = constructions::GetLevel(*EntityManager, entityId);
  PutInStock(*item, constructionId);
  Do(
      {.Name = deed,
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_STOCK,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}},
       .Undo = [=, this] { OnStoreRefused(*item, constructionId, shown); }},
      [=, this](const auto& onDone, const auto& onError) { Backend->Inventory->StoreConstruction(constructionId, onDone, onError); },
      [=, this](const auto&) { RequestDepotCredits(*item); });
  auto removal = New<constructions::StoreConstructionData>();
  removal->EntityId = entityId;
  EventManager->QueueEvent(ConstructionAction::StoreConstruction, removal);
}

// As soon as it leaves the map: all that the player owns makes the next one dearer.
void InventorySystem::PutInStock(const InventoryItem& item, int constructionId) {
  placedIds.erase(constructionId);
  item.Ids->ServerIds.push_back(constructionId);
  ChangeAmount(item, 1);
}

// It stays on the map. The player may have placed it again already, which is refused, too, and then it must not come back into the stock.
void InventorySystem::OnStoreRefused(const InventoryItem& item, int constructionId, const Ptr<constructions::AddConstructionData>& shown) {
  if (std::erase(item.Ids->ServerIds, constructionId) > 0)
    ChangeAmount(item, -1);
  else
    placedIds.erase(constructionId);
  EventManager->QueueEvent(ConstructionAction::AddConstruction, shown);
}

void InventorySystem::OnPlace(const Ptr<PlaceData>& data) {
  const auto item = GetItemInStock(data->EntityId, "place");
  if (!item) return;
  auto& ids = item->Ids->ServerIds;
  const int constructionId = ids.front();
  ids.erase(ids.begin());
  placedIds.insert(constructionId);
  ChangeAmount(*item, -1);
  Logger(this).LogDebug("[InventorySystem.OnPlace] <{0}>", item->TypeId);
  data->TempEntityId = positioning::PositioningSystem::KeepUntilAnswered();
  shop::ConsecutiveDecorationPlacement::OfferNextPiece(*EventManager, data->Position, item->TypeId);
  const auto onRefused = [=, this](const std::string& reason) {
    backend::Deed::ShowReason(reason);
    if (!placedIds.contains(constructionId)) return;  // it could not be put away either, and is back on the map
    reason == backend::Deed::DoneElsewhere ? FindPlace(item, constructionId) : PutInStock(*item, constructionId);
  };
  const auto takeAway = [=, this] {
    EventManager->FireImmediately(positioning::PositioningEvent::ClearTemporaryPositionedObject, data->TempEntityId);
  };
  Do(
      {.Name = "place construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_PLACE,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}},
       .Explain = Then(onRefused),
       .Undo = takeAway},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->Inventory->PlaceConstruction(constructionId, data->Position, data->Rotation, onDone, onError);
      },
      [=, this](const auto& answer) { OnPlaced(*item, answer->ConstructionId, *data); });
}

// Another device may have placed it already, and then it stands there.
void InventorySystem::FindPlace(const Ptr<InventoryItem>& item, int constructionId) {
  const auto onFound = [=, this](const Ptr<backend::constructions::FindAllResponseData>& hq) {
    const auto found = hq->Constructions.find(constructionId);
    if (found == hq->Constructions.end()) return PutInStock(*item, constructionId);
    PlaceData place;
    place.Position = found->second->Position;
    place.Rotation = found->second->Rotation;
    OnPlaced(*item, constructionId, place);
  };
  const auto onError = [=, this](const auto&) { PutInStock(*item, constructionId); };
  Backend->Constructions->FindAll(Then(onFound), Then(onError), false);
}

void InventorySystem::OnPlaced(const InventoryItem& item, int constructionId, const PlaceData& place) {
  const auto construction =
      constructions::DescribeConstruction(item.TypeId, constructionId, place.Position, place.Rotation, item.Stock->Level);
  construction->IsPlacedFromInventory = true;
  construction->Configuration->SetValue(AttributeKey<&building::TempEntityIdComponent::EntityId>(), place.TempEntityId);
  EventManager->QueueEvent(ConstructionAction::AddConstruction, construction);
  RequestDepotCredits(item);
}

void InventorySystem::OnAbortPlace(int entityId) {
  const auto typeId = GetTypeId(*EntityManager, entityId);
  if (typeId.empty()) return Logger(this).LogWarning("No type found with entity id {0}", entityId);
  if (TypeIdComparator::IsBuilding(typeId) || TypeIdComparator::IsDecoration(typeId))
    EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("Package.AbortPlace"));
}

// Antennas and statues change what the depots around them earn.
void InventorySystem::RequestDepotCredits(const InventoryItem& item) {
  if (!TypeIdComparator::IsAntennaOrStatue(item.TypeId)) return;
  EventManager->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>(item.EntityId));
}

// --- Boosters and special vehicles

void InventorySystem::OnBoosterBought(const Ptr<shop::BoosterBoughtData>& data) {
  Logger(this).LogDebug("[InventorySystem.OnBoosterBought] {0}", *data);
  const auto item = GetInventoryItemByType(data->TypeId);
  if (!item) return Logger(this).LogWarning("No inventory item to add booster of type {0}.", data->TypeId);
  item->Ids->ServerIds.push_back(data->ItemId);
  usesLeft[data->ItemId] = std::max(data->Amount, 1);
  ChangeAmount(*item, usesLeft[data->ItemId]);

  auto activation = New<shop::BoosterActivationData>();
  activation->ItemId = item->EntityId;
  activation->TypeId = data->TypeId;
  EventManager->QueueEvent(player::PlayerEvent::AskForBoosterActivation, activation);
}

void InventorySystem::OnUseSpezialCar(const std::string& unitType) {
  auto item = GetInventoryItemByType(unitType + "_FREE");
  if (!item || item->Stock->Amount < 1) item = GetInventoryItemByType(unitType);
  if (!item) return Logger(this).LogWarning("No inventory item found for the special vehicle {0}.", unitType);
  EventManager->QueueEvent(InventoryAction::Use, item->EntityId);
}

void InventorySystem::OnUse(int entityId) {
  const auto item = GetItemInStock(entityId, "use");
  if (!item) return;
  if (TypeIdComparator::IsSpecialUnit(item->TypeId)) {
    TakeOne(*item);
    const auto unitType = GetUnitType(item->TypeId);
    callsUnderWay[unitType].push_back(item);
    return EventManager->QueueEvent(operations::RealTimeOperationEvent::SpecialCarCalling, unitType);
  }
  Backend->PlayerStatus->GetPlayer(Then(&InventorySystem::UseBooster, item), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_GET),
                                   true);
}

static constexpr const char* startBooster = "start a booster";
static constexpr const char* boosterAlreadyActive = "BoosterMessage.BoosterAlreadyActive";

static bool IsBoosterActive(const backend::playerstatus::UserGetResponseData& player) {
  const auto& booster = player.Boosters.ExperienceBoosterData;
  return booster && booster->EnabledTimestamp > 0 && booster->DisabledTimestamp > ServerTime::UnixTimestamp();
}

void InventorySystem::UseBooster(const Ptr<InventoryItem>& item, const Ptr<backend::playerstatus::UserGetResponseData>& player) {
  if (IsUnderWay(startBooster) || IsBoosterActive(*player))
    return WindowUtils::ShowErrorDialog("Information.Title", boosterAlreadyActive, {}, true);
  TakeOne(*item);
  ConsumeItem(item);
}

void InventorySystem::BeginCall(const std::string& unitType) {
  auto& calls = callsUnderWay[unitType];
  if (calls.empty()) return;
  callsAtWork[unitType].push_back(calls.front());
  calls.erase(calls.begin());
}

void InventorySystem::SpendCall(const std::string& unitType) {
  auto& calls = callsAtWork[unitType];
  if (calls.empty()) return;
  const auto item = calls.front();
  calls.erase(calls.begin());
  ConsumeItem(item);
}

// Free calls are taken first, so the last one is the one that was paid for.
void InventorySystem::OnUnitCalledBack(const std::string& unitType) {
  auto& calls = callsUnderWay[unitType];
  if (calls.empty()) return;
  ChangeAmount(*calls.back(), 1);
  calls.pop_back();
}

void InventorySystem::OnOperationOver() {
  for (const auto& [unitType, calls] : std::exchange(callsAtWork, {}))
    for (const auto& item : calls) ConsumeItem(item);
  for (const auto& [unitType, calls] : std::exchange(callsUnderWay, {}))
    for (const auto& item : calls) ChangeAmount(*item, 1);
}

void InventorySystem::TakeOne(const InventoryItem& item) {
  ChangeAmount(item, -1);
  auto list = New<shop::ChooseShopCategoryData>();
  list->category = ToName(ShopItemCategory::Consumable);
  list->mode = shop::ModeInventory;
  EventManager->QueueEvent(shop::ShopAction::ChooseCategory, list);
}

void InventorySystem::ConsumeItem(const Ptr<InventoryItem>& item) {
  const bool isCall = TypeIdComparator::IsSpecialUnit(item->TypeId);
  // The next call may come before the server has answered this one, and must know what is left.
  auto& ids = item->Ids->ServerIds;
  const int itemId = ids.front();
  const int left = --usesLeft[itemId];
  if (left < 1) ids.erase(ids.begin());
  const auto onRefused = [=, this](const std::string& reason) {
    if (!isCall && reason != backend::Deed::DoneElsewhere) {  // a helicopter is there already
      if (usesLeft[itemId]++ < 1) item->Ids->ServerIds.push_back(itemId);
      ChangeAmount(*item, 1);
    }
    backend::Deed::ShowReason(reason);
  };
  Do(
      {.Name = isCall ? "use item " + std::to_string(itemId) + " but for " + std::to_string(left) : startBooster,
       .ErrorCode = MessageErrorCodes::BACKEND_SHOP_LAUNCH,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}, {"2", boosterAlreadyActive}},
       .Explain = Then(onRefused)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Inventory->ConsumeItem(itemId, onDone, onError); },
      [this](const auto&) { EventManager->QueueEvent(player::PlayerAction::UpdateExperienceBoost); });
}

// --- The stock

InventorySystem::Stored InventorySystem::FindStored(const std::string& typeId) const {
  const auto item = GetInventoryItemByType(typeId);
  return item ? Stored{item->EntityId, item->Stock->Amount} : Stored();
}

void InventorySystem::ChangeAmount(const InventoryItem& item, int difference) {
  item.Stock->Amount += difference;
  EventManager->QueueEvent(InventoryEvent::AmountChanged, item.EntityId);
}

Ptr<InventorySystem::InventoryItem> InventorySystem::GetItemInStock(int entityId, const std::string& verb) const {
  const auto found = std::ranges::find(inventoryItems, entityId, [](const auto& item) { return item->EntityId; });
  if (found == inventoryItems.end())
    Logger(this).LogWarning("No inventory item found to use with entity id {0}", entityId);
  else if ((*found)->Stock->Amount < 1 || (*found)->Ids->ServerIds.empty())
    Logger(this).LogWarning("Inventory item with entity id {0} has no objects left to {1}.", entityId, verb);
  else
    return *found;
  return nullptr;
}

Ptr<InventorySystem::InventoryItem> InventorySystem::GetInventoryItemByType(const std::string& typeId) const {
  return FindExactly(GetSpecialCarTypeIdWithAmountSuffix(typeId));
}

Ptr<InventorySystem::InventoryItem> InventorySystem::FindExactly(const std::string& typeId) const {
  const auto found = std::ranges::find_if(inventoryItems, [&](const auto& item) { return item->TypeId == typeId; });
  return found == inventoryItems.end() ? nullptr : *found;
}

// All free calls of a vehicle are counted in one item, and all paid ones in another.
std::string InventorySystem::GetSpecialCarTypeIdWithAmountSuffix(const std::string& typeId) const {
  if (typeId.ends_with("_FREE_05")) return typeId.substr(0, typeId.rfind('_'));
  const auto unitType = GetUnitType(typeId);
  if (typeId.ends_with("_FREE") || (unitType != "S_CAR_LH" && unitType != "S_CAR_RH")) return typeId;
  for (const char* suffix : {"_5", "_10"})
    if (FindExactly(unitType + suffix)) return unitType + suffix;
  return typeId;
}

}  // namespace vantor::inventory
