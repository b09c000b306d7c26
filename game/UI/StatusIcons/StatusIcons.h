#pragma once
#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {
class WorldWidget;
}

namespace vantor::ui {

class StatusIcons;

// A warning for the indicators at the screen's edge: AddHintIcon and RemoveHintIcon carry it.
struct StatusIconEventData : Object {
  Ref<SceneObject> GameObject;
  std::string IconName;
  Ref<StatusIcons> BackgroundGlow;  // the indicator glows like these badges: see ShowBackgroundGlow and BackgroundGlowColor
};

class StatusIconContext : public Context {
 public:
  Property<std::string> Picture;
  Property<bool> HasPercent;
  Property<float> Percent;  // what is left of a shield, or of the time
  Property<bool> Pulses;    // to stand out among others
  bool IsWarning = false;
  Ptr<StatusIconEventData> EdgeHint;  // while the warning is reported to the screen's edge
  FIELDS(StatusIconContext, BASE(Context), Picture, HasPercent, Percent, Pulses)
};

// The badges over an object of an operation. The object sets the flags, then calls UpdateIcons.
class StatusIcons : public Context {
 public:
  bool ShowFireWarning = false, ShowFireRegeneration = false;      // FireShieldPercent falls or rises
  bool ShowAttackWarning = false, ShowAttackRegeneration = false;  // AttackShieldPercent likewise
  bool ShowDead = false, ShowBecomeInjured = false, ShowMissingPerson = false, ShowTasty = false;
  bool ShowPersonLoaded = false, ShowGangsterLoaded = false, ShowBoatLoaded = false;
  bool ShowGangster = false, ShowTerrorist = false, ShowStunned = false;
  bool ShowFWInfo = false, ShowDLFInfo = false, ShowGaperInfo = false, ShowTecInfo = false, ShowMDInfo = false;  // which unit is needed
  bool ShowExplosionInfo = false;
  bool ShowTriggerInfo = false;  // has no badge
  bool IsMostUrgent = false;     // of all who need a doctor
  float FireShieldPercent = 100, AttackShieldPercent = 100, StunnedPercent = 100;

  Collection<Ptr<StatusIconContext>> Icons;
  Property<bool> ProgressbarActive;  // there is a bar below the badges
  Property<bool> ShowBackgroundGlow;
  Property<glm::vec4> BackgroundGlowColor;
  Property<int> ExpBonus;
  Property<bool> ShowTYP;
  Property<bool> HasRingMenu;  // a tap on the badges opens it
  Event<> RingMenuAsked;

  static glm::vec3 GetPlaceOver(const SceneObject& object);  // the position for its badges and bars

  void Init(const Ptr<SceneObject>& newOwner) { owner = newOwner; }  // nothing is shown without an owner
  bool HasOwner() const { return bool(owner); }
  // A person inside a vehicle or a house shows its badges there: over it, or where they are now.
  void MoveToEntity(const Ptr<SceneObject>& object);
  void AttachToEntity(const Ptr<SceneObject>& object);
  bool IsShown() const { return ProgressbarActive || Icons.GetCount() > 0; }
  WorldWidget& GetWidget();
  float GetLift() const { return lift; }
  glm::vec2 GetAside() const { return aside; }
  void SetLift(float metres);                           // raises badges and bars above their usual place
  void StandAt(float height, glm::vec2 asideOfWidget);  // so many metres over their owner's origin instead, and moved on the screen
  void SetDisplayActive(bool active);                   // called by the display as it appears and disappears
  void UpdateIcons();
  void ShowExpBonus(int amount, bool typ);  // rises and fades
  void OnOpenRingMenu() { RingMenuAsked(); }
  FIELDS(StatusIcons, BASE(Context), Icons, ProgressbarActive, ShowBackgroundGlow, BackgroundGlowColor, ExpBonus, ShowTYP, HasRingMenu,
         OnOpenRingMenu)

 private:
  Ptr<SceneObject> GetDisplay();  // created on first use, since most objects never show a badge
  void UpdateEdgeHint(StatusIconContext& icon);

  Ref<SceneObject> owner, display, expBonus;
  float lift = 0;
  glm::vec2 aside{0};
  bool isDisplayActive = false;
};

}  // namespace vantor::ui
