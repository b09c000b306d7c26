/*
 * Rewrites a label whenever the bound number of seconds changes, splitting it from the largest
 * enabled unit down. OnWake also writes it once, so the label doesn't wait for a first change.
 */
#include "game/UI/Bindings/TimeLabelBinding.h"

#include "engine/Core/TextFormat.h"

namespace vantor::ui {

void TimeLabelBinding::OnWake() {
  if (!TimeBinding) return;
  TimeBinding->ValueChanged().Add(this, &TimeLabelBinding::OnTimeChanged);
  OnTimeChanged();
}

void TimeLabelBinding::OnDestroy() {
  if (TimeBinding) TimeBinding->ValueChanged().RemoveAll(this);
}

void TimeLabelBinding::OnTimeChanged() {
  const bool hasUnits = Separators == TimeLabelFormat::ShowTimeUnits;
  float time = TimeBinding->Value;
  std::string text;
  // Each unit takes its whole part and leaves the remainder in time, so larger units must come
  // first. Without hours, 7509 seconds give 125 minutes and 9 seconds.
  auto add = [&](float length, const char* pattern, const char* separator) {
    if (time < length) return;
    text += Format(pattern, static_cast<int64_t>(time / length), separator);
    time = std::fmod(time, length);
  };
  if (ShowHours) add(3600, "{0}{1}", hasUnits ? "h " : ":");
  if (ShowMinutes) add(60, "{0:00}{1}", hasUnits ? "m " : ":");
  if (ShowSeconds) text += Format("{0:00}{1}", static_cast<int64_t>(time), hasUnits ? "s" : "");
  Label->SetText(text);
}

}  // namespace vantor::ui
