#include "game/Audio/AudioSourceObjectManager.h"

#include "engine/Scene/SceneFile.h"
#include "engine/Storage/Resources.h"
#include "game/Audio/CooldownSoundComponent.h"
#include "game/Audio/FadeComponents.h"
#include "game/Audio/RandomPitchComponent.h"

namespace vantor::audio {

// Searched in this order.
static const std::array<std::string, 5> folders = {"Squad/", "RTO/", "SFX/", "Voices/", "Ambiente/"};

// Most sounds need nothing but their recipe, which also says how they are played.
static Ptr<SceneObject> BuildPrefab(const std::string& clip) {
  const SoundRecipe& recipe = *AudioClip::Find(clip)->GetRecipe();
  auto prefab = New<SceneObject>();
  auto source = prefab->Add<AudioSource>();
  source->Clip = clip;
  source->Loop = recipe.IsLooping;
  source->Spatial = !recipe.IsStereo;
  if (recipe.CoolDown > 0) prefab->Add<CooldownSoundComponent>()->coolDownTime = recipe.CoolDown;
  if (recipe.PitchRange > 0) {
    auto randomPitch = prefab->Add<RandomPitchComponent>();
    randomPitch->minPitchValue = 1 - recipe.PitchRange;
    randomPitch->maxPitchValue = 1 + recipe.PitchRange;
  }
  if (recipe.IsLooping) {
    prefab->Add<FadeInComponent>();
    prefab->Add<FadeOutComponent>();
  }
  return prefab;
}

static Ptr<SceneObject> LoadPrefab(const std::string& sound) {
  for (const auto& folder : folders) {
    if (Resources::Exists("templates/Audio/" + folder + sound)) return SceneFile::BuildTemplate("Audio/" + folder + sound);
    if (AudioClip::Find(folder + sound)) return BuildPrefab(folder + sound);
  }
  return nullptr;
}

AudioSourceObjectManager& AudioSourceObjectManager::Instance() {
  static AudioSourceObjectManager manager;
  return manager;
}

Ptr<AudioSourceObject> AudioSourceObjectManager::PlayAndAddSoundOnObject(const Ptr<SceneObject>& parent, const std::string& sound) {
  const auto prefab = FindPrefab(sound);
  if (!prefab || CheckIsSoundInCoolDown(sound) || !parent->IsActive()) return nullptr;
  const auto object = prefab->Copy(parent);
  object->Name = sound;
  const auto audioSourceObject = object->Add<AudioSourceObject>();
  audioSourceObjects.push_back(audioSourceObject);
  return audioSourceObject;
}

Ptr<SceneObject> AudioSourceObjectManager::FindPrefab(const std::string& sound) {
  auto& prefab = audioSourcePrefabs[sound];
  if (!prefab) prefab = LoadPrefab(sound);
  if (!prefab) Console::Warn("Can't find prefab " + sound + "please make sure you the correct spelling.");
  return prefab;
}

bool AudioSourceObjectManager::CheckIsSoundInCoolDown(const std::string& sound) {
  std::erase_if(audioSourceObjects, [](const auto& object) { return !object; });
  const auto first = std::ranges::find_if(audioSourceObjects, [&](const auto& object) { return object->GetName() == sound; });
  return first != audioSourceObjects.end() && (*first)->IsCoolDownRunning();
}

void AudioSourceObjectManager::FadeOutAndDestroyAudiSourceObject(const Ptr<AudioSourceObject>& audioSourceObject) {
  if (!audioSourceObject || audioSourceObject->IsGone()) return;
  if (const auto fadeOut = audioSourceObject->GetObject().Get<FadeOutComponent>())
    fadeOut->StartFadeOut();
  else
    audioSourceObject->GetObject().DestroyNow();
}

}  // namespace vantor::audio
