#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::advertising {

ENUM(AdvertisingEvent, Init, Initialized, ShowVideoAdvertisment, ShowInterstitialAdvertisment, TriggerUnlock, HibernateBackendRequests,
     StopRequestCoroutine, StopRetryCoroutine)

CARRIES(AdvertisingEvent::HibernateBackendRequests, bool)

}  // namespace vantor::advertising
