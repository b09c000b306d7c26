/*
 * Shows the remaining time over its owner and lifts the owner's status badges while the label is
 * visible. Init must come first, since it creates the label and leaves it hidden. UpdateTime
 * brings it up, and Hide also lowers the badges again.
 */
#include "game/Features/RealTimeOperations/Bars/CountdownTimer.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Scene/World.h"
#include "game/Core/Localization.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

static constexpr float heightOfLabel = .3f;  // the badges are above it

void CountdownTimer::Init(const Ptr<VantorGameObject>& newOwner) {
  constexpr glm::vec3 offset(0, .9f, 0);
  owner = newOwner;
  label = World::Instantiate("operations/CountdownTimer", &owner->GetObject());
  label->GetOrAdd<ContextHolder>()->SetContext(this);
  label->SetPosition(owner->GetTop() + offset);
  Hide();
}

void CountdownTimer::UpdateTime(float timeRemaining) {
  if (const auto bomb = As<Bomb>(owner); bomb && bomb->IsInvisibleBomb) return Hide();
  if (label) label->SetActive(true);
  owner->StatusIcon->SetLift(heightOfLabel);

  const int seconds = std::max(static_cast<int>(timeRemaining), 0);
  // The text is built only when the whole second changes, not on each call.
  if (std::exchange(shownSeconds, seconds) == seconds) return;
  const auto part = [](int amount, const char* unit) { return Format("{0:00}", amount) + core::Localization::Get(unit); };
  // 3725 seconds become 01 hours, 02 minutes and 05 seconds.
  Text = part(seconds / 3600, "Time.Hour") + " " + part(seconds / 60 % 60, "Time.Minute") + " " + part(seconds % 60, "Time.Second");
}

void CountdownTimer::Stop() {
  Colour = glm::vec4(0, 1, 0, 1);
  Hide();
}

void CountdownTimer::Hide() {
  if (label) label->SetActive(false);
  if (owner) owner->StatusIcon->SetLift(0);
}

}  // namespace vantor::realtimeoperations
