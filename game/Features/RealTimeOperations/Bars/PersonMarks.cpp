/*
 * Places the status marks of persons on the screen so that each can be told apart from its
 * neighbours. Update projects the active persons, finds the one who will run out of energy first,
 * and then places the visible marks one by one. Each mark avoids the persons, the marks placed
 * before it and the covered parts of the screen, so the order of the list decides who chooses
 * first.
 */
#include "game/Features/RealTimeOperations/Bars/PersonMarks.h"

#include "engine/Graphics/Camera.h"
#include "engine/Physics/Collider.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/ScreenPlan.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

// A person on the screen.
struct Body {
  Ptr<Human> Person;
  float Height;  // in metres
  glm::vec3 Top;
  glm::vec2 Centre;
  float Reach;  // from the centre to either side
};

// A person who is drowning or whose capsule collider is switched off counts as 0.8 metres high,
// others as 2.4. Without a collider the person counts as standing.
float GetHeight(const Human& person) {
  const auto standing = person.Get<CapsuleCollider>();
  return person.IsDrowning() || (standing && !standing->IsEnabled()) ? .8f : 2.4f;
}

std::vector<Body> FindBodies(const VantorEnviroment& environment, const Camera& camera) {
  const auto right = camera.GetObject().GetRight();
  const auto view = camera.GetProjection();
  std::vector<Body> bodies;
  for (const auto& reference : environment.HumanList) {
    const auto person = reference.Lock();
    if (!person || !person->IsActive()) continue;
    const glm::vec3 height(0, GetHeight(*person), 0), middle = person->GetPosition() + height / 2.f;
    // The side point lies along the camera's right vector, so Reach measures the width on the
    // screen whichever way the camera looks.
    const auto top = view.ToScreen(middle + height / 2.f), centre = view.ToScreen(middle), side = view.ToScreen(middle + right);
    // A person is left out if one of the three points has no place on the screen.
    if (top && centre && side) bodies.push_back({person, height.y, *top, *centre, glm::distance(glm::vec2(*centre), glm::vec2(*side))});
  }
  return bodies;
}

// What the widget over a person shows, from its lower edge: a bar, and badges above it.
struct Mark {
  glm::vec2 Half;    // of its size
  glm::vec2 Centre;  // where it usually is
};

// Measures only the lines in use, since the widget itself can be higher than its content. Without
// badges and bar the height is 0.
Mark Measure(const Body& body, const ui::StatusIcons& icons, const WorldWidget& widget, float scale) {
  const auto getHeight = [&](const char* line) { return widget.GetObject().FindPath(line)->Get<Widget>()->Size.y; };
  const float height = (icons.Icons.GetCount() > 0 ? getHeight("Lines/Icons") : 0) + (icons.ProgressbarActive ? getHeight("Lines/Bar") : 0);
  const glm::vec2 half = glm::vec2(widget.Size.x, height) * scale / 2.f;
  // The distance from the widget's anchor down to its lower edge. With a pivot of 1 it is 0, and
  // the content then ends exactly at the top of the body.
  const float below = (1 - widget.Pivot->y) * widget.Size.y * scale;
  return {half, glm::vec2(body.Top) + glm::vec2(0, below - half.y)};
}

// Above the body, or beside it where the mark would be nearer to somebody else, meet another one or lie under a button.
glm::vec2 FindPlace(const Body& body, glm::vec2 last, glm::vec2 half, const std::vector<Body>& bodies,
                    const std::vector<glm::vec2>& marks) {
  constexpr float margin = 6, clearly = 1.2f;  // halfway between two persons it would be about either
  const auto getRoom = [&](glm::vec2 place) {
    // If the mark is 50 pixels from its own person and somebody else is 70 away, the room is 70 -
    // 50 * 1.2 = 10, which is enough. At 65 it would be 5, below the margin. Half the mark's width
    // is the least distance that counts.
    const float own = std::max(glm::distance(place, body.Centre), half.x) * clearly;
    float room = std::numeric_limits<float>::max();
    for (const auto& other : bodies)
      if (other.Person != body.Person) room = std::min(room, glm::distance(place, other.Centre) - own);
    // Marks count as equally wide, so two centres need a full width between them.
    for (const auto& mark : marks) room = std::min(room, glm::distance(place, mark) - 2 * half.x);
    const bool isCovered = !ui::ScreenPlan::Get().IsFree(Rect::Around(place, 2.f * half), ui::ScreenRank::Advice);
    // Taking off the screen's width puts a covered place far behind the open ones, yet still lets
    // covered places be compared with each other.
    return isCovered ? std::min(room, 0.f) - Widgets::GetScreenSize().x : room;
  };
  const glm::vec2 above(0, half.y), aside(body.Reach + half.x, 0), below(0, body.Reach + half.y);
  // Screen y grows downwards, so the place above is subtracted. The order is the order of
  // preference: above, below, right, left.
  const std::array places{glm::vec2(body.Top) - above, body.Centre + below, body.Centre + aside, body.Centre - aside};
  if (getRoom(places.front()) > margin) return places.front();
  const auto nearest = std::ranges::min(places, {}, [&](glm::vec2 place) { return glm::distance(place, last); });
  // The present side needs only some room, while a new one needs more than the margin. A room of 3
  // therefore keeps a mark where it is but does not attract one, which prevents flicker between
  // two sides.
  if (getRoom(nearest) > 0) return nearest;  // it changes sides only when it must
  const auto free = std::ranges::find_if(places, [&](glm::vec2 place) { return getRoom(place) > margin; });
  // If no place has enough room, the one with the most is taken, even if that is negative.
  return free != places.end() ? *free : std::ranges::max(places, {}, getRoom);
}

// Estimates the time from the share of energy left: 50 of 100 with a drop time of 120 seconds
// gives 60. Whoever is not losing energy gets infinity and so comes last in the comparison.
float GetSecondsLeft(const Body& body) {
  const auto& health = *body.Person->GetHealthComponent();
  const bool isLosing = health.IsInjured && !health.IsDead && !health.IsHealing && !body.Person->IgnoredBySquad;
  return isLosing ? health.VitalEnergy / health.GetMaxVitalEnergy() * health.GetHealthDropTime() : std::numeric_limits<float>::infinity();
}

}  // namespace

void PersonMarks::Update(const VantorEnviroment& environment) {
  const auto camera = Camera::GetMain();
  const auto bodies = camera ? FindBodies(environment, *camera) : std::vector<Body>();
  // The search for the minimum below needs at least one body.
  if (bodies.empty()) return;
  const auto mostUrgent = std::ranges::min(bodies, {}, GetSecondsLeft);
  std::vector<glm::vec2> marks;
  for (const auto& body : bodies) {
    auto& icons = *body.Person->StatusIcon;
    // If nobody is losing energy, the minimum is still some person, but with infinite time, so
    // nobody is marked. The flag is set before the check for visibility, so hidden icons are
    // updated too.
    icons.IsMostUrgent = body.Person == mostUrgent.Person && std::isfinite(GetSecondsLeft(body));
    if (!icons.IsShown()) continue;
    const auto& widget = icons.GetWidget();
    const float scale = widget.ScaleAt(body.Top.z);
    const auto mark = Measure(body, icons, widget, scale);
    marks.push_back(FindPlace(body, mark.Centre + icons.GetAside() * scale, mark.Half, bodies, marks));
    // The shift is measured in pixels and divided by the scale, the reverse of what is done to
    // GetAside above.
    icons.StandAt(body.Height, (marks.back() - mark.Centre) / scale);
  }
}

}  // namespace vantor::realtimeoperations
