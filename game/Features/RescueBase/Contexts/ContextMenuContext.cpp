#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/FrameworkEvent.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Currency/Utils/CurrencyUtils.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Data/GridSettings.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Research/Events/ResearchEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"

namespace vantor::rescuebase {

using building::BuildAction;
using building::BuildEvent;
using core::TypeIdComparator;
using inventory::InventoryEvent;
using operations::RealTimeOperationEvent;
using positioning::PositioningEvent;
using visiting::VisitPlayerEvent;

static constexpr const char* streetType = "D_STREET_01";

void ContextMenuContext::SetEventListeners() {
  RingMenuContext::SetEventListeners();
  Listen(selection::SelectionEvent::SelectionChanged, &ContextMenuContext::OnSelectionChanged);
  Listen(PositioningEvent::PositioningStarted, &ContextMenuContext::OnPositioningStarted);
  Listen(PositioningEvent::PositioningEnded, &ContextMenuContext::OnPositioningEnded);
  Listen(VisitPlayerEvent::VisitingPlayer, &ContextMenuContext::OnVisitingPlayer);
  Listen(VisitPlayerEvent::LeavingPlayer, &ContextMenuContext::OnLeavingPlayer);
  Listen(InventoryEvent::ServerInventoryPlaceRequestSent, &ContextMenuContext::OnRequestSent);
  Listen(InventoryEvent::ServerInventoryPlaceResponseReceived, &ContextMenuContext::OnResponseReceived);
  Listen(BuildEvent::StartBuildServerRequestSent, &ContextMenuContext::OnRequestSent);
  Listen(BuildEvent::StartBuildServerResponseReceived, &ContextMenuContext::OnResponseReceived);
  Listen(research::ResearchEvent::UpgradesAvailable, &ContextMenuContext::OnUpgradesAvailable);

  Listen(ButtonEvent::OnHelp, &ContextMenuContext::OnHelp);
  Listen(ButtonEvent::OnUpgradeConstructionButtonClicked, &ContextMenuContext::OnUpgradeConstructionButtonClicked);
  Listen(ButtonEvent::OnResearch, &ContextMenuContext::OnResearch);
  Listen(ButtonEvent::OnFinishBuildButtonClicked, &ContextMenuContext::OnFinishBuildButtonClicked);
  Listen(ButtonEvent::OnFinishUpgrade, &ContextMenuContext::OnFinishUpgrade);
  Listen(ButtonEvent::OnStore, &ContextMenuContext::OnStore);
  Listen(ButtonEvent::OnReplaceBuilding, &ContextMenuContext::OnReplaceBuilding);
  Listen(ButtonEvent::OnDestroyBuilding, &ContextMenuContext::OnDestroyBuilding);
  Listen(ButtonEvent::OnOpenDailyScoreTable, &ContextMenuContext::OnOpenDailyScoreTable);
}

// --- Opening and closing

Ptr<constructions::ConstructionContext> ContextMenuContext::FindConstruction(int entityId) const {
  for (int i = 0; map && entityId > 0 && i < map->Constructions.GetCount(); ++i)
    if (map->Constructions[i]->EntityId == entityId) return map->Constructions[i];
  return nullptr;
}

void ContextMenuContext::OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data) {
  const auto construction = FindConstruction(data->EntityId);
  // What can be torn down shows that by itself.
  if (construction && construction->Demolish.Get() && construction->Demolish->Allowed && construction->TypeId.Get() != streetType) return;
  if (construction && !isPositioning)
    OpenFor(*construction);
  else if (!construction)
    OnCloseRingMenu();
  SelectedConstruction = construction;
  SelectedEntity = data->EntityId;
  EventManager->QueueEvent(ButtonEvent::SelectionChanged, construction);
}

static glm::vec3 GetCentre(const constructions::ConstructionContext& construction) {
  auto size = construction.SizeInTiles.Get();
  if (construction.Rotation == GridRotation::East || construction.Rotation == GridRotation::West) std::swap(size.X, size.Y);
  return construction.WorldPosition.Get() + glm::vec3(size.X, 0, -size.Y) * positioning::GridSettings::TileSize / 2.f;
}

void ContextMenuContext::OpenFor(ConstructionContext& construction) {
  const auto& type = construction.TypeId.Get();
  const bool isStatue = TypeIdComparator::IsStatueWithLevel(type);
  EntityName = (type.starts_with("B_") ? "Building." : "Decoration.") + (isStatue ? construction.Visualization.Get() : type) + ".Name";
  EntityLevel = construction.CanBeStored ? 0 : std::max(construction.Level.Get(), 1);
  buttons.clear();
  CmdList.Clear();
  if (!VisitingPlayer) AddButtons(construction);
  AudioUtils::OnPlaySound("TAP");
  Open();
  OnSetCameraPosition(GetCentre(construction), true);
}

void ContextMenuContext::OnCloseRingMenu() {
  if (!SelectedConstruction.Get()) return;
  RingMenuContext::OnCloseRingMenu();
  SelectedConstruction = nullptr;
  EventManager->QueueEvent(selection::SelectionAction::DismissSelection);
}

void ContextMenuContext::OnPositioningEnded() {
  isPositioning = false;
  constexpr int lastStepWithoutShop = 50;
  if (!TutorialState::IsTutorialActive || TutorialState::CurrentStep > lastStepWithoutShop)
    EventManager->QueueEvent(RealTimeOperationEvent::SetShopButtonInteractable, true);
}

// --- The buttons of a construction

bool ContextMenuContext::CanBeUpgraded(const ConstructionContext& construction) {
  const int highest = shell::GameBehaviour::Instance->GetMaxHQLevel();
  if (construction.CanBeStored) return false;
  if (TypeIdComparator::IsHQ(construction.TypeId.Get())) return construction.Level < highest;
  const auto& next = construction.Upgrade.Get();
  return next && next->RequiredConstructionLevel <= highest && construction.Level < construction.MaxLevel;
}

void ContextMenuContext::AddButtons(const ConstructionContext& construction) {
  const auto& type = construction.TypeId.Get();
  const auto& research = construction.Research.Get();
  const bool isStored = construction.CanBeStored, isFree = !isServerAsked;
  const auto add = [&](bool applies, ButtonEvent event, const char* icon, const char* name, bool enabled) {
    if (!applies) return;
    buttons.push_back(event);
    AddButton(icon, name, enabled);
  };
  add(!isStored || TypeIdComparator::IsAntennaOrStatue(type), ButtonEvent::OnHelp, "game_ring_icon_help", "RingMenu.Help", isFree);
  add(construction.BuildTime > 0, ButtonEvent::OnFinishBuildButtonClicked, "command_finish", "RingMenu.Finish", true);
  add(construction.UpgradeTime > 0, ButtonEvent::OnFinishUpgrade, "command_finish", "RingMenu.Finish", true);
  add(CanBeUpgraded(construction), ButtonEvent::OnUpgradeConstructionButtonClicked, "game_ring_icon_upgrade", "RingMenu.Upgrade",
      !(research && research->RunningUpgrade.Get()) && !construction.UpgradingDisabled && !construction.BuildOrUpgradeInProgress);
  add(isStored, ButtonEvent::OnStore, "command_building_inventory", "RingMenu.Store", isFree);
  add(construction.IsMovable, ButtonEvent::OnReplaceBuilding, "command_move", "RingMenu.Move", isFree);
  add(research && construction.UpgradeTime <= 0, ButtonEvent::OnResearch, "command_building_technology", "RingMenu.Research",
      research && research->IsActive);
  add(type == streetType, ButtonEvent::OnDestroyBuilding, "command_building_inventory", "RingMenu.Remove", true);
}

void ContextMenuContext::OnClick(int button) {
  const auto& item = CmdList[button];
  if (item->Enabled) EventManager->QueueEvent(buttons.at(static_cast<size_t>(button)));
}

// --- What they do

void ContextMenuContext::OpenWindow(const std::string& windowId) {
  const auto construction = SelectedConstruction.Get();
  OnCloseRingMenu();
  ui::WindowModels::Open(windowId, construction);
}

void ContextMenuContext::OnFinishBuildButtonClicked() {
  auto data = New<core::EntityIdData>();
  data->EntityId = SelectedEntity;
  AskForEmeralds("ConfirmEmeraldsAction.BuildConstruction.Title", SelectedConstruction->BuildTime,
                 New<GameEvent>(BuildAction::FinishBuild, data));
}

void ContextMenuContext::OnFinishUpgrade() {
  auto data = New<upgrading::FinishUpgradeData>();
  data->EntityId = SelectedEntity;
  AskForEmeralds("ConfirmEmeraldsAction.UpgradeConstruction.Title", SelectedConstruction->UpgradeTime,
                 New<GameEvent>(upgrading::UpgradeAction::FinishUpgrade, data));
}

void ContextMenuContext::AskForEmeralds(const std::string& title, float seconds, const Ptr<GameEvent>& action) {
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = action;
  payment->EmeraldsCost = currency::CurrencyUtils::GetEmeraldCosts(seconds);
  payment->DoNotUpdateBalanceImmediately = true;
  OnCloseRingMenu();
  WindowUtils::ShowInformationDialog(title, "RingMenu.FinishForEmeralds", New<GameEvent>(currency::CurrencyAction::CheckBalance, payment),
                                     std::to_string(payment->EmeraldsCost));
}

void ContextMenuContext::OnStore() {
  EventManager->QueueEvent(inventory::InventoryAction::Store, SelectedEntity);
  OnCloseRingMenu();
}

void ContextMenuContext::OnReplaceBuilding() {
  auto data = New<positioning::StartPositioningData>();
  data->TypeId = SelectedConstruction->TypeId;
  data->EntityId = SelectedEntity;
  data->StartPosition = SelectedConstruction->Position;
  data->OpenRingMenu = true;
  EventManager->QueueEvent(positioning::PositioningAction::StartPositioning, data);
  EventManager->QueueEvent(RealTimeOperationEvent::CloseRingMenu);
}

void ContextMenuContext::OnDestroyBuilding() {
  auto data = New<demolishing::DemolishData>();
  data->EntityId = SelectedEntity;
  EventManager->QueueEvent(demolishing::DemolishAction::Demolish, data);
  EventManager->QueueEvent(RealTimeOperationEvent::CloseRingMenu);
}

void ContextMenuContext::OnOpenDailyScoreTable() {
  EventManager->QueueEvent(RealTimeOperationEvent::CloseRingMenu);
  EventManager->QueueEvent(ui::MenuBarUIEvent::OpenDailyScoreTable);
}

}  // namespace vantor::rescuebase
