#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::audio {

// Keeps a sound from being heard twice at once: while CoolDown is set, requests for it are refused.
class CooldownSoundComponent : public Behaviour {
 public:
  float coolDownTime = 0;  // seconds remaining
  bool useClipLength = false;
  bool CoolDown = false;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(CooldownSoundComponent, BASE(Behaviour), coolDownTime, useClipLength)
};

}  // namespace vantor::audio
