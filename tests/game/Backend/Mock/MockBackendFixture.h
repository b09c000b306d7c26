#pragma once
#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockBackend.h"
#include "tests/Support/TemporaryFolder.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

// There are no windows for messages to the player.
struct SilentBackend : backend::mock::MockBackend {
  void OnServerErrorDefault(const Ptr<backend::ErrorResponseData>&, backend::MessageErrorCodes) override {}
};

// A device that plays offline.
class MockBackendFixture : public testing::Test {
 protected:
  MockBackendFixture() { Files::Persistent() = Files(folder.Path); }

  void Wait(float seconds) {
    Time::Advance(seconds);
    backend->Update(seconds);
  }
  // The program ends without notice and is started again.
  void Kill() {
    backend = nullptr;
    backend = New<SilentBackend>();
  }
  backend::mock::MockState& State() { return backend->GetServer()->State; }

  TemporaryFolder folder;
  Ptr<SilentBackend> backend = New<SilentBackend>();
};

}  // namespace vantor::test
