#include "game/UI/StatusIcons/StatusIcons.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/UI/StatusIcons/StatusIconEventHandling.h"

namespace vantor::ui {

using operations::RealTimeOperationEvent;

namespace {

using Status = const StatusIcons&;

struct Badge {
  const char* Picture;
  bool (*IsShown)(Status);
  float StatusIcons::* Percent = nullptr;
  bool StatusIcons::* Warning = nullptr;  // also shown at the screen's edge
  bool Pulses = false;
};

bool NeedsDoctor(Status s) {
  return !s.ShowDead && (s.ProgressbarActive ? s.ShowMDInfo : (s.ShowMDInfo || s.ShowBecomeInjured) && !s.ShowDLFInfo);
}

// In their order from left to right.
constexpr Badge badges[] = {
    {"Dead", [](Status s) { return s.ShowDead; }},
    {"FireWarning", [](Status s) { return (s.ShowFireWarning || s.ShowFireRegeneration) && !s.ShowDead; }, &StatusIcons::FireShieldPercent,
     &StatusIcons::ShowFireWarning},
    {"AttackWarning", [](Status s) { return (s.ShowAttackWarning || s.ShowAttackRegeneration) && !s.ShowDead; },
     &StatusIcons::AttackShieldPercent, &StatusIcons::ShowAttackWarning},
    {"Stunned", [](Status s) { return s.ShowStunned; }, &StatusIcons::StunnedPercent},
    {"Criminal", [](Status s) { return s.ShowGangster && !s.ShowStunned; }},
    {"Terrorist", [](Status s) { return s.ShowTerrorist && !s.ShowStunned; }},
    {"Explosion_Info", [](Status s) { return s.ShowExplosionInfo && !s.ShowDead; }},
    {"FW_Info", [](Status s) { return s.ShowFWInfo || s.ShowDLFInfo; }},
    {"PD_Info", [](Status s) { return s.ShowGaperInfo && !s.ShowDead; }},
    {"Tec_Info", [](Status s) { return s.ShowTecInfo; }},
    {"MD_Urgent", [](Status s) { return NeedsDoctor(s) && s.IsMostUrgent; }, nullptr, nullptr, true},
    {"MD_Info", [](Status s) { return NeedsDoctor(s) && !s.IsMostUrgent; }},
    {"RescueDog", [](Status s) { return s.ShowMissingPerson; }},
    {"Tasty", [](Status s) { return s.ShowTasty; }},
    {"PersonLoaded", [](Status s) { return s.ShowPersonLoaded; }},
    {"CriminalLoaded", [](Status s) { return s.ShowGangsterLoaded; }},
    {"BoatLoaded", [](Status s) { return s.ShowBoatLoaded; }},
};

Ptr<StatusIconContext> MakeIcon(const Badge& badge) {
  const auto icon = New<StatusIconContext>();
  icon->Picture = badge.Picture;
  icon->HasPercent = badge.Percent != nullptr;
  icon->Pulses = badge.Pulses;
  return icon;
}

}  // namespace

glm::vec3 StatusIcons::GetPlaceOver(const SceneObject& object) {
  constexpr glm::vec3 offset(0, 2, 0);
  const auto box = object.Get<BoxCollider>();
  if (!box) return object.GetPosition() + offset;
  const auto bounds = box->GetBounds();
  return glm::vec3((bounds.Min.x + bounds.Max.x) / 2, bounds.Max.y, (bounds.Min.z + bounds.Max.z) / 2) + offset;
}

Ptr<SceneObject> StatusIcons::GetDisplay() {
  if (display) return display;
  display = World::Instantiate("operations/StatusIcons", owner);
  display->GetOrAdd<ContextHolder>()->SetContext(this);
  display->SetPosition(GetPlaceOver(*owner));
  SetLift(lift);
  display->Add<StatusIconEventHandling>()->Follow(this);
  return display;
}

void StatusIcons::MoveToEntity(const Ptr<SceneObject>& object) {
  if (!owner) return;
  aside = {};
  SetLift(0);
  AttachToEntity(object);
  display->SetPosition(GetPlaceOver(*object));
}

void StatusIcons::AttachToEntity(const Ptr<SceneObject>& object) {
  if (!owner) return;
  const auto place = GetDisplay()->GetPosition();
  display->SetParent(object, false);
  display->SetPosition(place);
}

WorldWidget& StatusIcons::GetWidget() { return *GetDisplay()->Get<WorldWidget>(); }

void StatusIcons::SetLift(float metres) {
  lift = metres;
  if (!display) return;
  auto& widget = GetWidget();
  widget.Offset.y = lift;
  widget.Aside = aside;
}

void StatusIcons::StandAt(float height, glm::vec2 asideOfWidget) {
  aside = asideOfWidget;
  SetLift(height + owner->GetPosition().y - GetPlaceOver(*owner).y);
}

void StatusIcons::UpdateIcons() {
  int place = 0;
  for (const auto& badge : badges) {
    const bool isShown = badge.IsShown(*this);
    const bool isThere = place < Icons.GetCount() && Icons[place]->Picture.Get() == badge.Picture;
    if (!isShown && !isThere) continue;
    if (!isThere) Icons.Insert(place, MakeIcon(badge));
    const auto icon = Icons[place];
    icon->IsWarning = isShown && badge.Warning && this->*badge.Warning;
    if (badge.Percent) icon->Percent = this->*badge.Percent;
    UpdateEdgeHint(*icon);
    if (isShown)
      ++place;
    else
      Icons.RemoveAt(place);
  }
  const bool isNeeded = place > 0 || expBonus;
  if (owner && (isNeeded || display)) GetDisplay()->SetActive(isNeeded);
}

void StatusIcons::SetDisplayActive(bool active) {
  isDisplayActive = active;
  for (const auto& icon : Icons) UpdateEdgeHint(*icon);
}

void StatusIcons::UpdateEdgeHint(StatusIconContext& icon) {
  const bool show = icon.IsWarning && isDisplayActive;
  if (show == bool(icon.EdgeHint)) return;
  auto hint = std::exchange(icon.EdgeHint, nullptr);
  if (show) {
    icon.EdgeHint = hint = New<StatusIconEventData>();
    hint->GameObject = display;
    hint->IconName = icon.Picture;
    hint->BackgroundGlow = this;
  }
  if (const auto host = shell::GameBehaviour::Instance.Lock(); host && host->GetGame())
    host->GetGame()->EventManager->QueueEvent(
        show ? EventWith<Ptr<StatusIconEventData>>(RealTimeOperationEvent::AddHintIcon) : RealTimeOperationEvent::RemoveHintIcon, hint);
}

void StatusIcons::ShowExpBonus(int amount, bool typ) {
  if (!owner) return;
  ExpBonus = amount;
  ShowTYP = typ;
  if (expBonus) expBonus->DestroyNow();
  GetDisplay()->SetActive(true);
  expBonus = World::Instantiate("operations/ExpBonus", display);
}

}  // namespace vantor::ui
