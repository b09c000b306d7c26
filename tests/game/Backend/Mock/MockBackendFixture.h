#pragma once
#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockBackend.h"
#include "tests/Support/TemporaryFolder.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::tests {

// A device on which somebody plays without a server.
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
    backend = New<backend::mock::MockBackend>();
  }
  backend::mock::MockState& State() { return backend->GetServer()->State; }

  TemporaryFolder folder;
  Ptr<backend::mock::MockBackend> backend = New<backend::mock::MockBackend>();
};

}  // namespace vantor::tests
