#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"

#include "engine/Widgets/LastTap.h"
#include "game/Audio/AudioUtils.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/FrameworkEvent.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"

namespace vantor::rescuebase {

using building::BuildAction;
using building::BuildEvent;
using constructions::ConstructionEvent;
using ButtonEvent = building::BuildingContextMenuEvent;
using operations::RealTimeOperationEvent;
using positioning::PositioningEvent;
using positioning::PositioningSystem;
using selection::SelectOnTap;

FIELDS_OF(ContextMenuContext, BASE(ui::RingMenuContext), SelectedConstruction)

ContextMenuContext::~ContextMenuContext() = default;

ContextMenuContext::ContextMenuContext(Ptr<constructions::MapContext> map) : map(std::move(map)) {}

void ContextMenuContext::SetEventListeners() {
  RingMenuContext::SetEventListeners();
  Listen(selection::SelectionEvent::SelectionChanged, &ContextMenuContext::OnSelectionChanged);
  Listen(PositioningEvent::PositioningEnded, &ContextMenuContext::OnPositioningEnded);
  Listen(BuildEvent::ConstructionFinished, &ContextMenuContext::OnFinished);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &ContextMenuContext::OnFinished);
  Listen(upgrading::UpgradeEvent::UpgradingEnabled, &ContextMenuContext::OnFinished);

  Listen(ButtonEvent::OnHelp, &ContextMenuContext::OnHelp);
  Listen(ButtonEvent::OnUpgradeConstructionButtonClicked, &ContextMenuContext::OnUpgradeConstructionButtonClicked);
  Listen(ButtonEvent::OnResearch, &ContextMenuContext::OnResearch);
  Listen(ButtonEvent::OnFinishBuildButtonClicked, &ContextMenuContext::OnFinishBuildButtonClicked);
  Listen(ButtonEvent::OnFinishUpgrade, &ContextMenuContext::OnFinishUpgrade);
  Listen(ButtonEvent::OnStore, &ContextMenuContext::OnStore);
  Listen(ButtonEvent::OnReplaceBuilding, &ContextMenuContext::OnReplaceBuilding);
  Listen(ButtonEvent::OnSelectDecorationRow, &ContextMenuContext::OnSelectDecorationRow);
  Listen(ButtonEvent::OnOpenDailyScoreTable, &ContextMenuContext::OnOpenDailyScoreTable);
}

// --- Opening and closing

void ContextMenuContext::OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data) {
  const auto construction = data->EntityId > 0 ? map->GetConstruction(data->EntityId) : nullptr;
  // An obstacle that can be cleared has its own prompt.
  const auto demolition = construction ? construction->Demolish.Get() : nullptr;
  if (demolition && demolition->Allowed) return;
  if (!construction)
    OnCloseRingMenu();
  else if (!positioning::Placing::IsOn())
    OpenFor(*construction);
  SelectedConstruction = construction;
  SelectedEntity = data->EntityId;
  EventManager->QueueEvent(ButtonEvent::SelectionChanged, construction);
}

void ContextMenuContext::OpenFor(const ConstructionContext& construction) {
  ShowButtons(construction);
  AudioUtils::OnPlaySound("TAP");
  Open();
  OnSetCameraPosition(constructions::MapContext::CalculateBuildingWorldPosition(construction), true);
}

void ContextMenuContext::ShowButtons(const ConstructionContext& construction) {
  LeaveRow();
  Refusal = "";
  ShowName(construction.GetNameKey(), construction.GetShownLevel());
  CmdList.Clear();
  if (!visiting::Visit::IsOn) AddButtons(construction);
}

void ContextMenuContext::UpdateButtons() {
  if (RingMenu && RingMenu->Context == this && SelectedConstruction.Get()) ShowButtons(*SelectedConstruction.Get());
}

void ContextMenuContext::OnCloseRingMenu() {
  if (!SelectedConstruction.Get()) return;
  LeaveRow();
  RingMenuContext::OnCloseRingMenu();
  SelectedConstruction = nullptr;
  EventManager->QueueEvent(selection::SelectionAction::DismissSelection);
}

// Once this selection has ended, another construction can get the tap.
void ContextMenuContext::OnTapScene(glm::vec2 point) {
  const auto tapped = SelectOnTap::FindConstruction(SelectOnTap::FindTapped(point));
  if (tapped && tapped->EntityId == SelectedEntity) return;
  auto tap = New<Gesture>();
  tap->StartPosition = point;
  EventManager->QueueEvent(selection::SelectionAction::Tap, tap);
}

void ContextMenuContext::OnPositioningEnded() {
  if (TutorialState::Allows(Gate::Shop)) EventManager->QueueEvent(RealTimeOperationEvent::SetShopButtonInteractable, true);
}

// --- The buttons of a construction

void ContextMenuContext::AddButtons(const ConstructionContext& construction) {
  const std::string& type = construction.TypeId;
  const auto& research = construction.Research.Get();
  const bool isStorable = construction.CanBeStored, isFree = !construction.IsTemporary();  // the server knows it

  if (!isStorable || TypeIdComparator::IsAntennaOrStatue(type))
    AddButton(ButtonEvent::OnHelp, "game_ring_icon_help", "RingMenu.Help")->ButtonType = "center";
  if (construction.BuildTime > 0)
    AddButton(ButtonEvent::OnFinishBuildButtonClicked, "command_finish", "RingMenu.Finish",
              !construction.WaitingForFinishBuildServerResponse)
        ->ButtonType = "emeralds";
  if (construction.UpgradeTime > 0)
    AddButton(ButtonEvent::OnFinishUpgrade, "command_finish", "RingMenu.Finish", !construction.WaitingForFinishUpgradeServerResponse)
        ->ButtonType = "emeralds";
  if (construction.HasFurtherLevel()) {
    const bool isFreeToGrow = !construction.UpgradingDisabled && !construction.BuildOrUpgradeInProgress;
    const auto button = AddButton(ButtonEvent::OnUpgradeConstructionButtonClicked, "game_ring_icon_upgrade", "RingMenu.Upgrade",
                                  isFreeToGrow && !construction.UpgradeFromServerApprove);
    button->ButtonType = "care";
    if (!isFreeToGrow) button->Needs = construction.UpgradingDisabled ? "RingMenu.Needs.Research" : "RingMenu.Needs.Work";
    button->Flash = construction.IsUpgradable();
  }
  if (isStorable)
    AddButton(ButtonEvent::OnStore, "command_building_inventory", "RingMenu.Store", isFree && !construction.BuildOrUpgradeInProgress)
        ->Needs = construction.BuildOrUpgradeInProgress ? "RingMenu.Needs.Work" : "";
  const bool isDemolishing = construction.Demolish.Get() && construction.Demolish->Demolishing;
  if (construction.Level >= 0 && !isDemolishing && construction.IsMovable)
    AddButton(ButtonEvent::OnReplaceBuilding, "command_move", "RingMenu.Move", isFree)->ButtonType = "tool";
  if (TypeIdComparator::IsConsecutiveDecoration(type))
    AddButton(ButtonEvent::OnSelectDecorationRow, "command_select", "RingMenu.SelectRow", isFree)->KeepsOpen = true;
  if (research && construction.UpgradeTime <= 0) {
    const auto button = AddButton(ButtonEvent::OnResearch, "command_building_technology", "RingMenu.Research", research->IsActive);
    button->ButtonType = "center";
    button->Needs = "RingMenu.Needs.Work";
    button->Flash = research->IsResearchAvailable;
  }
  for (const auto& button : CmdList)
    if (button->Needs.empty()) button->Needs = "RingMenu.Needs.Answer";  // from the server
}

// --- Button actions

void ContextMenuContext::OnHelp() { help::HelpContext::OpenConstructionHelp(SelectedConstruction->TypeId); }

// Its last upgrade may have finished while the menu was open.
void ContextMenuContext::OnUpgradeConstructionButtonClicked() {
  if (!SelectedConstruction->HasFurtherLevel()) return Logger(this).LogError("Maximum construction level reached");
  ui::WindowModels::Open("UpgradeConstruction", SelectedConstruction.Get());
}

void ContextMenuContext::OnResearch() { ui::WindowModels::Open("Research", SelectedConstruction.Get()); }

void ContextMenuContext::OnFinishBuildButtonClicked() {
  AskForEmeralds("BuildConstruction", &ConstructionContext::BuildTime,
                 NewEvent(BuildAction::FinishBuild, New<core::EntityIdData>(SelectedEntity)), ButtonEvent::FinishBuildWindowClosed);
}

void ContextMenuContext::OnFinishUpgrade() {
  auto data = New<upgrading::FinishUpgradeData>();
  data->EntityId = SelectedEntity;
  AskForEmeralds("UpgradeConstruction", &ConstructionContext::UpgradeTime, NewEvent(upgrading::UpgradeAction::FinishUpgrade, data),
                 ButtonEvent::FinishUpgradeWindowClosed);
}

void ContextMenuContext::AskForEmeralds(const std::string& kind, Property<float> ConstructionContext::* secondsLeft,
                                        const Ptr<GameEvent>& action, EventWith<> closedEvent) {
  const auto findPrice = [construction = Ref(SelectedConstruction.Get()), secondsLeft] {
    return construction ? backend::shop::CurrencyUtils::GetEmeraldCosts(construction.Lock().Get()->*secondsLeft) : 0;
  };
  const auto text = "ConfirmEmeraldsAction." + kind;
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      text + ".Question", text + ".Title", findPrice, action, SelectedConstruction->GetNameKey(),
      Guarded(this, [this, closedEvent](const Value&) { EventManager->QueueEvent(closedEvent); }));
}

// The work may end while the menu offers to finish it.
void ContextMenuContext::OnFinished(int entityId) {
  if (entityId == SelectedEntity) UpdateButtons();
}

void ContextMenuContext::OnStore() {
  std::vector<int> stored{SelectedEntity};
  if (row) stored.assign(row->begin(), row->end());
  for (const int entityId : stored) EventManager->QueueEvent(inventory::InventoryAction::Store, entityId);
}

void ContextMenuContext::OnReplaceBuilding() {
  auto data = New<positioning::StartPositioningData>();
  data->TypeId = SelectedConstruction->TypeId;
  data->EntityId = SelectedEntity;
  data->StartPosition = SelectedConstruction->Position;
  data->OpenRingMenu = true;
  EventManager->QueueEvent(positioning::PositioningAction::StartPositioning, data);
}

void ContextMenuContext::OnOpenDailyScoreTable() { EventManager->QueueEvent(ui::MenuBarUIEvent::OpenDailyScoreTable); }

// --- Rows of hedges and paths

void ContextMenuContext::OnSelectDecorationRow() {
  if (LastTap::IsRepeated()) return;
  if (row) return LeaveRow();
  const auto& grid = *PositioningSystem::GridTileUsage;
  const auto across = grid.GetHorizontalNeighboursOfSameType(*EntityManager, SelectedConstruction->Position);
  const auto down = grid.GetVerticalNeighboursOfSameType(*EntityManager, SelectedConstruction->Position);
  const auto& longer = across.size() < down.size() ? down : across;
  row = New<List<int>>(longer.begin(), longer.end());
  row->push_back(SelectedEntity);
  SetMoveEnabled(false);
  EventManager->FireImmediately(ConstructionEvent::EnableSelectionHighlight, row);
}

void ContextMenuContext::LeaveRow() {
  if (!row) return;
  SetMoveEnabled(true);
  EventManager->FireImmediately(ConstructionEvent::DisableSelectionHighlight, std::exchange(row, nullptr));
}

void ContextMenuContext::SetMoveEnabled(bool isEnabled) {
  for (const auto& button : CmdList)
    if (button->Event == ButtonEvent::OnReplaceBuilding) {
      button->Enabled = isEnabled;
      button->Needs = "RingMenu.Needs.Row";
    }
}

}  // namespace vantor::rescuebase
