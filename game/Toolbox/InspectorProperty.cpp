/*
 * Decides which values an editor may give to a described field, and edits such a field through
 * text. The context fills its properties from the field once, then every change of the text is
 * written to the field, read back and validated. A rejected value is replaced by the one from
 * before, so the field keeps its last valid state.
 */
#include "game/Toolbox/InspectorProperty.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"

namespace vantor::toolbox {

bool InspectorCondition::IsFulfilled(const Value& value) const {
  // Without a flags check the whole value has to match.
  if (!Check) return value == RequiredConditionValue;
  if (!value.Is<EnumValue>() || !RequiredConditionValue.Is<EnumValue>()) return false;
  // With required flags 6 and a value of 2, the shared part is 2: OneSet holds, AllSet does not.
  const int required = RequiredConditionValue.As<EnumValue>().Number, shared = value.As<EnumValue>().Number & required;
  return Check == ConditionalFlagsCheck::AllSet ? shared == required : shared != 0;
}

bool InspectorProperty::IsAllowed(int number) const {
  // A number in both lists is refused, as the forbidden list wins.
  return !std::ranges::count(ForbiddenValues, number) && (AllowedValues.empty() || std::ranges::count(AllowedValues, number));
}

std::vector<std::string> InspectorProperty::GetPossibleValues() const {
  std::vector<std::string> names;
  if (const auto* enumeration = Field->Type->Enumeration)
    for (const auto& entry : enumeration->Entries)
      if (IsAllowed(entry.Number)) names.push_back(entry.Name);
  return names;
}

std::optional<std::string> InspectorProperty::Validate(const Value& value) const {
  const auto kind = Field->Type->Kind;
  if (value.IsNone()) return "Value is null.";
  const bool fits = kind == ValueKind::Int     ? value.Is<int>()
                    : kind == ValueKind::Float ? value.Is<float>()
                    : kind == ValueKind::Bool  ? value.Is<bool>()
                                               : kind != ValueKind::Text || value.Is<std::string>();
  if (!fits) return "Value is of wrong type.";
  if (kind == ValueKind::Int || kind == ValueKind::Float) {
    const double number = kind == ValueKind::Int ? static_cast<double>(value.As<int>()) : value.As<float>();
    // Both limits are themselves allowed.
    if (number < Min || number > Max) return Format("Value is out of range (min: {0}, max: {1}).", Min, Max);
  }
  if (kind == ValueKind::Text && value.As<std::string>().size() > MaxLength) return "String is too long.";
  if (kind == ValueKind::Enum && !(value.Is<EnumValue>() && IsAllowed(value.As<EnumValue>().Number))) return "Value is invalid.";
  return {};
}

ValueEditorContext::ValueEditorContext(Ptr<Object> target, InspectorProperty property)
    : target(std::move(target)), property(std::move(property)) {
  // The parameter of the same name has been moved from, so the member must be used here.
  const auto& field = *this->property.Field;
  const auto value = field.Type->Get(field.Locate(*this->target));
  const auto names = this->property.GetPossibleValues();
  Name = SplitByCapitalLetters(field.Name);
  Text = field.Type->Enumeration ? field.Type->Enumeration->ToName(value.As<EnumValue>().Number) : value.ToText();
  Choices = New<List<std::string>>(names.begin(), names.end());
  // Subscribed only after Text has its first value, so that filling it does not write to the
  // field.
  Text.Changed.Add(this, &ValueEditorContext::OnTextChanged);
}

void ValueEditorContext::OnTextChanged() {
  const auto& type = *property.Field->Type;
  void* field = property.Field->Locate(*target);
  // Taken before the text is read, since that writes straight into the field.
  const auto before = type.Get(field);
  try {
    ReadText(Text.Get(), type, field);
    Problem = property.Validate(type.Get(field)).value_or("");
  } catch (const FormatError& error) {
    Problem = std::string(error.what());
  }
  // Covers unreadable text as well as refused values. Text keeps what was typed, next to the
  // problem.
  if (!Problem.Get().empty()) type.Set(field, before);
}

}  // namespace vantor::toolbox
