/*
 * Gives a person the model and the animator settings of the tool named by Equipment.
 * UpdateHeldEquipment does the work: it discards the old model, looks the type up in Tools, and
 * builds the new one in the right hand. LinkEquipment and UnlinkEquipment then only move that
 * model between hand and floor anchor, with HasEquipmentLinked recording which applies. The
 * stretcher is separate, a pair of scene objects of which one is shown at a time.
 */
#include "engine/Animation/Animator.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

namespace {

// Hands selects the animator layer, one-handed or two-handed. A null AnimatorFlag means that the
// tool sets no flag of its own.
struct Tool {
  EquipmentType Type;
  const char* Template;
  const char* ObjectName;
  int Hands;
  const char* AnimatorFlag = nullptr;
};

constexpr std::array Tools{
    Tool{EquipmentType::EQUIP_EXTINGUISHER, "Equipments/FireExtinguisher", "fireextinguisher_", 2},
    Tool{EquipmentType::EQUIP_FIREHOSE, "Equipments/FireHose", "equipment", 1},
    Tool{EquipmentType::EQUIP_SHEARS, "Equipments/Shears", "jawsoflife", 2},
    Tool{EquipmentType::EQUIP_MEGAPHONE, "Equipments/Megaphone", "megaphone", 1, "HasEquipment"},
    Tool{EquipmentType::EQUIP_GUN, "Equipments/Gun", "gun", 2, "HasGun"},
    Tool{EquipmentType::EQUIP_PISTOL, "Equipments/Pistol", "pistol", 2, "HasGun"},
    Tool{EquipmentType::EQUIP_HEAL, "Equipments/MedicCase", "vantorcase", 1},
    Tool{EquipmentType::EQUIP_REPAIR, "Equipments/EngineerCase", "thwbag", 1},
};

// Clearing the local position and rotation puts the tool exactly at its holder, whatever pose it
// had under the previous one.
void Attach(SceneObject& tool, const Ptr<SceneObject>& holder) {
  tool.SetParent(holder, false);
  tool.SetLocalPosition(glm::vec3(0));
  tool.SetLocalRotation(glm::quat(1, 0, 0, 0));
}

}  // namespace

void Human::ChangeEquipment(EquipmentType type) {
  Equipment = type;
  UpdateHeldEquipment(true);
}

void Human::SetDefaultEquipment() {
  // Other squads keep the Equipment they already have; for them only the model is loaded.
  if (SquadType == SquadType::SQUAD_DOCTOR || SquadType == SquadType::SQUAD_ENGINEER) {
    Equipment = SquadType == SquadType::SQUAD_DOCTOR ? EquipmentType::EQUIP_HEAL : EquipmentType::EQUIP_REPAIR;
    SetAnimatorBool("IsEquiped", true);
  }
  UpdateHeldEquipment(true);
}

void Human::UpdateHeldEquipment(bool forceLoad) {
  if (!isAwake || IsWaitingForBody()) return;  // it takes its tool when it starts
  if (RightEquipment) {
    RightEquipment->SetActive(false);
    RightEquipment->Destroy();
  }
  RightEquipment = nullptr;
  EquipmentBehaviour = nullptr;

  // A type without an entry in Tools counts as zero hands, so it gets no model and both layers end
  // at weight 0.
  const auto tool = std::ranges::find(Tools, Equipment, &Tool::Type);
  const int hands = tool == Tools.end() ? 0 : tool->Hands;
  if (hands > 0 && RightHand) {
    RightEquipment = World::Instantiate(tool->Template, RightHand);
    RightEquipment->Name = tool->ObjectName;
    EquipmentBehaviour = RightEquipment->Get<realtimeoperations::EquipmentBehaviour>();
    // A tool built while its person is hidden has to start hidden too, or it would float in view
    // alone.
    if (!IsVisible()) SetEquipmentVisibility(false);
    HasEquipmentLinked = true;
  }

  const auto animator = RequireAnimator();
  if (!animator) return;
  // The check on hands also guards the iterator, which points past the table when no entry was
  // found.
  if (hands > 0 && tool->AnimatorFlag) animator->SetBool(tool->AnimatorFlag, true);
  if (Equipment == EquipmentType::EQUIP_NONE)
    for (const char* flag : {"HasMegaphone", "HasEquipment", "HasGun"}) animator->SetBool(flag, false);
  // The comparisons turn into weights of 0 or 1: a two-handed tool gives 0 here and 1 for the
  // layer below.
  animator->SetLayerWeight(animator->FindLayer("EquipmentOneHanded"), hands == 1);
  animator->SetLayerWeight(animator->FindLayer("EquipmentTwoHanded"), hands == 2);
}

void Human::SetEquipmentVisibility(bool visibility) {
  if (RightEquipment) RightEquipment->SetActive(visibility);
}

void Human::ToggleFireHose(bool enterExtinguishState) {
  if (!RightEquipment) return;
  const auto carried = RightEquipment->FindBelow("firehose01"), inUse = RightEquipment->FindBelow("firehose02");
  // Both parts must exist before either is switched, so the hose never vanishes or appears twice.
  if (!carried || !inUse) return;
  carried->SetActive(!enterExtinguishState);
  inUse->SetActive(enterExtinguishState);
}

void Human::LinkEquipment() {
  // A tool that is already linked isn't attached again, which keeps its current local pose.
  if (RightEquipment && !HasEquipmentLinked) Attach(*RightEquipment, RightHand);
  HasEquipmentLinked = true;
}

void Human::UnlinkEquipment() {
  if (RightEquipment && EquipmentFloorAnchor) Attach(*RightEquipment, EquipmentFloorAnchor);
  HasEquipmentLinked = false;
}

void Human::TriggerEquipmentAnimation(std::string_view triggerName) {
  if (const auto animator = RightEquipment ? RightEquipment->GetBelow<Animator>() : nullptr) animator->SetTrigger(triggerName);
}

void Human::SetParamedicsState(bool empty) {
  // Both objects are checked before either changes, so a missing one leaves the display as it was.
  if (!StretcherEmpty) return Logger(this).LogError("StretcherEmpty is not assigned.");
  if (!StretcherFull) return Logger(this).LogError("StretcherFull is not assigned.");
  StretcherEmpty->SetActive(empty);
  StretcherFull->SetActive(!empty);
}

void Human::ShowOnStretcher(const Human& patient) {
  const auto lying = StretcherFull ? StretcherFull->FindBelow("Patient") : nullptr;
  const auto body = patient.GetObject().GetBelow<Model>(true);
  // The dummy on the stretcher takes on the patient's model name. If either model is missing, the
  // full stretcher still appears, with the dummy unchanged.
  if (lying && body) lying->Get<Model>()->SetModelName(body->GetModelName());
  SetParamedicsState(false);
}

}  // namespace vantor::realtimeoperations
