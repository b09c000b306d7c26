#include "game/UI/StatusIcons/StatusIcons.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {

using operations::RealTimeOperationEvent;

namespace {

using Status = const StatusIcons&;

struct Badge {
  const char* Picture;
  bool (*IsShown)(Status);
  float StatusIcons::*Percent = nullptr;
  bool StatusIcons::*Warning = nullptr;  // while it holds, the screen's edge tells of it too
};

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
    {"MD_Info",
     [](Status s) {
       return !s.ShowDead && (s.ProgressbarActive ? s.ShowMDInfo : (s.ShowMDInfo || s.ShowBecomeInjured) && !s.ShowDLFInfo);
     }},
    {"RescueDog", [](Status s) { return s.ShowMissingPerson; }},
    {"Tasty", [](Status s) { return s.ShowTasty; }},
    {"PersonLoaded", [](Status s) { return s.ShowPersonLoaded; }},
    {"CriminalLoaded", [](Status s) { return s.ShowGangsterLoaded; }},
    {"BoatLoaded", [](Status s) { return s.ShowBoatLoaded; }},
};

}  // namespace

void StatusIcons::Init(const Ptr<SceneObject>& newOwner) {
  owner = newOwner;
  statusIcon = World::Instantiate("operations/StatusIcons", newOwner);
  statusIcon->GetOrAdd<ContextHolder>()->SetContext(this);
  MoveToEntity(newOwner);
}

// Two metres over its box, or over its place.
void StatusIcons::MoveToEntity(const Ptr<SceneObject>& object) {
  auto top = object->GetPosition();
  if (const auto box = object->Get<BoxCollider>()) top.y = std::max(top.y, box->GetBounds().Max.y);
  statusIcon->SetParent(object);
  statusIcon->SetPosition(top + glm::vec3(0, 2, 0));
}

void StatusIcons::UpdateIcons() {
  int place = 0;
  for (const auto& badge : badges) {
    const bool isShown = badge.IsShown(*this);
    const bool isThere = place < Icons.GetCount() && Icons[place]->Picture.Get() == badge.Picture;
    if (isShown && !isThere) {
      const auto icon = New<StatusIconContext>();
      icon->Picture = badge.Picture;
      icon->HasPercent = badge.Percent != nullptr;
      Icons.Insert(place, icon);
    }
    if (isShown || isThere) HintAtTheEdge(*Icons[place], isShown && badge.Warning && this->*badge.Warning);
    if (isThere && !isShown) Icons.RemoveAt(place);
    if (!isShown) continue;
    if (badge.Percent) Icons[place]->Percent = this->*badge.Percent;
    ++place;
  }
}

void StatusIcons::HintAtTheEdge(StatusIconContext& icon, bool show) {
  if (show == bool(icon.EdgeHint)) return;
  const auto events = GameWindowContext::GetEventManager();
  if (show) {
    icon.EdgeHint = New<StatusIconEventData>();
    icon.EdgeHint->GameObject = owner;
    icon.EdgeHint->IconName = icon.Picture;
    events->QueueEvent(RealTimeOperationEvent::AddHintIcon, icon.EdgeHint);
  } else {
    events->QueueEvent(RealTimeOperationEvent::RemoveHintIcon, std::exchange(icon.EdgeHint, nullptr));
  }
}

void StatusIcons::ShowExpBonus(int amount, bool typ) {
  ExpBonus = amount;
  ShowTYP = typ;
  if (expBonus) expBonus->DestroyNow();
  expBonus = World::Instantiate("operations/ExpBonus", statusIcon);
}

}  // namespace vantor::ui
