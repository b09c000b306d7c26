/*
 * Small behaviours for screens: one moves a scroll view on each update, others react to a press,
 * an activation or the start of their object.
 */
#include "game/Toolbox/WidgetHelpers.h"

#include "engine/Scene/Time.h"

namespace vantor::toolbox {

void UIAutoScrollView::OnUpdate() {
  if (!Target) Target = GetObject().Get<ScrollView>();
  auto offset = Target->GetOffset();
  offset.y += ScrollSpeed * Time::FrameTime();
  // The jump goes to 0, so the distance beyond the limit is dropped.
  if (RestartAtYValue != 0 && offset.y > RestartAtYValue) offset.y = 0;
  Target->SetOffset(offset);
}

void ButtonTextColorChanger::OnPressChanged(bool isPressed) {
  if (isPressed)
    previous = std::exchange(Text->Colour, Color);
  else
    Text->Colour = previous;
}

void CopyButton::OnPress(glm::vec2 point) {
  Button::OnPress(point);
  if (CopyTarget) CopyTarget->OnPress(point);
}

void CopyButton::OnRelease(bool isTap) {
  // The copy hears false even for a tap, so the tap is reported through this button alone.
  if (CopyTarget) CopyTarget->OnRelease(false);
  Button::OnRelease(isTap);
}

void CoinFXController::OnEnable() {
  if (ParticleSystem)
    ParticleSystem->Play();
  else
    Console::Print("ParticleSystem is NULL");
  // Without this the object would stay active, and activating it again would not replay the
  // effect.
  GetObject().SetActive(false);
}

void SetSiblingIndex::OnStart() {
  const auto parent = GetObject().GetParent();
  if (parent && (FirstSibling || LastSibling))
    GetObject().SetSiblingIndex(FirstSibling ? 0 : static_cast<int>(parent->GetChildren().size()) - 1);
}

}  // namespace vantor::toolbox
