#include "game/Features/Constructions/Bindings/HighlightingBehaviour.h"

#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"

namespace vantor::constructions {

void HighlightingBehaviour::ApplyNewValue(bool value) {
  isOn = value;
  if (!isOn) SetStrength(0);
}

void HighlightingBehaviour::OnUpdate() {
  constexpr float strongest = .45f;
  constexpr double pulsesPerSecond = .5;
  if (isOn) SetStrength(strongest * static_cast<float>(.5 - .5 * std::cos(Time::RealNow() * pulsesPerSecond * 2 * M_PI)));
}

void HighlightingBehaviour::SetStrength(float strength) const {
  for (const auto& model : GetObject().GetAllBelow<Model>(true)) model->Highlight = {Color, strength};
}

void ColorizeRenderers::ApplyNewValue(bool value) {
  for (const auto& model : GetObject().GetAllBelow<Model>(true)) model->Tint = value ? ColorTrue : ColorFalse;
}

}  // namespace vantor::constructions
