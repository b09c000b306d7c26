#pragma once
#include "game/Shell/Loading/LoadingSequence.h"

namespace vantor::shell {

// The account and the client, once at the start.
class LoadingSequenceGameInit : public LoadingSequence {
 public:
  LoadingSequenceGameInit();

 protected:
  void Finish() override;
};

// The HQ, with the server's state of every feature.
class LoadingSequenceRescueBase : public LoadingSequence {
 public:
  LoadingSequenceRescueBase();
  void Init(const Ptr<core::EventManager>& eventManager) override;

 protected:
  void Finish() override;
};

class LoadingSequenceTutorial : public LoadingSequence {
 public:
  LoadingSequenceTutorial();

 protected:
  void Finish() override;
};

// An operation, in its scene.
class LoadingSequenceRealTimeEvent : public LoadingSequence {
 public:
  LoadingSequenceRealTimeEvent();

 protected:
  void Finish() override;
};

// The HQ again, after an operation.
class LoadingSequenceBackToHQ : public LoadingSequence {
 public:
  LoadingSequenceBackToHQ();

 protected:
  void Finish() override;
};

}  // namespace vantor::shell
