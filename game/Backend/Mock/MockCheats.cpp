#include "game/Backend/Mock/MockCheats.h"

#include <nlohmann/json.hpp>

#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

template <class Answer>
void MockCheats::Give(std::function<void(MockServer&)> give, OnSuccess<Ptr<Answer>> onSuccess, OnError onError) {
  const auto ask = [=, this] {
    give(*mockBackend->GetServer());
    return nullptr;
  };
  mockBackend->Ask(ask, [=](const nlohmann::json&) { onSuccess(New<Answer>()); }, onError);
}

static void AddTo(int& balance, int amount) { balance = static_cast<int>(std::clamp<int64_t>(int64_t{balance} + amount, 0, INT_MAX)); }

void MockCheats::AddCredits(int amount, OnSuccess<Ptr<cheats::AddCreditsResponseData>> onSuccess, OnError onError) {
  Give([=](MockServer& server) { AddTo(server.State.PlayerStatus.Credits, amount); }, onSuccess, onError);
}

void MockCheats::AddEmeralds(int amount, OnSuccess<Ptr<cheats::AddEmeraldsResponseData>> onSuccess, OnError onError) {
  Give([=](MockServer& server) { AddTo(server.State.PlayerStatus.EMeralds, amount); }, onSuccess, onError);
}

void MockCheats::AddXP(int amount, OnSuccess<Ptr<cheats::AddXPResponseData>> onSuccess, OnError onError) {
  Give([=](MockServer& server) { server.PlayerStatus->AddExperience(amount); }, onSuccess, onError);
}

}  // namespace vantor::backend::mock
