#pragma once
#include "game/Core/EntityManager.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}
namespace vantor::backend::shop {
struct ServerShopItem;
}
namespace vantor::currency {
struct CurrencyComponent;
}

namespace vantor::shop {

struct InflationComponent;

// The entities of the shop's catalogue.
int CreateShopItem(core::EntityManager& entities, const backend::constructiontypes::ServerConstructionType& type);
int CreateShopItem(core::EntityManager& entities, const backend::shop::ServerShopItem& article);

int GetSurcharge(const InflationComponent& inflation);  // credits for each copy that the player owns
// The credits for one more copy. One that is being positioned is counted as placed already, and must not raise its own price.
int GetCreditsPrice(const currency::CurrencyComponent& price, const Ptr<InflationComponent>& inflation, bool isBeingPositioned);

// Identifies a type in the stored list of seen items, so it must never change.
int HashTypeId(std::string_view typeId);

inline bool IsPercentagePack(std::string_view typeId) { return typeId.starts_with("VantorCPPERC"); }
inline constexpr const char* ChargeTarget = "charge";  // the target of boosters that are calls of a special vehicle

}  // namespace vantor::shop
