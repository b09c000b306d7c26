#pragma once
#include "engine/Animation/Animator.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/ScrollView.h"

namespace vantor::toolbox {

// Scrolls a view by itself, as credits do.
class UIAutoScrollView : public Behaviour {
 public:
  float ScrollSpeed = 0;      // pixels per second
  float RestartAtYValue = 0;  // 0: never
  Ref<ScrollView> Target;     // by default the one on its own object

  void OnUpdate() override;
  FIELDS(UIAutoScrollView, BASE(Behaviour), ScrollSpeed, RestartAtYValue, Target)
};

// Colours a text while a finger is on the button of its object.
class ButtonTextColorChanger : public Behaviour {
 public:
  Ref<Widget> Text;
  glm::vec4 Color{1};

  void OnWake() override { GetObject().Get<Button>()->PressChanged.Add(this, &ButtonTextColorChanger::OnPressChanged); }
  FIELDS(ButtonTextColorChanger, BASE(Behaviour), Text, Color)

 private:
  void OnPressChanged(bool isPressed);

  glm::vec4 previous{1};
};

// A button whose press another one shows as well.
class CopyButton : public Button {
 public:
  Ref<Button> CopyTarget;

  void OnPress(glm::vec2 point) override;
  void OnRelease(bool isTap) override;
  FIELDS(CopyButton, BASE(Button), CopyTarget)
};

// A switch for an effect elsewhere: activating its object plays the effect and deactivates the object again.
class CoinFXController : public Behaviour {
 public:
  Ref<engine::ParticleSystem> ParticleSystem;

  void OnEnable() override;
  FIELDS(CoinFXController, BASE(Behaviour), ParticleSystem)
};

// Leads its object's animator through the entrance of a logo: it fades in, then moves into its place.
class GUI_Animation : public Behaviour {
 public:
  void OnStartFadeIn() { GetObject().Get<Animator>()->SetBool("FadeIn", true); }
  void OnStartMoveLogo() { GetObject().Get<Animator>()->SetBool("StartMoveLogo", true); }
  FIELDS(GUI_Animation, BASE(Behaviour), OnStartFadeIn, OnStartMoveLogo)
};

// Moves its object to the first or last place among its siblings.
class SetSiblingIndex : public Behaviour {
 public:
  bool FirstSibling = false, LastSibling = false;

  void OnStart() override;
  FIELDS(SetSiblingIndex, BASE(Behaviour), FirstSibling, LastSibling)
};

}  // namespace vantor::toolbox
