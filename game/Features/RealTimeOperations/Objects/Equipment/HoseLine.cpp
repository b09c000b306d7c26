/*
 * Lays a smooth course from the hydrant to the nozzle and draws it as short line segments.
 * OnUpdate finds both ends through the firefighter above this object, and OnDraw computes the
 * course anew from their present positions, so the hose follows every movement.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/HoseLine.h"

#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float CouplingHeight = 0.6f;
constexpr int StepsPerBend = 6;

// A quadratic curve: share 0 gives `from`, 1 gives `to`, and 0.5 mixes a quarter of each with half
// of the corner, which the curve approaches but doesn't touch.
glm::vec3 OnBend(glm::vec3 from, glm::vec3 corner, glm::vec3 to, float share) {
  return glm::mix(glm::mix(from, corner, share), glm::mix(corner, to, share), share);
}

}  // namespace

void HoseLine::OnUpdate() {
  const auto person = GetObject().GetInParents<Human>();
  // Without a hydrant the old references stay, so the hose can still be drawn.
  if (!person || !person->AttachedHydrant) return;
  firefighter = &person->GetObject();
  hydrant = &person->AttachedHydrant->GetObject();
}

std::vector<glm::vec3> HoseLine::GetCourse() const {
  const glm::vec3 tap = hydrant->GetPosition(), feet = firefighter->GetPosition(), nozzle = GetObject().GetPosition();
  const glm::vec3 up{0, 1, 0}, ground = up * Width;
  const glm::vec3 side = hydrant->GetRight(), front = hydrant->GetForward();
  const glm::vec3 back = -firefighter->GetForward(), right = firefighter->GetRight();
  const glm::vec3 corners[] = {tap + side * 0.3f + up * CouplingHeight,
                               tap + side * 0.8f + up * CouplingHeight,
                               tap + side * 1.1f + ground,
                               tap + side * 2.6f + front * 0.4f + ground,
                               tap + side * 2.2f + front * 2.2f + ground,
                               feet + back * 2.f + right * 0.9f + ground,
                               feet + back * 0.8f + right * 0.4f + ground,
                               nozzle + back * 0.6f,
                               nozzle};
  std::vector course{corners[0]};
  for (size_t i = 1; i + 1 < std::size(corners); ++i) {
    // Each bend runs between the midpoints beside its corner, so neighbouring bends meet without a
    // kink. Nine corners make seven bends of six points, 44 points with both ends.
    const glm::vec3 from = (corners[i - 1] + corners[i]) / 2.f, to = (corners[i] + corners[i + 1]) / 2.f;
    // Share 1 is left out because the next bend begins there.
    for (int step = 0; step < StepsPerBend; ++step) course.push_back(OnBend(from, corners[i], to, float(step) / StepsPerBend));
  }
  course.push_back(nozzle);
  return course;
}

// A dark line under a thinner bright one looks round.
void HoseLine::OnDraw(Frame& frame) const {
  if (!hydrant || !firefighter) return;
  const auto course = GetCourse();
  const glm::vec4 shade = Colour * glm::vec4(0.55f, 0.45f, 0.35f, 1);
  for (const auto& [width, colour] : {std::pair(Width, shade), {Width * 0.6f, Colour}})
    for (size_t i = 1; i < course.size(); ++i) frame.Lines.push_back({course[i - 1], course[i], width, colour});
}

}  // namespace vantor::realtimeoperations
