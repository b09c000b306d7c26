/*
 * Lists the concrete classes of these bindings for the type registry in a single call. A new class
 * needs its header included above and a place in one of the lists below. Templates appear through
 * their named subclasses, and abstract bases such as Formatter are left out.
 */
#include "game/UI/Bindings/Register.h"

#include "game/UI/Bindings/AnimatorBoolBinding.h"
#include "game/UI/Bindings/ColorBindings.h"
#include "game/UI/Bindings/DerivedBooleans.h"
#include "game/UI/Bindings/EnabledBinding.h"
#include "game/UI/Bindings/ListFormatter.h"
#include "game/UI/Bindings/PathBindings.h"
#include "game/UI/Bindings/PlacedItemsBinding.h"
#include "game/UI/Bindings/PrefabBinding.h"
#include "game/UI/Bindings/SimpleBinding.h"
#include "game/UI/Bindings/StringFormatters.h"
#include "game/UI/Bindings/TimeLabelBinding.h"

namespace vantor::ui {

void RegisterBindings() {
  Types::Register<AnimatorBoolBinding, SimpleBooleanBinding, SimpleIntBinding, SimpleFloatBinding, SimpleStringBinding,
                  SimpleVector2IBinding, SimpleListStringBinding>();
  // InvertFormatter belongs here despite its name: it is a derived boolean value, not a Formatter.
  Types::Register<AreEqualBooleanBinding, AreEqualIntBinding, LogicalBooleanBinding, InvertFormatter, IsStringEmptyBinding>();
  // LocalizationFormatter formats single items, while ListStringStringFormatter is a value binding
  // that can use it as its ItemFormatter.
  Types::Register<StringConstant, LocalizedStringFormatter, StringFormatter, LocalizationFormatter, ListStringStringFormatter,
                  TimeLabelBinding>();
  Types::Register<ActiveMultiBinding, AlphaPerSecondBinding, EnabledBinding, FontSizeBinding, PercentageBinding, PopupListChangeCommand,
                  SmoothSliderBinding, TextFileContentBinding, WaitProgressBinding>();
  Types::Register<ConditionalColorBinding, HighlightColorBinding, HighlightColorTextBinding, LightUpOnChangeBinding,
                  ScaleOnChangeBinding>();
  Types::Register<ChildPrefabBinding, PlacedItemsBinding, PrefabBinding>();
  // The slide classes come from PositionTweens.h, which PathBindings.h includes;
  // TweenOnTextChangeBinding is declared in PathBindings.h itself.
  Types::Register<TweenInOutBehaviour, TweenLoopBehaviour, TweenOnBoolBinding, TweenOnClickBehaviour, TweenOnEnableBehaviour,
                  TweenOnTextChangeBinding>();
  Types::Register<UIChangeColorPeriodically, UIFadeWidget, UIFlashingWidget, UIFloatingWidget, UIFloatingWidgetRoot>();
}

}  // namespace vantor::ui
