#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Backend/IBackend.h"

namespace vantor::backend {

// Owns and updates one backend.
class BackendImplementationBehaviour : public Behaviour {
 public:
  virtual bool Reaches(const std::string& server) const = 0;  // server is an address, or empty for offline play
  virtual void Init() = 0;                                    // creates a fresh backend
  virtual Ptr<IBackend> GetBackend() const = 0;               // null before Init

  int GetExecutionOrder() const override { return -110; }  // before the game's step, so that it sees this frame's responses
  FIELDS(BackendImplementationBehaviour, BASE(Behaviour))
};

}  // namespace vantor::backend
