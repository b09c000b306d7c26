#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Audio/FadeClipOnSceneChange.h"

namespace vantor::dressing {

// One version of the game wears a Christmas dress.
bool IsXmas();

// Shows something only at Christmas, or only outside of it.
class XmasActiveSetter : public Behaviour {
 public:
  Ref<SceneObject> Target;
  bool ActivateOnXmas = true;

  void OnEnable() override { Target->SetActive(IsXmas() == ActivateOnXmas); }
  FIELDS(XmasActiveSetter, BASE(Behaviour), Target, ActivateOnXmas)
};

// Gives all models other colours, as long as its scene is there.
class XmasSceneMaterialSetter : public Behaviour {
 public:
  std::string Theme;  // of the palette

  void OnWake() override;
  void OnDestroy() override;
  FIELDS(XmasSceneMaterialSetter, BASE(Behaviour), Theme)
};

// Lets a scene begin with other music.
class XmasAudioSetter : public Behaviour {
 public:
  Ref<audio::FadeClipOnSceneChange> FadeChanger;
  std::vector<std::string> XmasClips;

  void OnStart() override {
    if (IsXmas()) FadeChanger->Clips = XmasClips;
  }
  FIELDS(XmasAudioSetter, BASE(Behaviour), FadeChanger, XmasClips)
};

}  // namespace vantor::dressing
