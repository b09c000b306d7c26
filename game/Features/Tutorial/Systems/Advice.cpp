#include "game/Features/Tutorial/Systems/Advice.h"

#include "engine/Scene/Time.h"
#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"

namespace vantor::tutorial {

static constexpr float secondsBeforeSpeaking = .5f, secondsOfPointing = 5;

Advice::Advice(const OneTimeHint& hint, OneTimeHintSystem& system)
    : Speech(system.EventManager, hint.Text, hint.IsLarge), Hint(hint), system(&system) {
  Priority = hint.Priority;
  Screen = hint.Screen;
  Subject = hint.Subject;
}

void Advice::Enter(State next) {
  state = next;
  stateTime = 0;
}

void Advice::Begin() {
  Enter(State::ShowingPlace);
  if (Hint.ShowPlace) Hint.ShowPlace(*system);
}

Announcement::Course Advice::Follow() {
  stateTime += Time::FrameTime();
  switch (state) {
    case State::ShowingPlace:
      if (stateTime < secondsBeforeSpeaking) return Course::GoesOn;
      if (!Announcements::IsFree(Screen)) return Course::TakenAway;
      Enter(State::Speaking);
      Speech::Begin();
      return Course::GoesOn;
    case State::Speaking: {
      const auto course = Speech::Follow();
      if (course != Course::Read) return course;
      if (!Hint.Arrow) return course;
      system->MarkAsShown(Hint);
      EventManager->QueueEvent(Hint.Arrow, true);
      Enter(State::Pointing);
      return Course::GoesOn;
    }
    case State::Pointing:
      if (stateTime < secondsOfPointing) return Course::GoesOn;
      End();
  }
  return Course::Read;
}

void Advice::End() {
  if (state == State::Speaking) Speech::End();
  if (state == State::Pointing) EventManager->QueueEvent(Hint.Arrow, false);
}

void Advice::OnRead() {
  Speech::OnRead();
  system->MarkAsShown(Hint);
}

}  // namespace vantor::tutorial
