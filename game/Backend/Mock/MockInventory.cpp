#include "game/Backend/Mock/MockInventory.h"

#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::backend::mock {

void MockInventory::AddEndpoints() {
  server->Serve("hq/stock", this, &MockInventory::Store);
  server->Serve("hq/place", this, &MockInventory::Place);
  server->Serve("shop/items", this, &MockInventory::GetItems);
  server->Serve("shop/launch", this, &MockInventory::Consume);
}

void MockInventory::Reset() {
  for (const auto& item : server->GetStartingData().Items) AddItem(item.TypeId, item.Available);
}

int MockInventory::AddItem(const std::string& typeId, int uses) {
  const int id = GetData().NextItemId++;
  auto& item = GetData().Items[id];
  item.TypeId = typeId;
  item.Available = uses;
  return id;
}

bool MockInventory::Store(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  auto& constructions = server->State.Constructions.Constructions;
  const auto construction = constructions.find(id);
  if (construction == constructions.end()) throw MockRefusal("1", "No construction with id ", id, " exists.");
  const auto* type = server->GameData.FindBuilding(construction->second.TypeId);
  if (!type || !type->BaseData.AllowInventory) throw MockRefusal("2", "Construction with id ", id, " can't be stored in inventory.");
  construction->second.IsInventory = true;
  return true;
}

bool MockInventory::Place(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  auto& constructions = server->State.Constructions.Constructions;
  const auto construction = constructions.find(id);
  if (construction == constructions.end() || !construction->second.IsInventory)
    throw MockRefusal("1", "No item with id ", id, " found in inventory.");
  const auto rotation = positioning::GridRotationConversion::FromBackendString(request.GetText("r"));
  construction->second.Position = {request.GetInt("x"), request.GetInt("y")};
  construction->second.Rotation = rotation;
  construction->second.IsInventory = false;
  construction->second.CollectedAt = server->GetSeconds();  // it earned nothing while stored
  server->Constructions->CountDecorations();
  return true;
}

std::vector<inventory::ShopItemData> MockInventory::GetItems(const MockRequest&) {
  std::vector<inventory::ShopItemData> answer;
  for (const auto& [id, item] : GetData().Items) {
    auto& data = answer.emplace_back();
    data.ItemId = id;
    data.SourceIdentifier = item.TypeId;
    data.Available = item.Available;
  }
  return answer;
}

inventory::ConsumeItemResponseData MockInventory::Consume(const MockRequest& request) {
  const int id = request.GetInt("item_id");
  const auto item = GetData().Items.find(id);
  if (item == GetData().Items.end()) throw MockRefusal("1", "No item with id ", id, " found in inventory.");
  const auto* type = server->GameData.FindBooster(item->second.TypeId);
  auto& running = server->State.PlayerStatus.Booster;
  const auto now = server->GetSeconds();

  inventory::ConsumeItemResponseData answer;
  if (type && type->Target != "charge") {
    if (running.DisabledTimestamp > now) throw MockRefusal("2", "Another booster is still active.");
    running.Id = id;
    running.PlayerId = server->State.PlayerStatus.Id;
    running.BoosterIdentifier = type->Identifier;
    running.BoosterTarget = type->Target;
    running.BoosterFactor = type->BoostFactor;
    running.EnabledTimestamp = now;
    running.DisabledTimestamp = now + type->Duration;
    running.NumberOfEvents = type->NumberOfEvents;
    answer.ExpiresSeconds = type->Duration;
    answer.NumberOfEvents = type->NumberOfEvents;
  }
  answer.Available = --item->second.Available;
  if (answer.Available <= 0) GetData().Items.erase(item);
  return answer;
}

}  // namespace vantor::backend::mock
