#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Audio/FadeClipOnSceneChange.h"

namespace vantor::toolbox {

// True for the Christmas version of the game.
bool IsXmas();

// Shows something only at Christmas, or only outside of it.
class XmasActiveSetter : public Behaviour {
 public:
  Ref<SceneObject> Target;
  bool ActivateOnXmas = true;

  void OnEnable() override { Target->SetActive(IsXmas() == ActivateOnXmas); }
  FIELDS(XmasActiveSetter, BASE(Behaviour), Target, ActivateOnXmas)
};

// Applies a colour theme to all models while its scene is loaded.
class XmasSceneMaterialSetter : public Behaviour {
 public:
  std::string Theme;  // a theme of the palette

  void OnWake() override;
  void OnDestroy() override;
  FIELDS(XmasSceneMaterialSetter, BASE(Behaviour), Theme)
};

// Changes the mood of a scene at Christmas.
class XmasColorGradingSetter : public Behaviour {
 public:
  Ref<SceneObject> Target;  // with a ColourGrading
  glm::vec3 Tint{1};

  void OnEnable() override;
  FIELDS(XmasColorGradingSetter, BASE(Behaviour), Target, Tint)
};

// Replaces a scene's opening music at Christmas.
class XmasAudioSetter : public Behaviour {
 public:
  Ref<audio::FadeClipOnSceneChange> FadeChanger;
  std::vector<std::string> XmasClips;

  void OnStart() override;
  FIELDS(XmasAudioSetter, BASE(Behaviour), FadeChanger, XmasClips)
};

}  // namespace vantor::toolbox
