#pragma once
#include "game/Core/Vectors.h"

namespace vantor::advertising {

ENUM(AdvertisingEvent, Init, Initialized, ShowVideoAdvertisment, ShowInterstitialAdvertisment, TriggerUnlock,
     HibernateBackendRequests,  // bool
     StopRequestCoroutine, StopRetryCoroutine)

}  // namespace vantor::advertising
