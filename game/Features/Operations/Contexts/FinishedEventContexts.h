#pragma once
#include "engine/Binding/Context.h"
#include "game/Backend/RealTimeOperations/OperationTypes.h"

namespace vantor::operations {

// How many events the player has finished on one map.
struct FinishedRealTimeEventContext : Context {
  Property<std::string> EventType;  // the map's name
  Property<int> Count;
  FIELDS(FinishedRealTimeEventContext, BASE(Context), EventType, Count)
};

// How many events of one type the player has finished.
struct FinishedRealTimeEventTypeContext : Context {
  using EventType = backend::realtimeoperations::RealTimeEventType;

  Property<EventType> Type;
  Property<std::string> TypeString;
  Property<int> Count;
  Property<bool> Active{true}, SeasonalEvent{true};

  void SetType(EventType type) {
    Type = type;
    TypeString = ToName(type);
    SeasonalEvent = type == EventType::Oktoberfest;
  }
  FIELDS(FinishedRealTimeEventTypeContext, BASE(Context), Type, TypeString, Count, Active, SeasonalEvent)
};

}  // namespace vantor::operations
