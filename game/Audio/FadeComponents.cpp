#include "game/Audio/FadeComponents.h"

#include "engine/Scene/Time.h"

namespace vantor::audio {

static Ptr<AudioSource> FindSource(Behaviour& component) {
  auto source = component.GetObject().Get<AudioSource>();
  if (source) return source;
  Console::Error("There is no AudioSource component on " + component.GetName());
  component.Destroy();
  return nullptr;
}

void FadeInComponent::OnWake() {
  audioSource = FindSource(*this);
  if (audioSource) audioSource->Volume = startVolume;
}

void FadeInComponent::OnUpdate() {
  if (!fade || !audioSource) return;
  audioSource->Volume = std::min(1.f, audioSource->Volume + fadeSpeed * Time::UnscaledFrameTime());
  fade = audioSource->Volume < 1;
}

void FadeOutComponent::StartFadeOut() {
  audioSource = FindSource(*this);
  fade = true;
}

void FadeOutComponent::OnUpdate() {
  if (!fade || !audioSource) return;
  if (audioSource->Volume >= fadeOutThreshold) {
    audioSource->Volume -= fadeSpeed * Time::UnscaledFrameTime();
  } else {
    audioSource->Volume = 0;
    audioSource->Stop();
    fade = false;
  }
}

}  // namespace vantor::audio
