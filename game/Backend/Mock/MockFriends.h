#pragma once
#include "game/Backend/Friends/ServerFriends.h"
#include "game/Backend/Mock/MockBackend.h"

namespace vantor::backend::mock {

// Here players can also be looked for by their names.
class MockFriends : public friends::ServerFriends {
 public:
  explicit MockFriends(MockBackend* backend) : ServerFriends(backend), mockBackend(backend) {}

  void GetPlayersByName(const std::string& name, OnSuccess<Ptr<friends::GetAllFriendItemsResponseData>> onSuccess) override;

 private:
  Ref<MockBackend> mockBackend;
};

}  // namespace vantor::backend::mock
