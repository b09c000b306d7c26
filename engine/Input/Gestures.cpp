#include "engine/Input/Gestures.h"

#include "engine/Graphics/Camera.h"
#include "engine/Input/Recognizers.h"
#include "engine/Physics/Physics.h"

namespace vantor::engine {

static std::vector<Ref<GestureRecognizer>> recognizers;

void Gestures::Register() {
  Types::Register<TapRecognizer>();
  Types::Register<LongPressRecognizer>();
  Types::Register<PressRecognizer>();
  Types::Register<ReleaseRecognizer>();
  Types::Register<DragRecognizer>();
  Types::Register<PinchRecognizer>();
  Types::Register<SwipeRecognizer>();
}

void Gestures::Add(GestureRecognizer* recognizer) { recognizers.push_back(recognizer); }
void Gestures::Remove(const GestureRecognizer* recognizer) { std::erase(recognizers, recognizer); }

// A listener may disable other recognisers.
template <class Call>
static void ForEach(Call call) {
  const auto now = recognizers;
  for (const auto& recognizer : now)
    if (recognizer && recognizer->IsActive()) call(*recognizer);
}

void Gestures::Follow(const std::vector<Finger>& fingers) {
  ForEach([&](GestureRecognizer& recognizer) { recognizer.Follow(fingers); });
}

void Gestures::Cancel() {
  ForEach([](GestureRecognizer& recognizer) { recognizer.Cancel(); });
}

void Gestures::TurnWheel(glm::vec2 position, float notches) {
  ForEach([&](GestureRecognizer& recognizer) {
    if (auto* pinch = dynamic_cast<PinchRecognizer*>(&recognizer)) pinch->TurnWheel(position, notches);
  });
}

Ptr<SceneObject> Gestures::FindObject(glm::vec2 screenPoint) {
  const auto camera = Camera::GetMain();
  const auto hit = camera ? Physics::CastRay(camera->RayThrough(screenPoint), 1000) : std::nullopt;
  return hit ? Ptr<SceneObject>(&hit->GetObject()) : nullptr;
}

}  // namespace vantor::engine
