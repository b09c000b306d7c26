#pragma once
#include "game/Backend/Mock/MockState.h"

namespace vantor::backend::mock {

class MockGameData;

// What decorations do for the income of other buildings. Antennas raise the rate of all in their range, the best one counts; statues
// raise what the first depot of each of their kinds can hold.
class MockDecoBoost {
 public:
  struct Factors {
    float CreditsGain = 1;
    float CreditsCapacity = 1;
  };

  MockDecoBoost(const MockGameData& gameData, const std::map<int, MockConstruction>& constructions);

  Factors GetFactors(int constructionId) const;

 private:
  std::map<int, Factors> factors;  // of all boosted buildings
};

}  // namespace vantor::backend::mock
