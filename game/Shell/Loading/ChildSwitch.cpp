#include "game/Shell/Loading/ChildSwitch.h"

namespace vantor::shell {

void ChildSwitch::Apply() {
  const auto value = GetValue();
  const auto option = value.AsOr(EnumValue());
  const auto name = option ? option.Type->ToName(option.Number) : value.ToText();
  const auto children = GetObject().GetChildren();
  for (const auto& child : children) child->SetActive(child->Name == name);
}

}  // namespace vantor::shell
