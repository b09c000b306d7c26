#pragma once
#include "game/Core/Vectors.h"

namespace vantor::analytics {

// What features tell the analytics. Beside each value stands its data.
ENUM(AnalyticsEvents, UserRegistered, UserLogin, UserLogout,
     AutoMissionStarted,  // string: the mission's type, also of the next three
     AutoMissionCompletedRegular, AutoMissionCompletedImmediate, AutoMissionCanceled,
     ConstructionStarted,   // string: type id
     ConstructionBought,    // AnalyticsConstructionBoughtData
     ConstructionUpgraded,  // AnalyticsUpgradeData
     UnitUpgraded,          // AnalyticsUpgradeData
     RequestNewEvent,
     TrackFeature,  // AnalyticsFeature
     TrackVirtualGoodsItemPurchase,
     TrackGameEvent = 15)  // AnalyticsGameEvent

// Milestones, which go to a service of their own. The data is the level (int), or none.
ENUM(FireBaseEvent, None, TutorialEvent1, TutorialEvent2, TutorialEvent3, TutorialComplete, Registered, HQUpgrade)

struct AnalyticsConstructionBoughtData : Object {
  std::string typeId;
  int emeraldsPaid = 0;
};

struct AnalyticsUpgradeData : Object {
  std::string typeId;
  int level = 0;
};

// The use of a feature: "visit", "visit".
struct AnalyticsFeature : Object {
  std::string group, subGroup, subSubGroup;
  int count = 0;
};

struct AnalyticsGameEvent : Object {
  std::string group;  // one of AnalyticsFeatures
  std::map<std::string, Value> dataDictionary;
};

}  // namespace vantor::analytics
