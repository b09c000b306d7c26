#pragma once
#include "game/Core/EventListener.h"
#include "game/Features/Tutorial/Data/BuiltDepots.h"

namespace vantor::constructions {
struct ConstructionAddedData;
}

namespace vantor::tutorial {

// Turns what happens in the HQ into the events that the tutorial's steps wait for.
class TutorialHqWatcher : public core::EventListener {
 public:
  using EventListener::EventListener;
  void Init() override;

  const Ptr<BuiltDepots> Depots = New<BuiltDepots>();

 private:
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionFinish(int entityId);
  void OnConstructionIsAddedToExit(int entityId);
  void OnUpgradeStarted(int entityId);
  void OnConstructionUpgraded(int entityId);
  void OnResponseAllConnectedToStreet(bool areConnected);
  void OnEventCountChanged(int count);

  std::string GetTypeId(int entityId) const;
};

}  // namespace vantor::tutorial
