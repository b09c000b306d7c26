/*
 * Runs a clock from Play onwards, turns it into an eased part in GetPart and hands that to Apply
 * on each update.
 */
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
  // Decided before Apply, so the last call still gets the end value. Finished comes last, so a
  // handler can call Play again.
  isPlaying = Loop != TweenLoop::Once || elapsed < Delay + Duration;
  Apply(GetPart());
  if (!isPlaying) Finished();
}

float Tween::GetPart() const {
  double rounds = Duration > 0 ? std::max(elapsed - Delay, 0.) / Duration : 1;
  if (Loop == TweenLoop::Once) rounds = std::min(rounds, 1.);
  if (Loop == TweenLoop::Repeat) rounds = std::fmod(rounds, 1);
  // Runs back and forth: 1.25 rounds give .75.
  if (Loop == TweenLoop::PingPong) rounds = 1 - std::abs(std::fmod(rounds, 2) - 1);
  const auto part = static_cast<float>(rounds), rest = 1 - part;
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
      // Exceeds 1 near the end: with a rest of .3 it gives about 1.08.
      return 1 - rest * rest * (2.7f * rest - 1.7f);
  }
  return part;
}

void MoveTween::Apply(float part) {
  // Stored only once, so playing again doesn't add up the offsets.
  if (!rest) rest = GetObject().GetLocalPosition();
  GetObject().SetLocalPosition(*rest + glm::vec3(At(part), 0));
}

}  // namespace vantor::engine
