#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::currency {

// Gives its label or panel another style while the player has less than the price at the path.
class UnaffordableStyle : public engine::PathBinding {
 public:
  std::string Currency;         // of CurrencyComponent
  std::string Style, IconTint;  // the ones that are not in use; a panel has no icon

  void OnUpdate() override { Apply(); }  // the balance changes, too
  FIELDS(UnaffordableStyle, BASE(engine::PathBinding), Currency, Style, IconTint)

 protected:
  void Apply() override;

 private:
  bool IsTooMuch() const;

  bool isApplied = false;
};

}  // namespace vantor::currency
