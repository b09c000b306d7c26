#include "game/Features/RealTimeOperations/Session/TargetGlow.h"

#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"

namespace vantor::realtimeoperations {

// Rises from 0 to 1 and falls back in two units of time.
static float PingPong(double time) { return static_cast<float>(1 - std::abs(std::fmod(time, 2) - 1)); }

TargetGlow& TargetGlow::Current() { return *GameSession::Instance().TargetGlow; }

void TargetGlow::Flash(const Ptr<VantorGameObject>& object) {
  if (flashing) Paint(*flashing, glm::vec4(0));
  flashing = object;
  flashTime = 0;
}

Ptr<VantorGameObject> TargetGlow::GetFlashing() const { return flashing; }

void TargetGlow::Paint(const VantorGameObject& object, glm::vec4 colour) {
  for (const auto& model : object.Renderers)
    if (model) model->Highlight = colour;
}

// Neither pulse fades out completely, so that it shows from its first frame on.
void TargetGlow::Update() {
  constexpr glm::vec3 chosenColour(.12f, 1, .12f), targetColour(0, .4f, 1);
  constexpr float faintest = .3f, strongest = .75f, flashSeconds = 1;
  const auto pulse = [](glm::vec3 colour, double time) { return glm::vec4(colour, std::lerp(faintest, strongest, PingPong(time))); };

  if (flashing) {
    Paint(*flashing, pulse(chosenColour, 4 * flashTime));
    if (flashTime > flashSeconds) Flash(nullptr);
    flashTime += Time::UnscaledFrameTime();  // the chief may stop play meanwhile
  }
  for (const auto& object : PendingOrder::Current().GetTargets())
    if (object) Paint(*object, pulse(targetColour, Time::Now()));
}

}  // namespace vantor::realtimeoperations
