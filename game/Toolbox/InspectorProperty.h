#pragma once
#include "engine/Binding/Context.h"
#include "game/Core/AttributeTable.h"

namespace vantor::toolbox {

ENUM(ConditionalFlagsCheck, AllSet, OneSet)

// Says when an editor shows a property: while another value equals the required one, or has its flags.
struct InspectorCondition {
  std::string ConditionKey;
  Value RequiredConditionValue;
  std::optional<ConditionalFlagsCheck> Check;

  bool IsFulfilled(const Value& value) const;
};

// What an editor allows for one described field.
struct InspectorProperty {
  const Member* Field = nullptr;
  double Min = std::numeric_limits<double>::lowest(), Max = std::numeric_limits<double>::max();
  size_t MaxLength = std::numeric_limits<size_t>::max();
  std::vector<int> AllowedValues, ForbiddenValues;  // of an enumeration; no allowed values means all
  std::optional<InspectorCondition> Condition;

  std::vector<std::string> GetPossibleValues() const;             // the names that an enumeration may take
  std::optional<std::string> Validate(const Value& value) const;  // returns the error, if any
  bool IsAllowed(int number) const;
};

// Edits one field of an object as text. Bind a text field or a list of choices to it.
class ValueEditorContext : public Context {
 public:
  ValueEditorContext(Ptr<Object> target, InspectorProperty property);

  Property<std::string> Name, Text, Problem;  // invalid text leaves the field unchanged
  Property<Ptr<List<std::string>>> Choices;
  FIELDS(ValueEditorContext, BASE(Context), Name, Text, Problem, Choices)

 private:
  void OnTextChanged();

  Ptr<Object> target;
  InspectorProperty property;
};

}  // namespace vantor::toolbox
