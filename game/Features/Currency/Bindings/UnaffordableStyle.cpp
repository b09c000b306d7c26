#include "game/Features/Currency/Bindings/UnaffordableStyle.h"

#include "engine/Binding/Conversion.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/Panel.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Data/PlayerEntity.h"

namespace vantor::currency {

bool UnaffordableStyle::IsTooMuch() const {
  static const std::map<std::string, int CurrencyComponent::*> amounts{{"Credits", &CurrencyComponent::Credits},
                                                                       {"EMeralds", &CurrencyComponent::EMeralds},
                                                                       {"TYP", &CurrencyComponent::TYP},
                                                                       {"REP", &CurrencyComponent::REP}};
  const auto owned = player::GetPlayerComponent<CurrencyComponent>();
  return owned && engine::ToNumber(GetValue()) > (*owned).*amounts.at(Currency);
}

void UnaffordableStyle::Apply() {
  if (IsTooMuch() == isApplied) return;
  isApplied = !isApplied;
  const auto label = GetObject().Get<engine::Label>();
  std::swap(Style, label ? label->Style : GetObject().Get<engine::Panel>()->Style);
  if (label) std::swap(IconTint, label->IconTint);
}

}  // namespace vantor::currency
