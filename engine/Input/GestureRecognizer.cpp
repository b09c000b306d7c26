#include "engine/Input/GestureRecognizer.h"

#include "engine/Input/Gestures.h"
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"

namespace vantor::engine {

void GestureRecognizer::OnEnable() { Gestures::Add(this); }

void GestureRecognizer::OnDisable() {
  Gestures::Remove(this);
  Cancel();
}

float GestureRecognizer::GetDuration() const { return static_cast<float>(Time::RealNow() - startedAt); }

bool GestureRecognizer::CanBegin(const std::vector<Finger>& fingers) const {
  return static_cast<int>(fingers.size()) == Fingers && std::ranges::any_of(fingers, &Finger::IsNew);
}

Ptr<Gesture> GestureRecognizer::Start(glm::vec2 position) {
  auto gesture = New<Gesture>();
  gesture->StartPosition = gesture->Position = reported = position;
  return gesture;
}

void GestureRecognizer::Follow(const std::vector<Finger>& fingers) {
  glm::vec2 middle(0);
  for (const auto& finger : fingers) middle += finger.Position / static_cast<float>(fingers.size());

  if (!running) {
    if (!CanBegin(fingers)) return;
    auto gesture = Start(middle);
    for (const auto& behaviour : GetObject().GetBehaviours())
      if (auto* delegate = dynamic_cast<GestureDelegate*>(behaviour.Get()); delegate && !delegate->CanBegin(*gesture, fingers)) return;
    running = std::move(gesture);
    startedAt = Time::RealNow();
  }

  const auto gesture = running;
  const bool hasLeft = fingers.empty();
  if (!hasLeft && static_cast<int>(fingers.size()) != Fingers) return Cancel();
  if (!hasLeft) gesture->Position = middle;
  switch (Recognize(*gesture, fingers)) {
    case GestureResult::InProgress:
      break;
    case GestureResult::Changed:
      Report(gesture, gesture->Phase == GesturePhase::None ? GesturePhase::Started : GesturePhase::Updated);
      break;
    case GestureResult::Recognized:
      running = nullptr;
      Report(gesture, GesturePhase::Ended);
      break;
    case GestureResult::Failed:
      Cancel();
  }
}

// Listeners that were notified of its beginning are also notified of its end.
void GestureRecognizer::Cancel() {
  const auto gesture = std::exchange(running, nullptr);
  if (!gesture || gesture->Phase == GesturePhase::None) return;
  gesture->Delta = 0;
  Report(gesture, GesturePhase::Ended);
}

void GestureRecognizer::Report(const Ptr<Gesture>& gesture, GesturePhase phase) {
  gesture->DeltaMove = gesture->Position - std::exchange(reported, gesture->Position);
  gesture->Phase = phase;
  Protect(*this, [&] { Recognized(gesture); });
  if (!IsGone()) GetObject().Send(Message, gesture);
  if (TellsSelection)
    if (auto selection = Gestures::FindObject(gesture->StartPosition)) selection->Send(Message, gesture);
}

}  // namespace vantor::engine
