#include "game/Features/Advertising/Providers/DummyAdvertisingProvider.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::advertising {

void DummyAdvertisingProvider::ShowVideoAdvertisment() {
  if (secondsUntilLoaded > 0) return WindowUtils::ShowErrorDialog("Error.Title", "Error.EducationCentre.AdNotLoaded", {}, true);
  analytics::TrackGameEvent(*eventManager, analytics::AnalyticsFeatures::EducationCenter::Video::STARTVIDEO);
  eventManager->QueueEvent(AdvertisingEvent::TriggerUnlock);
}

void DummyAdvertisingProvider::ShowInterstitialAdvertisment() {
  Logger(this).LogDebug("[DummyAdvertisingProvider.ShowInterstitialAdvertisment] called");
}

}  // namespace vantor::advertising
