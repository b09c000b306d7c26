#include "game/Features/Positioning/Contexts/PositioningContext.h"

#include "engine/Physics/Collider.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/EntityGameObjectMap.h"

namespace vantor::positioning {

using building::BuildingContextMenuEvent;
using constructions::MapContext;

FIELDS_OF(PositioningContext, BASE(ui::RingMenuContext))

PositioningContext::PositioningContext() = default;
PositioningContext::~PositioningContext() = default;

static constexpr int confirmButton = 0;

void PositioningContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, bool isVisiting) {
  RingMenuContext::Init(eventManager, entityManager);
  IsClosable = false;  // the construction can be picked up again and the camera moved
  ActiveBackground = false;
  if (!isVisiting) AddButtons();
}

void PositioningContext::SetEventListeners() {
  RingMenuContext::SetEventListeners();
  Listen(BuildingContextMenuEvent::ActivatePositioningItem, &PositioningContext::OnActivatePositioningItem);
  Listen(BuildingContextMenuEvent::DeactivatePositioningItem, &PositioningContext::OnDeactivatePositioningItem);
  Listen(PositioningEvent::PositioningChanged, &PositioningContext::OnPositioningChanged);
}

// --- Its buttons

const char* PositioningContext::GetConfirmType() const {
  if (Construction->EmeraldCost > 0) return "confirm_with_emeralds";
  if (Construction->TYPCost > 0) return "confirm_with_typ";
  return Construction->REPCost > 0 ? "confirm_with_rep" : "confirm";
}

// The tutorial's last depot may stand anywhere, but only beside a street.
bool PositioningContext::MeetsRequiredStreet() const {
  if (!TutorialState::IsTutorialActive || Construction->TypeId.Get().find("AW") == std::string::npos) return true;
  const Vector2I size = Construction->SizeInTiles;
  const auto& streets = *constructions::ConstructionSystem::Instance->Streets;
  return streets.FindStreetAtDoor(1, Construction->Rotation, Construction->Position, size.X - 1, size.Y - 1).has_value();
}

void PositioningContext::AddButtons() {
  const bool canConfirm = !Construction->InvalidPosition && MeetsRequiredStreet();
  const auto confirm = AddButton(BuildingContextMenuEvent::OnBuildConfirm, "command_confirm", "RingMenu.Confirm", canConfirm);
  confirm->ButtonType = GetConfirmType();
  if (!TutorialState::IsTutorialActive) confirm->Needs = "HQ.PlaceObject.AreaNotFree";  // the tutorial has advice of its own
  AddButton(BuildingContextMenuEvent::OnBuildAbort, "command_cancel", "RingMenu.Cancel")->ButtonType = "cancel";
  const std::string& typeId = Construction->TypeId;
  if (TypeIdComparator::IsStreet(typeId) || TypeIdComparator::IsWaterDepot(typeId)) return;
  const auto rotate = AddButton(BuildingContextMenuEvent::OnBuildRotate, "command_building_rotate", "RingMenu.Rotate",
                                !TypeIdComparator::IsConsecutiveDecoration(typeId));
  rotate->Needs = "RingMenu.Needs.Sides";
  rotate->KeepsOpen = true;
}

void PositioningContext::SetEnabled(int button, bool isEnabled) {
  if (button >= 0 && button < CmdList.GetCount()) CmdList[button]->Enabled = isEnabled;
}

// --- Opening and closing

// The buttons are above it, so that they don't cover what is placed. They stay where they are when it's turned, for whoever taps again.
glm::vec3 PositioningContext::GetRoof() const {
  const Vector2I size = Construction->SizeInTiles;
  const constructions::GridWorldConverter converter;
  const float middle = converter.ToWorldSize(size.X + size.Y) / 4;  // of its longer and its shorter side
  auto place = converter.ToWorldPosition(Construction->Position) + glm::vec3(middle, 0, -middle);
  const auto object = shell::EntityGameObjectMap::Instance->Find(Construction->EntityId);
  if (const auto box = object ? object->GetBelow<Collider>() : nullptr) place.y = box->GetBounds().Max.y;
  return place;
}

void PositioningContext::OnOpenMenu() {
  Open();
  WarnOfMissingStreet();
  // Both must be well in view: the ground, because the map scrolls while a finger drags it near the edge, and the roof with the buttons.
  OnSetCameraPosition(MapContext::CalculateBuildingWorldPosition(*Construction), false);
  OnSetCameraPosition(GetRoof(), false);

  auto data = New<PositioningChangedData>();
  data->EntityId = Construction->EntityId;
  data->IsValid = !Construction->InvalidPosition;
  data->NewPosition = Construction->Position;
  data->NewRotation = Construction->Rotation;
  EventManager->QueueEvent(BuildingContextMenuEvent::PositioningMenuOpened, data);
}

void PositioningContext::OnCloseRingMenu() {
  CloseImmediately = true;
  RingMenuContext::OnCloseRingMenu();
  Construction = nullptr;
  EventManager->QueueEvent(selection::SelectionAction::DismissSelection);
}

// --- Following the construction

void PositioningContext::Update(float seconds) {
  if (Construction) {
    anchor = GetRoof();
    ShowName(Construction->GetNameKey(), Construction->GetShownLevel());  // an upgrade may end meanwhile
  }
  RingMenuContext::Update(seconds);
}

void PositioningContext::OnPositioningChanged(const Ptr<PositioningChangedData>& data) {
  if (!Construction || data->EntityId != Construction->EntityId) return;  // a refused move may put another one back
  SetEnabled(confirmButton, data->IsValid && MeetsRequiredStreet());
  WarnOfMissingStreet();
}

// There is room for it, but its vehicles could not leave. The tutorial has advice of its own.
void PositioningContext::WarnOfMissingStreet() {
  const Vector2I size = Construction->SizeInTiles;
  const bool isCutOff = !Construction->InvalidPosition && Construction->HasGate && TutorialState::Allows(Gate::Advice) &&
                        !constructions::ConstructionSystem::Instance->Streets->IsDoorConnected(
                            Construction->Level, Construction->Rotation, Construction->Position, size.X - 1, size.Y - 1);
  Refusal = isCutOff ? "LoadingScreen.Hint2" : "";
}

}  // namespace vantor::positioning
