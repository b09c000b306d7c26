#include "engine/Widgets/WidgetBindings.h"

#include "engine/Binding/Texts.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Graphics/Utf8.h"
#include "engine/Widgets/Image.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/PopupList.h"
#include "engine/Widgets/ProgressBar.h"
#include "engine/Widgets/Ring.h"
#include "engine/Widgets/Styles.h"
#include "engine/Widgets/ValueWidget.h"

namespace vantor::engine {

template <class T>
static T& Own(const Binding& binding) {
  for (const auto& behaviour : binding.GetObject().GetBehaviours())
    if (auto* found = dynamic_cast<T*>(behaviour.Get())) return *found;
  throw InvalidOperationError(binding.GetObject().GetPath() + " has no " + TypeName<T>() + ".");
}

static Widget& TargetOrOwn(const Ref<Widget>& target, const Binding& binding) { return target ? *target : Own<Widget>(binding); }

void TextBinding::Apply() {
  std::vector<Value> values;
  for (const auto& source : GetSources()) values.push_back(source->GetValue());
  if (Localized)
    for (auto& value : values) value = Texts::Get(value.ToText());
  ApplyNewValue(FormatValues(FormatKey.empty() ? Format : Texts::Get(FormatKey), values));
}

void TextBinding::ApplyNewValue(const std::string& text) {
  auto& label = Own<Label>(*this);
  label.SetText(ToReadable(text, label.Wrap && !label.Grow));
}

void ActiveBinding::ApplyNewValue(bool value) { (Target ? *Target : GetObject()).SetActive(value); }

void InteractableBinding::ApplyNewValue(bool value) { TargetOrOwn(Target, *this).Interactable = value; }

void ImageBinding::Apply() {
  const auto value = GetValue();
  const auto name = value.ToText().empty() ? "" : FormatValues(Format, {value});
  Own<Image>(*this).Picture = Optional && !Pictures::Exists(name) ? "" : name;
}

void ColourBinding::Apply() {
  const auto value = GetValue();
  auto& colour = TargetOrOwn(Target, *this).Colour;
  if (value.Is<std::string>())
    colour = Styles::Colour(value.As<std::string>());
  else
    colour = value.AsOr(glm::vec4(value.AsOr(glm::vec3(1)), 1));
}

float& FillBinding::GetFill() {
  if (const auto bar = GetObject().Get<ProgressBar>()) return bar->Value;
  if (const auto ring = GetObject().Get<Ring>()) return ring->Amount;
  return Own<Image>(*this).Amount;
}

void ChoicesBinding::Apply() {
  auto& items = Own<PopupList>(*this).Items;
  items.clear();
  if (auto* collection = GetSources().front()->GetCollection())
    for (int i = 0; i < collection->GetCount(); ++i) items.push_back(collection->GetItem(i).ToText());
  else if (auto list = GetValue().AsOr<Ptr<List<std::string>>>({}))
    items.assign(list->begin(), list->end());
}

void ValueBinding::OnEnable() { Own<ValueWidget>(*this).Edited.Add(this, &ValueBinding::OnEdited); }
void ValueBinding::OnDisable() { Own<ValueWidget>(*this).Edited.RemoveAll(this); }
void ValueBinding::Apply() { Own<ValueWidget>(*this).SetInput(GetValue()); }

void ValueBinding::OnEdited() {
  if (!GetSources().empty()) GetSources().front()->SetValue(ConvertLike(Own<ValueWidget>(*this).GetInput(), GetValue()));
}

}  // namespace vantor::engine
