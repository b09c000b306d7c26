#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class MissingPersonComponent;

// The rescue dog sniffs at a search spot until it finds what is hidden there, or finds it to be a false lead.
class ActionTrack : public Action {
 public:
  ActionTrack(const Ptr<VantorGameObject>& dog, ActionInsertMode mode);

  float TrackTime = 0;  // seconds

  void Init(const Ptr<MissingPersonComponent>& spot);

  void CancelAction() override { Release(); }
  void DeleteAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { Release(); }

 private:
  void Announce(const MissingPersonComponent& spot) const;
  void Release();
};

}  // namespace vantor::realtimeoperations
