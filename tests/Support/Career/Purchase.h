#pragma once
#include <functional>
#include <string>
#include <vector>

namespace vantor::test {

// Something that the game would sell now, if the player had the credits.
struct Purchase {
  std::string Kind;
  int Price = 0;
  int Worth = 1;  // the player buys first what costs least for its worth
  std::function<void()> Make;
};

using Purchases = std::vector<Purchase>;

}  // namespace vantor::test
