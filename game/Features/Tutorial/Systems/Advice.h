#pragma once
#include "game/Features/Supervisors/Utils/Speech.h"
#include "game/Features/Tutorial/Systems/OneTimeHints.h"

namespace vantor::tutorial {

// A one-time hint that waits or is given: the chief shows its place, speaks, and points at the button that he means.
class Advice : public supervisors::Speech {
 public:
  Advice(const OneTimeHint& hint, OneTimeHintSystem& system);

  const OneTimeHint& Hint;

  bool IsOutdated() const override { return Hint.IsOutdated && Hint.IsOutdated(*system); }
  bool IsUseful() const override { return Speech::IsUseful() && (!Hint.IsUseful || Hint.IsUseful(*system)); }
  void Begin() override;
  void End() override;
  Course Follow() override;
  void OnRead() override;
  FIELDS(Advice, BASE(supervisors::Speech))

 private:
  enum class State { ShowingPlace, Speaking, Pointing };
  void Enter(State next);

  Ref<OneTimeHintSystem> system;
  State state = State::ShowingPlace;
  float stateTime = 0;  // seconds of play
};

}  // namespace vantor::tutorial
