#include "game/Backend/Mock/MockFriends.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

void MockFriends::GetPlayersByName(const std::string& name, OnSuccess<Ptr<friends::GetAllFriendItemsResponseData>> onSuccess) {
  const auto answer = [=, this](const nlohmann::json&) {
    const auto server = mockBackend->GetServer();
    const auto toLower = [](unsigned char letter) { return std::tolower(letter); };
    auto response = New<friends::GetAllFriendItemsResponseData>();
    for (const auto& player : server->GameData.Neighbours.Players) {
      if (!name.empty() && std::ranges::search(player.Name, name, {}, toLower, toLower).empty()) continue;
      const auto& item = response->Items.emplace_back(New<friends::ServerFriendItem>());
      item->Id = std::to_string(player.Id);
      item->Name = player.Name;
      item->Level = player.Level;
      item->HQLevel = player.HqLevel;
      item->Flag = player.Flag;
      if (const auto syndicate = server->FindSyndicateOf(player.Id)) {
        item->Title = syndicate->Title;
        item->Emblem = std::to_string(syndicate->IconId);
      }
    }
    onSuccess(response);
  };
  mockBackend->Ask([] { return nullptr; }, answer, {});
}

}  // namespace vantor::backend::mock
