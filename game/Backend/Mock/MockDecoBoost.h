#pragma once
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Backend/Mock/MockState.h"

namespace vantor::backend::mock {

class MockGameData;

// What decorations do for the income of other buildings. Antennas raise the rate of all buildings in range, and only the best one counts.
// Statues raise the capacity of the first depot of each type they affect.
class MockDecoBoost {
 public:
  struct Factors {
    float CreditsGain = 1;
    float CreditsCapacity = 1;
  };

  using Constructions = std::map<int, MockConstruction>;
  MockDecoBoost(const MockGameData& gameData, const Constructions& constructions);

  Factors GetFactors(int constructionId) const;

 private:
  void RaiseGain(const MockGameData& gameData, const Constructions& constructions, const MockConstruction& antenna,
                 const decoboost::Boost& boost, float factor);
  void RaiseCapacity(const Constructions& constructions, const std::string& typeId, float factor);  // an empty type means all types

  std::map<int, Factors> factors;  // for each boosted building
};

}  // namespace vantor::backend::mock
