#pragma once
#include "game/Audio/AudioUtils.h"

namespace vantor::audio {

// Plays a named sound each time its object is switched on.
class PlayClipOnEnable : public Behaviour {
 public:
  std::string Clip;

  void OnEnable() override { AudioUtils::OnPlaySound(Clip); }
  FIELDS(PlayClipOnEnable, BASE(Behaviour), Clip)
};

}  // namespace vantor::audio
