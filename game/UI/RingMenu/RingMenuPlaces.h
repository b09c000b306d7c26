#pragma once
#include "engine/Binding/TypedBindings.h"
#include "game/Features/Options/Data/OptionsStorage.h"

namespace vantor::ui {

// The ring menu's buttons are 60 degrees apart and centred on its top. The left-handed layout is mirrored.
inline float GetRingMenuAngle(float degreesFromFirst, int count) {  // clockwise from the top
  constexpr int most = 6;
  const float angle = degreesFromFirst - 30.f * static_cast<float>(std::min(count, most) - 1);
  return options::OptionsStorage::IsLeftHanded() ? -angle : angle;
}

// Puts a button on the ring. The path names how many there are.
class RingMenuPlace : public NumericBinding {
 public:
  int Button = 0;
  float Radius = 92;
  FIELDS(RingMenuPlace, BASE(NumericBinding), Button, Radius)

 protected:
  void ApplyNewValue(double count) override {
    const float angle = glm::radians(GetRingMenuAngle(60.f * static_cast<float>(Button), static_cast<int>(count)));
    GetObject().SetLocalPosition(Radius * glm::vec3(std::sin(angle), -std::cos(angle), 0));
  }
};

// Turns the arrow that points at a button. The path names the degrees from the first button, counter-clockwise, and how many there are:
// "HintArrowRotation, CmdListCount".
class RingMenuArrow : public PathBinding {
 public:
  FIELDS(RingMenuArrow, BASE(PathBinding))

 protected:
  void Apply() override {
    GetObject().SetEulerAngles({0, 0, GetRingMenuAngle(-GetValue().AsOr(0.f), GetSources().at(1)->GetValue().AsOr(1))});
  }
};

}  // namespace vantor::ui
