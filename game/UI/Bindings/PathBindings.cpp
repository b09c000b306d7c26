/*
 * Carries values from a context to labels, bars, scales and active states, and a popup's choice
 * back to a command. Most classes act at once in their Apply method. The smooth slider only sets a
 * goal there and moves in OnUpdate, and the scale effect runs as a routine.
 */
#include "game/UI/Bindings/PathBindings.h"

#include "engine/Scene/Time.h"
#include "engine/Storage/Resources.h"
#include "engine/Widgets/Tween.h"
#include "game/UI/Bindings/TargetOrOwn.h"

namespace vantor::ui {

void FontSizeBinding::ApplyNewValue(double value) {
  // The fraction is cut off, not rounded: 24.9 gives 24.
  if (const auto label = TargetOrOwn(Target, *this)) label->FontSize = static_cast<float>(std::trunc(value));
}

void AlphaPerSecondBinding::ApplyNewValue(double value) { TargetOrOwn(Target, *this)->AlphaPerSecond = static_cast<float>(value); }

void WaitProgressBinding::ApplyNewValue(double value) {
  ProgressIndicator->SetActive(value < 1);
  Target->SetActive(value >= 1);
}

void PercentageBinding::ApplyNewCustomBoundsValue(double part) {
  if (const auto label = TargetOrOwn(Target, *this)) label->SetText(FormatValues(Format, {part * 100}));
}

void SmoothSliderBinding::ApplyNewCustomBoundsValue(double part) {
  targetValue = static_cast<float>(part);
  // The speed grows with the distance, so the time doesn't depend on it: from .2 to .8 with Step 2
  // the delta is 1.2 per second, which takes half a second.
  delta = Step * (targetValue - GetFill());
}

void SmoothSliderBinding::OnUpdate() {
  if (delta == 0) return;
  float& fill = GetFill();
  fill += delta * Time::FrameTime();
  // The sign of delta tells which side of the goal is still short of it. Past it, the fill is set
  // to the exact value.
  if (delta < 0 ? fill > targetValue : fill < targetValue) return;
  fill = targetValue;
  delta = 0;
}

void ScaleOnChangeBinding::ApplyNewValue(double) {
  // Only x is kept, as one factor for the whole scale. Reading it again during a tween would make
  // the object grow with each change.
  if (!originalScale) originalScale = GetObject().GetLocalScale().x;
  StopRoutines();  // the number may change again before the effect ends
  if (GetObject().IsActive()) StartRoutine(StartTween());
}

Routine ScaleOnChangeBinding::StartTween() {
  const float half = TweenDuration / 2, large = *originalScale * ScaleFactor;
  ScaleTween::Start(GetObject(), half, *originalScale, large);
  co_await Seconds(half);
  ScaleTween::Start(GetObject(), half, large, *originalScale);
}

void TextFileContentBinding::ApplyNewValue(const std::string& path) {
  // If the file can't be read, the text shown before stays.
  if (const auto text = Resources::Read(path)) TextBinding::ApplyNewValue(*text);
}

void TweenOnTextChangeBinding::ApplyNewValue(const std::string& text) {
  TextBinding::ApplyNewValue(text);
  if (!IgnoreEmptyStrings || !text.empty()) SendTween(*Target, Tween);
}

void ActiveMultiBinding::Bind() {
  // Joins the paths with commas, as in "a,b", so that source i belongs to property i in OnChange.
  // Clearing first keeps a second Bind from appending them again.
  Path.clear();
  for (const auto& property : Properties) Path += (Path.empty() ? "" : ",") + property.Path;
  PathBinding::Bind();
}

void ActiveMultiBinding::OnChange() {
  bool isActive = true;
  for (size_t i = 0; i < Properties.size(); ++i) {
    const auto value = i < GetSources().size() ? GetSources()[i]->GetValue() : Value();
    // Invert applies to the default as well: a missing property with DefaultValue false and Invert
    // set counts as true. Without properties the result is true.
    isActive &= (value ? ToBool(value) : DefaultValue) != Properties[i].Invert;
  }
  ApplyNewValue(isActive);
}

void PopupListChangeCommand::OnEnable() { TargetOrOwn(Popup, *this)->Edited.Add(this, &PopupListChangeCommand::OnPopupChange); }

void PopupListChangeCommand::OnDisable() {
  if (const auto popup = TargetOrOwn(Popup, *this)) popup->Edited.RemoveAll(this);
}

void PopupListChangeCommand::OnPopupChange() { InvokeCommand(TargetOrOwn(Popup, *this)->Selected); }

}  // namespace vantor::ui
