#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::building {

struct BuildComponent : EntityComponent {
  int64_t FinishedTimestamp = 0;  // server time in milliseconds; 0 if nothing is built
  FIELDS(BuildComponent, BASE(EntityComponent), FinishedTimestamp)
};

// The temporary entity that represented the construction while it was positioned.
struct TempEntityIdComponent : EntityComponent {
  int EntityId = 0;
  FIELDS(TempEntityIdComponent, BASE(EntityComponent), EntityId)
};

// Marks a depot that earns credits.
struct AutoRewardComponent : EntityComponent {
  int64_t LastCollectTimestamp = 0;  // server time in seconds; 0 while unknown
  FIELDS(AutoRewardComponent, BASE(EntityComponent), LastCollectTimestamp)
};

}  // namespace vantor::building
