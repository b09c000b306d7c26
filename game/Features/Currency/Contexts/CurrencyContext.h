#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Shell/GameContext.h"

namespace vantor::currency {

// Opens the windows that show what the player is short of, and what he has collected.
class CurrencyContext : public GameContext {
 public:
  static constexpr const char* InsufficientCreditsWindowId = "InsufficientCredits";
  static constexpr const char* InsufficientEmeraldsWindowId = "InsufficientEmeralds";
  static constexpr const char* InsufficientTYPWindowId = "InsufficientTYP";
  static constexpr const char* InsufficientREPWindowId = "InsufficientREP";
  FIELDS(CurrencyContext, BASE(GameContext))

 protected:
  void SetEventListeners() override;

 private:
  void OnInsufficientCredits(const Ptr<InsufficientCreditsData>& shortage);
  void OnInsufficientEmeralds(const Ptr<InsufficientEmeraldsData>& shortage);
  void OnInsufficientTYP();
  void OnInsufficientREP();
  void OnCollected(const Ptr<CollectedData>& collected);
};

}  // namespace vantor::currency
