#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::educationcenter {

ENUM(EducationCenterEvent, ClaimAdReward, EMeraldsAdded, Open, Close, Appear, HarborAppear, Appeared, UpdateInfos, SetEducationInfos,
     IsVideoAvailable, SetAdvertisingWatched, SaveAdvertisingWatched, SetAdvertisingProvider)

struct EducationNextVideoInfoData : Object {
  int EMeralds = 0;
  int ETA = 0;  // seconds until it can be watched
};

CARRIES(EducationCenterEvent::EMeraldsAdded, int)
CARRIES(EducationCenterEvent::Appear, int)            // the player's level
CARRIES(EducationCenterEvent::Appeared, std::string)  // its model; empty while it is only a site
CARRIES(EducationCenterEvent::SetEducationInfos, Ptr<EducationNextVideoInfoData>)
CARRIES(EducationCenterEvent::IsVideoAvailable, bool)
CARRIES(EducationCenterEvent::SetAdvertisingWatched, bool)  // a video was watched and its reward not yet taken
CARRIES(EducationCenterEvent::SaveAdvertisingWatched, bool)

}  // namespace vantor::educationcenter
