#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::player {

// One counter with its value.
struct StatisticContext : Context {
  Property<std::string> TypeId;  // a Counter's name
  Property<int> Value;
  Property<bool> IsEvenListEntry;
  FIELDS(StatisticContext, BASE(Context), TypeId, Value, IsEvenListEntry)
};

class PlayerStatisticsContext : public ui::GameEntityContext {
 public:
  Collection<Ptr<StatisticContext>> Values;
  FIELDS(PlayerStatisticsContext, BASE(ui::GameEntityContext), Values)
};

}  // namespace vantor::player
