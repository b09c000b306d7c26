#include "engine/Widgets/LastTap.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/WidgetTouches.h"

namespace vantor::engine {

struct Tap {
  glm::vec2 Place{0};
  double Time = 0;
  Ref<Widget> Touched;
  bool WasOnScene = false;

  bool IsRecent(glm::vec2 place) const { return engine::Time::RealNow() - Time < .3 && glm::distance(place, Place) < 40; }
  bool WasOn(const Ptr<Widget>& touched) const { return touched ? touched == Touched.Lock() : WasOnScene; }
};
static std::optional<Tap> last;

bool LastTap::Begin(glm::vec2 place, const Ptr<Widget>& touched) {
  const bool isMeant = !last || !last->IsRecent(place) || last->WasOn(touched);
  last = {place, Time::RealNow(), isMeant ? touched : nullptr, isMeant && !touched};
  return isMeant;
}

void LastTap::Move(glm::vec2 place) {
  if (last && glm::distance(place, last->Place) > WidgetTouches::Slack) last.reset();
}

void LastTap::End() {
  if (last) last->Time = Time::RealNow();
}

void LastTap::Forget(const Widget& widget) {
  if (last && last->Touched && last->Touched.Lock().Get() == &widget) last->Touched = nullptr;
}

}  // namespace vantor::engine
