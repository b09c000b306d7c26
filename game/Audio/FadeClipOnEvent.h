#pragma once
#include "game/Audio/FadingAudioSource.h"

namespace vantor::audio {

// The music of operations.
class FadeClipOnEvent : public Behaviour {
 public:
  Ref<FadingAudioSource> AudioSource;
  std::vector<std::string> ActionLowClips, ActionHighClips;  // calm and tense
  std::string WinJingle, LoseJingle;

  void StartActionMusic(bool high);
  void StartWinJingle() { AudioSource->Change(WinJingle, false, false, true); }
  void StartLoseJingle() { AudioSource->Change(LoseJingle, false, false, true); }

  void OnStart() override;
  FIELDS(FadeClipOnEvent, BASE(Behaviour), AudioSource, ActionLowClips, ActionHighClips, WinJingle, LoseJingle)
};

}  // namespace vantor::audio
