#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::analytics {

// The events that features report to analytics.
ENUM(AnalyticsEvents, UserRegistered, UserLogin, UserLogout, AutoMissionStarted, AutoMissionCompletedRegular, AutoMissionCompletedImmediate,
     AutoMissionCanceled, ConstructionStarted, ConstructionBought, ConstructionUpgraded, UnitUpgraded, RequestNewEvent, TrackFeature,
     TrackVirtualGoodsItemPurchase, TrackGameEvent = 15)

// Milestones, which go to a service of their own.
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

CARRIES(AnalyticsEvents::AutoMissionStarted, std::string)  // the mission's type
CARRIES(AnalyticsEvents::AutoMissionCompletedRegular, std::string)
CARRIES(AnalyticsEvents::AutoMissionCompletedImmediate, std::string)
CARRIES(AnalyticsEvents::AutoMissionCanceled, std::string)
CARRIES(AnalyticsEvents::ConstructionStarted, std::string)  // type id
CARRIES(AnalyticsEvents::ConstructionBought, Ptr<AnalyticsConstructionBoughtData>)
CARRIES(AnalyticsEvents::ConstructionUpgraded, Ptr<AnalyticsUpgradeData>)
CARRIES(AnalyticsEvents::UnitUpgraded, Ptr<AnalyticsUpgradeData>)
CARRIES(AnalyticsEvents::TrackFeature, Ptr<AnalyticsFeature>)
CARRIES(AnalyticsEvents::TrackGameEvent, Ptr<AnalyticsGameEvent>)

}  // namespace vantor::analytics
