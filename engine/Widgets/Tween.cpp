#include "engine/Widgets/Tween.h"

#include "engine/Scene/Time.h"

namespace vantor::engine {

void Tween::Play() {
  elapsed = 0;
  isPlaying = true;
  Apply(GetPart());
}

void Tween::OnEnable() {
  if (PlayWhenShown) Play();
}

void Tween::OnUpdate() {
  if (!isPlaying) return;
  elapsed += Scaled ? Time::FrameTime() : Time::UnscaledFrameTime();
  isPlaying = Loop != TweenLoop::Once || elapsed < Delay + Duration;
  Apply(GetPart());
  if (!isPlaying) Finished();
}

float Tween::GetPart() const {
  float part = Duration > 0 ? std::max(elapsed - Delay, 0.f) / Duration : 1;
  if (Loop == TweenLoop::Once) part = std::min(part, 1.f);
  if (Loop == TweenLoop::Repeat) part = std::fmod(part, 1.f);
  if (Loop == TweenLoop::PingPong) part = 1 - std::abs(std::fmod(part, 2.f) - 1);
  const float rest = 1 - part;
  switch (Ease) {
    case TweenEase::Linear:
      return part;
    case TweenEase::In:
      return part * part * part;
    case TweenEase::Out:
      return 1 - rest * rest * rest;
    case TweenEase::InOut:
      return part * part * (3 - 2 * part);
    case TweenEase::Back:
      return 1 - rest * rest * (2.7f * rest - 1.7f);
  }
  return part;
}

void MoveTween::Apply(float part) {
  if (!rest) rest = GetObject().GetLocalPosition();
  GetObject().SetLocalPosition(*rest + glm::vec3(At(part), 0));
}

}  // namespace vantor::engine
