#pragma once
#include "game/Core/Vectors.h"

namespace vantor::educationcenter {

// Beside each value stands its data.
ENUM(EducationCenterEvent, ClaimAdReward,
     EMeraldsAdded,  // int
     Open, Close,
     Appear,  // int: the player's level
     HarborAppear,
     Appeared,  // string: its model, or nothing while only its site is there
     UpdateInfos,
     SetEducationInfos,      // EducationNextVideoInfoData
     IsVideoAvailable,       // bool
     SetAdvertisingWatched,  // bool: a video was watched and its reward not yet taken, also of the next
     SaveAdvertisingWatched, SetAdvertisingProvider)

struct EducationNextVideoInfoData : Object {
  int EMeralds = 0;
  int ETA = 0;  // seconds until it can be watched
};

}  // namespace vantor::educationcenter
