/*
 * Judges whether a quick tap was meant for what is now under it, by comparing it with what was
 * there before the haste began. Allows has to be asked before Begin, which records the new tap and
 * its time. Move and End then decide from when, if at all, the next tap counts as hasty.
 */
#include "engine/Widgets/LastTap.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/WidgetTouches.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

static struct {
  std::vector<Widgets::Spot> Seen;  // when the player last had a moment to look
  glm::vec2 Place{0};
  int64_t Touched = 0;
  // Empty before the first tap and after a drag, so that the next tap isn't in haste.
  std::optional<double> Time;
  bool IsRepeated = false;
} last;

static bool IsInHaste() { return last.Time && Time::RealNow() - *last.Time < .3; }

static int64_t WhatWasAt(glm::vec2 place) {
  const auto spot = std::ranges::find_if(last.Seen, [&](const auto& seen) { return seen.Area.Contains(place); });
  return spot == last.Seen.end() ? 0 : spot->Receiver;
}

bool LastTap::Allows(glm::vec2 place, const Ptr<Widget>& touched) {
  if (!IsInHaste()) return true;
  const auto receiver = Widgets::GetReceiver(touched);
  const auto button = touched ? touched->GetObject().GetInParents<Button>() : nullptr;
  return receiver == WhatWasAt(place) && !(button && button->Toggles && receiver == last.Touched);
}

bool LastTap::IsRepeated() { return last.IsRepeated; }

void LastTap::Begin(glm::vec2 place, const Ptr<Widget>& touched) {
  // Must come before Place and Time are overwritten below, as it compares with the previous tap.
  last.IsRepeated = IsInHaste() && glm::distance(place, last.Place) <= WidgetTouches::Slack;
  // During a series of quick taps this stays what was seen before the first of them.
  if (!IsInHaste()) last.Seen = Widgets::GetSpots();
  last.Place = place;
  last.Touched = Widgets::GetReceiver(touched);
  last.Time = Time::RealNow();
}

void LastTap::Move(glm::vec2 place) {
  if (glm::distance(place, last.Place) > WidgetTouches::Slack) last.Time.reset();
}

void LastTap::End() {
  if (last.Time) last.Time = Time::RealNow();
}

}  // namespace vantor::engine
