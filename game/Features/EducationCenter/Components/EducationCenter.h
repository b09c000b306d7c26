#pragma once
#include "engine/Graphics/ParticleSystem.h"

namespace vantor::educationcenter {

// The cinema on the HQ map: a tap on it opens its window.
class EducationCenter : public Behaviour {
 public:
  Ref<ParticleSystem> Fireworks;

  void PlayFireworksParticle() {
    if (Fireworks) Fireworks->Play();
  }
  FIELDS(EducationCenter, BASE(Behaviour), Fireworks)
};

}  // namespace vantor::educationcenter
