#pragma once
#include "game/Audio/AudioUtils.h"

namespace vantor::audio {

// Plays a named sound when the widget on its object is clicked.
class PlayClipOnClick : public Behaviour {
 public:
  std::string Clip;

  void OnClick() { AudioUtils::OnPlaySound(Clip); }
  FIELDS(PlayClipOnClick, BASE(Behaviour), Clip, OnClick)
};

}  // namespace vantor::audio
