#include "game/Backend/Mock/MockBackendBehaviour.h"

#include "engine/Scene/Time.h"
#include "game/Core/Saving.h"

namespace vantor::backend::mock {

void MockBackendBehaviour::OnUpdate() {
  if (!backend) return;
  backend->Latency = Latency;
  backend->MockResponse = MockResponse;
  backend->Update(Time::FrameTime());
}

// Requests from the last frame have not been handled yet.
void MockBackendBehaviour::OnDestroy() {
  try {
    if (backend) backend->GetServer()->Save();
  } catch (const std::exception& error) {
    core::Saving::ReportFailure(error);
  }
}

}  // namespace vantor::backend::mock
