#include "game/Backend/Mock/MockBackendBehaviour.h"

#include "engine/Scene/Time.h"

namespace vantor::backend::mock {

void MockBackendBehaviour::OnUpdate() {
  if (!backend) return;
  backend->Latency = Latency;
  backend->MockResponse = MockResponse;
  backend->Update(Time::FrameTime());
}

// What was stored in the last frame has no answer yet.
void MockBackendBehaviour::OnDestroy() {
  if (backend) backend->GetServer()->Save();
}

}  // namespace vantor::backend::mock
