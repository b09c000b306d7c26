#include "game/Features/DailyScore/Contexts/DailyScoreWindowContext.h"

#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"

namespace vantor::dailyscore {

DailyScoreWindowContext::DailyScoreWindowContext() : DailyScoreWindowContext(New<dailyscore::DailyScoreContext>()) {}
DailyScoreWindowContext::DailyScoreWindowContext(Ptr<dailyscore::DailyScoreContext> days) : DailyScoreContext(std::move(days)) {
  IsFullscreen = true;
}
DailyScoreWindowContext::~DailyScoreWindowContext() = default;

FIELDS_OF(DailyScoreWindowContext, BASE(QueuedWindowContext), DailyScoreContext, OnClose)

void DailyScoreWindowContext::OnClose() {
  GetEventManager()->QueueEvent(infoscreen::InfoScreenEvent::OpenInfoScreen, infoscreen::ScreenType::Start);
  Close(false);
}

}  // namespace vantor::dailyscore
