#include "game/Features/Advertising/Systems/AdvertisingSystem.h"

#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::advertising {

void AdvertisingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(AdvertisingEvent::Init, &AdvertisingSystem::OnInit);
  Listen(AdvertisingEvent::ShowVideoAdvertisment, &AdvertisingSystem::OnShowAdvertisment);
}

void AdvertisingSystem::OnInit() { EventManager->QueueEvent(AdvertisingEvent::Initialized); }

void AdvertisingSystem::OnShowAdvertisment() {
  EventManager->QueueEvent(AdvertisingEvent::HibernateBackendRequests, true);
  auto report = New<analytics::AnalyticsGameEvent>();
  report->group = analytics::AnalyticsFeatures::EducationCenter::Video::STARTVIDEO;
  EventManager->QueueEvent(analytics::AnalyticsEvents::TrackGameEvent, report);
  shell::WindowManager::Instance->OpenWindow(shell::IntroVideoContext::WindowId, New<shell::IntroVideoContext>(), nullptr,
                                             Guarded(this, [this](const Value& wasWatched) { OnVideoClosed(wasWatched); }));
}

void AdvertisingSystem::OnVideoClosed(const Value& wasWatched) {
  EventManager->QueueEvent(AdvertisingEvent::HibernateBackendRequests, false);
  if (wasWatched.AsOr(false)) EventManager->QueueEvent(AdvertisingEvent::TriggerUnlock);
}

}  // namespace vantor::advertising
