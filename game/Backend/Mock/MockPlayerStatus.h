#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Shop/ExchangeRates.h"

namespace vantor::backend::mock {

// An amount in each currency: a price, or a reward.
struct MockAmounts {
  int Credits = 0;
  int EMeralds = 0;
  int TYP = 0;
  int REP = 0;
};

// The player's account: its currencies, level and counters.
class MockPlayerStatus : public MockService {
 public:
  using MockService::MockService;

  // The refusal to give for each currency that the player is short of.
  struct Shortage {
    const char* Code;
    const char* Currency;
  };
  using Shortages = std::array<Shortage, 4>;
  static constexpr Shortages OrdinaryShortages{{{"2", "credits"}, {"3", "emeralds"}, {"3", "typ"}, {"3", "rep"}}};

  // Deducts the price or refuses. With useEmeralds, emeralds cover the missing credits at the shop's worst rate.
  MockAmounts Pay(const MockAmounts& price, bool useEmeralds = false, const Shortages& shortages = OrdinaryShortages);
  // Credits beyond what the HQ can hold are lost.
  void Earn(const MockAmounts& reward);
  void AddExperience(int experience);  // also handles level-ups
  int GetMaxCredits() const;
  backend::shop::ExchangeRates GetExchangeRates() const;
  float GetBoosterFactor() const;  // 1 if no booster is active
  float GetBoosterFactorAt(int64_t seconds) const;

  void AddEndpoints() override;
  void Reset() override;

 private:
  playerstatus::UserGetResponseData GetPlayer(const MockRequest& request);
  playerstatus::CountersResponseData GetCounters(const MockRequest& request);
  playerstatus::EducationInfoResponseData GetNextVideo(const MockRequest& request);
  playerstatus::EducationCenterRewardResponseData ClaimVideo(const MockRequest& request);

  MockPlayerStatusDatabase& GetData() { return server->State.PlayerStatus; }
};

}  // namespace vantor::backend::mock
