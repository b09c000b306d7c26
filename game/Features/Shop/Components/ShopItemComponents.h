#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::shop {

// Whether an item is offered at all.
struct ShopItemVisibilityComponent : EntityComponent {
  bool Visible = true;
  FIELDS(ShopItemVisibilityComponent, BASE(EntityComponent), Visible)
};

// The pictures on a construction's card.
struct ConstructionViewComponent : EntityComponent {
  std::string SpriteName;  // a depot's vehicle
  bool IsComposedImage = false;
  FIELDS(ConstructionViewComponent, BASE(EntityComponent), SpriteName, IsComposedImage)
};

// A construction costs more credits for each one that the player has already.
struct InflationComponent : EntityComponent {
  float Inflation = 0;  // credits
  int PlacedItemsAmount = 0, InventoryItemsAmount = 0;
  FIELDS(InflationComponent, BASE(EntityComponent), Inflation, PlacedItemsAmount, InventoryItemsAmount)
};

struct BoosterComponent : EntityComponent {
  std::string Target;  // "charge": it adds uses of a special vehicle
  int NumberOfEvents = 0;
  float Duration = 0;  // minutes
  float BoostFactor = 0;
  FIELDS(BoosterComponent, BASE(EntityComponent), Target, NumberOfEvents, Duration, BoostFactor)
};

// What a pack of money holds.
struct ShopCreditsComponent : EntityComponent {
  int FixedCredits = 0;
  int PercentageCredits = 0;  // as a percentage of the player's capacity
  int REP = 0;
  FIELDS(ShopCreditsComponent, BASE(EntityComponent), FixedCredits, PercentageCredits, REP)
};

}  // namespace vantor::shop
