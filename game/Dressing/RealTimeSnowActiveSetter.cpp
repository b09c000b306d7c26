#include "game/Dressing/RealTimeSnowActiveSetter.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::dressing {

void RealTimeSnowActiveSetter::Init() { Listen(operations::RealTimeOperationEvent::InitCamera, &RealTimeSnowActiveSetter::OnInitCamera); }

void RealTimeSnowActiveSetter::OnInitCamera() {
  const auto& map = shell::GameContextBehaviour::Instance->GetGameRootContext()->RealTime->MapName.Get();
  Target->SetActive((std::ranges::count(SnowMaps, map) > 0) != Invert);
}

}  // namespace vantor::dressing
