#include "game/Dressing/RealTimeSnowActiveSetter.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::dressing {

void RealTimeSnowActiveSetter::Init() { Listen(operations::RealTimeOperationEvent::InitCamera, &RealTimeSnowActiveSetter::OnInitCamera); }

void RealTimeSnowActiveSetter::OnInitCamera() {
  const auto& map = realtimeoperations::GameSession::Instance().Operation->OperationData->MapName;
  Target->SetActive((std::ranges::count(SnowMaps, map) > 0) != Invert);
}

}  // namespace vantor::dressing
