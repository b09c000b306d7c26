#include "engine/Widgets/WidgetBindings.h"

#include "engine/Binding/Texts.h"

namespace vantor::engine {

template <class T>
static Ptr<T> TargetOr(const Ref<T>& target, const Binding& binding) {
  if (target) return target;
  auto own = binding.GetObject().Get<T>();
  if (!own) throw InvalidOperationError(binding.GetObject().GetPath() + " has no " + TypeName<T>());
  return own;
}

void TextBinding::Apply() {
  std::vector<Value> values;
  for (const auto& source : GetSources()) values.push_back(source->GetValue());
  if (Localized)
    for (auto& value : values) value = Texts::Get(value.ToText());
  ApplyNewValue(FormatValues(FormatKey.empty() ? Format : Texts::Get(FormatKey), values));
}

void TextBinding::ApplyNewValue(const std::string& text) { TargetOr<Label>(nullptr, *this)->SetText(text); }

void ActiveBinding::ApplyNewValue(bool value) { (Target ? *Target : GetObject()).SetActive(value); }

void InteractableBinding::ApplyNewValue(bool value) { TargetOr(Target, *this)->Interactable = value; }

}  // namespace vantor::engine
