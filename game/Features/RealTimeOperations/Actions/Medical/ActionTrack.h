#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class MissingPersonComponent;

// The rescue dog sniffs at a search spot until it finds what is hidden there, or finds it to be a false lead.
class ActionTrack : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<MissingPersonComponent>& spot);

  void CancelAction() override { Release(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { Release(); }

 private:
  void Announce(const MissingPersonComponent& spot) const;
  void Release();
};

}  // namespace vantor::realtimeoperations
