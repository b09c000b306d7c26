#pragma once
#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::ui {

// What the signs at the screen's edge tell of an object out of view: AddHintIcon and RemoveHintIcon carry it.
struct StatusIconEventData : Object {
  Ref<SceneObject> GameObject;
  std::string IconName;
};

class StatusIconContext : public Context {
 public:
  Property<std::string> Picture;
  Property<bool> HasPercent;
  Property<float> Percent;  // what is left of a shield, or of the time
  Ptr<StatusIconEventData> EdgeHint;
  FIELDS(StatusIconContext, BASE(Context), Picture, HasPercent, Percent)
};

// The badges over an object of an operation. The object says what is the matter with it; the badges follow with UpdateIcons.
class StatusIcons : public Context {
 public:
  bool ShowFireWarning = false, ShowFireRegeneration = false;      // FireShieldPercent falls or rises
  bool ShowAttackWarning = false, ShowAttackRegeneration = false;  // AttackShieldPercent likewise
  bool ShowDead = false, ShowBecomeInjured = false, ShowMissingPerson = false, ShowTasty = false;
  bool ShowPersonLoaded = false, ShowGangsterLoaded = false, ShowBoatLoaded = false;
  bool ShowGangster = false, ShowTerrorist = false, ShowStunned = false;
  bool ShowFWInfo = false, ShowDLFInfo = false, ShowGaperInfo = false, ShowTecInfo = false, ShowMDInfo = false;  // who is needed
  bool ShowExplosionInfo = false;
  float FireShieldPercent = 100, AttackShieldPercent = 100, StunnedPercent = 100;

  Collection<Ptr<StatusIconContext>> Icons;
  Property<bool> ProgressbarActive;  // there is a bar below the badges
  Property<bool> ShowBackgroundGlow;
  Property<glm::vec4> BackgroundGlowColor;
  Property<int> ExpBonus;
  Property<bool> ShowTYP;
  Property<bool> HasRingMenu;  // a tap on the badges opens it
  Event<> RingMenuAsked;

  void Init(const Ptr<SceneObject>& owner);
  void MoveToEntity(const Ptr<SceneObject>& object);  // whoever is inside shows his badges there
  void UpdateIcons();
  void ShowExpBonus(int amount, bool typ);  // rises and fades
  void OnOpenRingMenu() { RingMenuAsked(); }
  FIELDS(StatusIcons, BASE(Context), Icons, ProgressbarActive, ShowBackgroundGlow, BackgroundGlowColor, ExpBonus, ShowTYP, HasRingMenu,
         OnOpenRingMenu)

 private:
  void HintAtTheEdge(StatusIconContext& icon, bool show);

  Ref<SceneObject> owner, statusIcon, expBonus;
};

}  // namespace vantor::ui
