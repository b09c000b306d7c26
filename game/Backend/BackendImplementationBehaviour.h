#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Backend/IBackend.h"

namespace vantor::backend {

// Keeps one way to a server going.
class BackendImplementationBehaviour : public Behaviour {
 public:
  virtual bool Reaches(const std::string& server) const = 0;  // an address; empty for play without a server
  virtual void Init() = 0;                                    // begins anew
  virtual Ptr<IBackend> GetBackend() const = 0;               // none before Init

  int GetExecutionOrder() const override { return -110; }  // the game's step finds the frame's answers
  FIELDS(BackendImplementationBehaviour, BASE(Behaviour))
};

}  // namespace vantor::backend
