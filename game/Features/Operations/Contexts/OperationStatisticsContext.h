#pragma once
#include "engine/Binding/Context.h"
#include "game/Backend/Data/OperationTypes.h"

namespace vantor::backend::realtimeoperations {
struct ServerFinishedRealTimeEventType;
}

namespace vantor::operations {

// How many events of one type the player has finished.
struct FinishedRealTimeEventTypeContext : Context {
  using EventType = backend::realtimeoperations::RealTimeEventType;

  Property<EventType> Type;
  Property<std::string> TypeString;
  Property<int> Count;

  FinishedRealTimeEventTypeContext() = default;
  FinishedRealTimeEventTypeContext(EventType type, int count) : Type(type), TypeString(ToName(type)), Count(count) {}
  FIELDS(FinishedRealTimeEventTypeContext, BASE(Context), Type, TypeString, Count)
};

// What a player has won, as the operation map and profiles show it.
class OperationStatisticsContext : public Context {
 public:
  static constexpr int MaxNumberOfObjectives = 18;  // the places of the shown table

  Property<int> FinishedEventsCount;
  Collection<Ptr<FinishedRealTimeEventTypeContext>> FinishedEventTypes;  // fills the table with empty places
  Property<int> TotalBronzeMedals, TotalSilverMedals, TotalGoldMedals, TotalPlatinMedals, TotalDiamondMedals;  // only in profiles

  void SetFinishedTypes(const std::vector<Ptr<backend::realtimeoperations::ServerFinishedRealTimeEventType>>& types);
  void AddFinished(backend::realtimeoperations::RealTimeEventType type);

  FIELDS(OperationStatisticsContext, BASE(Context), FinishedEventsCount, FinishedEventTypes, TotalBronzeMedals, TotalSilverMedals,
         TotalGoldMedals, TotalPlatinMedals, TotalDiamondMedals)
};

}  // namespace vantor::operations
