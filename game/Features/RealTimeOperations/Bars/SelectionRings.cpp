#include "game/Features/RealTimeOperations/Bars/SelectionRings.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/GroundMark.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// The white rim sets the ring off against grass and water.
static Surface MakeRing(const VantorGameObject& object, glm::vec3 colour, float margin) {
  constexpr GroundMark mark{.Height = .16f};
  constexpr glm::vec3 white(1);
  return mark.Make(object.GetObject(), {{margin - .7f, {colour, .12f}},
                                        {margin - .04f, {colour, .45f}},
                                        {margin, {colour, 1}},
                                        {margin + .2f, {colour, 1}},
                                        {margin + .23f, {white, 1}},
                                        {margin + .31f, {white, 1}},
                                        {margin + .36f, {white, 0}}});
}

void SelectionRings::OnDraw(Frame& frame) const {
  constexpr glm::vec3 unitColour(.1f, .8f, .3f), targetColour(.1f, .55f, 1);
  constexpr double pulseSpeed = 5, pulseSize = .18;
  const auto& session = GameSession::Instance();
  if (const auto unit = session.SelectedObject.Lock(); unit && unit->IsActive() && unit->IsSelectable)
    frame.Surfaces.push_back(MakeRing(*unit, unitColour, 0));
  const auto margin = static_cast<float>(pulseSize * (1 + std::sin(pulseSpeed * Time::RealNow())));
  for (const auto& target : session.PendingOrder->GetTargets())
    if (target && target->IsActive()) frame.Surfaces.push_back(MakeRing(*target, targetColour, margin));
}

}  // namespace vantor::realtimeoperations
