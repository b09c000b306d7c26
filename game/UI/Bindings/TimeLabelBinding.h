#pragma once
#include "engine/Widgets/Label.h"
#include "game/UI/Bindings/GenericValueBinding.h"

namespace vantor::ui {

ENUM(TimeLabelFormat, ShowTimeUnits, ShowColons);

// Shows seconds as "2h 05m 09s" or "2:05:09". Hours and minutes that are 0 are left out.
class TimeLabelBinding : public Behaviour {
 public:
  Ref<engine::Label> Label;
  Ref<GenericValueBinding<float>> TimeBinding;
  TimeLabelFormat Separators = TimeLabelFormat::ShowTimeUnits;
  bool ShowHours = false, ShowMinutes = false, ShowSeconds = false;

  void OnWake() override;
  void OnDestroy() override;
  FIELDS(TimeLabelBinding, BASE(Behaviour), Label, TimeBinding, Separators, ShowHours, ShowMinutes, ShowSeconds)

 private:
  void OnTimeChanged();
};

}  // namespace vantor::ui
