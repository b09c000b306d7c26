#pragma once
#include "game/Backend/Cheats/ServerCheats.h"
#include "game/Backend/Mock/MockBackend.h"

namespace vantor::backend::mock {

// Grants the developers' cheats.
class MockCheats : public cheats::ServerCheats {
 public:
  explicit MockCheats(MockBackend* backend) : ServerCheats(backend), mockBackend(backend) {}

  void AddCredits(int amount, OnSuccess<Ptr<cheats::AddCreditsResponseData>> onSuccess, OnError onError) override;
  void AddEmeralds(int amount, OnSuccess<Ptr<cheats::AddEmeraldsResponseData>> onSuccess, OnError onError) override;
  void AddXP(int amount, OnSuccess<Ptr<cheats::AddXPResponseData>> onSuccess, OnError onError) override;

 private:
  template <class Answer>
  void Give(std::function<void(MockServer&)> give, OnSuccess<Ptr<Answer>> onSuccess, OnError onError);

  Ref<MockBackend> mockBackend;
};

}  // namespace vantor::backend::mock
