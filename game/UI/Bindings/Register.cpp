#include "game/UI/Bindings/Register.h"

#include "game/UI/Bindings/ColorBindings.h"
#include "game/UI/Bindings/DerivedBooleans.h"
#include "game/UI/Bindings/EnabledBinding.h"
#include "game/UI/Bindings/ListFormatter.h"
#include "game/UI/Bindings/PathBindings.h"
#include "game/UI/Bindings/PrefabBinding.h"
#include "game/UI/Bindings/SimpleBinding.h"
#include "game/UI/Bindings/StringFormatters.h"
#include "game/UI/Bindings/TimeLabelBinding.h"

namespace vantor::ui {

template <class... T>
static void RegisterAll() {
  (Types::Register<T>(), ...);
}

void RegisterBindings() {
  RegisterAll<SimpleBooleanBinding, SimpleIntBinding, SimpleFloatBinding, SimpleStringBinding, SimpleVector2IBinding,
              SimpleListStringBinding>();
  RegisterAll<AreEqualBooleanBinding, AreEqualIntBinding, LogicalBooleanBinding, InvertFormatter, IsStringEmptyBinding>();
  RegisterAll<StringConstant, LocalizedStringFormatter, StringFormatter, LocalizationFormatter, ListStringStringFormatter,
              TimeLabelBinding>();
  RegisterAll<ActiveMultiBinding, AlphaPerSecondBinding, EnabledBinding, FontSizeBinding, PercentageBinding, PopupListChangeCommand,
              SmoothSliderBinding, TextFileContentBinding, WaitProgressBinding>();
  RegisterAll<ConditionalColorBinding, HighlightColorBinding, HighlightColorTextBinding, LightUpOnChangeBinding, ScaleOnChangeBinding>();
  RegisterAll<ChildPrefabBinding, PrefabBinding>();
  RegisterAll<TweenInOutBehaviour, TweenLoopBehaviour, TweenOnBoolBinding, TweenOnClickBehaviour, TweenOnEnableBehaviour,
              TweenOnTextChangeBinding>();
  RegisterAll<UIChangeColorPeriodically, UIFadeWidget, UIFlashingWidget, UIFloatingWidget, UIFloatingWidgetRoot>();
}

}  // namespace vantor::ui
