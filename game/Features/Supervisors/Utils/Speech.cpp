/*
 * Has the chief say one text and keeps track of how that ends. Begin and End send the events that
 * show and dismiss the hint, and the listeners turn taps, dismissals and other hints into a
 * course, which Follow returns. They act only while isSpeaking is set, so events meant for other
 * words do not change this speech.
 */
#include "game/Features/Supervisors/Utils/Speech.h"

#include "engine/Scene/Time.h"
#include "game/Core/PerGame.h"
#include "game/Features/Supervisors/Data/Chief.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"

namespace vantor::supervisors {

static constexpr double secondsBetweenAdvice = 60;
static PerGame<double> timeOfNextAdvice;  // in the HQ

Speech::Speech(Ptr<core::EventManager> events, std::string words, bool isLarge) : EventManager(std::move(events)), text(std::move(words)) {
  Priority = 50;
  MustBeRead = isLarge;
  SecondsShown = 10;
  Listen(SupervisorsEvent::SupervisorBigClicked, &Speech::OnTapped);
  Listen(SupervisorsEvent::DismissHint, &Speech::OnDismissed);
  // Another hint replaces these words on the screen, so they then count as taken away.
  for (const auto speech : {SupervisorsEvent::ShowHint, SupervisorsEvent::ShowHintSmall, SupervisorsEvent::ShowHintSmallWithAutoSkip})
    Listen(speech, &Speech::OnSpoken);
}

// He finishes what he is saying, which may answer the player.
bool Speech::IsUseful() const { return !Chief::IsTalking && !(IsAdvice() && Time::RealNow() < timeOfNextAdvice); }

void Speech::Begin() {
  course = Course::GoesOn;
  isSpeaking = true;
  EventManager->QueueEvent(MustBeRead ? EventWith<std::string>(SupervisorsEvent::ShowHint) : SupervisorsEvent::ShowHintSmall, text);
}

void Speech::End() {
  // Off before the event goes out, since OnDismissed hears it too and would otherwise change the
  // course.
  isSpeaking = false;
  EventManager->QueueEvent(SupervisorsEvent::DismissHint, text);
}

void Speech::OnRead() {
  // The minute starts when advice has been read, not when it begins.
  if (IsAdvice()) timeOfNextAdvice = Time::RealNow() + secondsBetweenAdvice;
}

void Speech::OnTapped() {
  if (std::exchange(isSpeaking, false)) course = Course::Read;
}

// By a tap on the small figure, or because a screen needs the room.
void Speech::OnDismissed(const core::GameEvent& event) {
  const auto whose = event.EventData.AsOr<std::string>({});
  if (!isSpeaking || (!whose.empty() && whose != text)) return;
  isSpeaking = false;
  course = whose.empty() ? Course::TakenAway : Course::Read;
}

void Speech::OnSpoken(const core::GameEvent& event) {
  if (isSpeaking && event.EventData.AsOr<std::string>({}) != text) {
    isSpeaking = false;
    course = Course::TakenAway;
  }
}

}  // namespace vantor::supervisors
