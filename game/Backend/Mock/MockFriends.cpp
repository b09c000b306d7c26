#include "game/Backend/Mock/MockFriends.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

void MockFriends::GetPlayersByName(const std::string& name, OnSuccess<Ptr<friends::GetAllFriendItemsResponseData>> onSuccess) {
  const auto answer = [=, this](const nlohmann::json&) {
    auto response = New<friends::GetAllFriendItemsResponseData>();
    for (const auto& player : mockBackend->GetServer()->GameData.Neighbours.Players) {
      if (player.Name.find(name) == std::string::npos) continue;
      const auto& item = response->Items.emplace_back(New<friends::ServerFriendItem>());
      item->Id = std::to_string(player.Id);
      item->Name = player.Name;
      item->Level = player.Level;
      item->HQLevel = player.HqLevel;
      item->Flag = player.Flag;
    }
    onSuccess(response);
  };
  mockBackend->Ask([] { return nullptr; }, answer, {});
}

}  // namespace vantor::backend::mock
