#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"

#include "engine/Scene/Time.h"
#include "game/Features/Shop/Contexts/ShopWindowContext.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::shop {

using tutorial::TutorialEvent;
using ui::MenuBarUIEvent;

void SelectShopCategoryContext::SetEventListeners() {
  using Self = SelectShopCategoryContext;
  using enum MenuBarUIEvent;
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &Self::OnRescueBaseLoadingFinished);
  Listen(shell::LoadingEvent::RealTimeEventLoadingFinished, &Self::OnRealTimeEventLoadingFinished);
  Listen(ShopUIEvent::OperationMapOpened, &Self::OnOperationMapOpened);
  Listen(ShopUIEvent::OperationMapClosed, &Self::OnOperationMapClosed);
  Listen(ShopUIEvent::ChangeButtonsInteractable, &Self::OnChangeButtonsInteractable);
  Listen(ShopAction::CloseShop, &Self::OnCloseShop);
  Listen(ShopAction::OpenShop, &Self::OnOpenShop);
  Listen(RealTimeOperationShopButtonClicked, &Self::OnRealTimeOperationShopButtonClicked);
  for (const auto event : {CreditsClicked, EmeraldsClicked, TYPClicked, REPClicked}) Listen(event, &Self::OnCurrencyShopButtonClicked);
  Listen(BuildingShopButtonClicked, &Self::OnBuildingShopButtonClicked);
  Listen(InventoryButtonClicked, &Self::OnInventoryButtonClicked);
  Listen(OpenInventoryBooster, &Self::OnInventoryBoosterButtonClicked);
  Listen(OpenShopBooster, &Self::OnShopBoosterButtonClicked);
}

// --- The overview

void SelectShopCategoryContext::InitShopCategorySelection() {
  EndButtonAnimation();
  SetMode(ModeShop);
  Highlight(ShopItemCategory::Building);
  IsSelectionScreenVisible = true;
  isPreSelectionButtonClicked = false;
}

// The list fills behind the overview while the button's animation runs.
void SelectShopCategoryContext::PreSelect(ShopItemCategory category, Property<bool>& isClicked) {
  if (std::exchange(isPreSelectionButtonClicked, true)) return;
  if (category == ShopItemCategory::Building) EventManager->QueueEvent(TutorialEvent::BuildingPreMenuClicked);
  isClicked = true;
  SetCategory(category);
}

void SelectShopCategoryContext::Update(float) {
  constexpr float animationDuration = .5f;
  if (!IsBuildingButtonClicked && !IsDecorationButtonClicked && !IsConsumablesButtonClicked && !IsCurrencyButtonClicked) return;
  buttonAnimationTimer += Time::UnscaledFrameTime();
  if (buttonAnimationTimer < animationDuration) return;
  IsSelectionScreenVisible = false;
  EndButtonAnimation();
}

void SelectShopCategoryContext::EndButtonAnimation() {
  for (auto* flag : {&IsBuildingButtonClicked, &IsDecorationButtonClicked, &IsConsumablesButtonClicked, &IsCurrencyButtonClicked})
    *flag = false;
  buttonAnimationTimer = 0;
}

// --- The lists

void SelectShopCategoryContext::SetCategory(ShopItemCategory category) {
  using enum ShopItemCategory;
  if (category == Inventory) return;
  if (category == Overview) return InitShopCategorySelection();
  if (category != None) SetShopCategory(category);
  if (ShopCategoryActive.Get() == ToName(Building)) EventManager->QueueEvent(TutorialEvent::BuildingMenuOpened);
}

// The decorations, unless only others are stored or can be used here.
ShopItemCategory SelectShopCategoryContext::ChooseInventoryCategory() const {
  if (!InRescueBase) return ShopItemCategory::Consumable;
  if (InventoryDecorationsCount == 0 && InventoryBuildingsCount > 0) return ShopItemCategory::Building;
  if (InventoryDecorationsCount == 0 && InventoryConsumablesCount > 0) return ShopItemCategory::Consumable;
  return ShopItemCategory::Decoration;
}

void SelectShopCategoryContext::OnCategorySelectInventory() {
  SetMode(ModeInventory);
  SetShopCategory(ChooseInventoryCategory());
  IsSelectionScreenVisible = false;
}

void SelectShopCategoryContext::OnCategorySelectShop() {
  SetMode(ModeShop);
  SetShopCategory(InRescueBase ? ShopItemCategory::Building : ShopItemCategory::Consumable);
}

void SelectShopCategoryContext::SetShopCategory(ShopItemCategory category) {
  ShopCategoryActive = std::string(ToName(category));
  Highlight(category);
  auto choice = New<ChooseShopCategoryData>();
  choice->category = ShopCategoryActive;
  choice->mode = ShopMode;
  EventManager->FireImmediately(ShopAction::ChooseCategory, choice);
}

void SelectShopCategoryContext::SetMode(const std::string& mode) {
  ShopMode = mode;
  IsInventoryMode = mode != ModeShop;
}

void SelectShopCategoryContext::Highlight(ShopItemCategory category) {
  using enum ShopItemCategory;
  const bool isShop = !IsInventoryMode;
  ShopBuildingButtonHighlight = isShop && category == Building;
  ShopDecorationButtonHighlight = isShop && category == Decoration;
  ShopConsumablesButtonHighlight = isShop && category == Consumable;
  ShopCurrencyButtonHighlight = category == Currency;
  InventoryBuildingButtonHighlight = !isShop && category == Building;
  InventoryDecorationButtonHighlight = !isShop && category == Decoration;
  InventoryConsumablesButtonHighlight = !isShop && category == Consumable;
}

// --- Where the player is

void SelectShopCategoryContext::OnRescueBaseLoadingFinished() {
  InRescueBase = true;
  FullShop = true;
}

void SelectShopCategoryContext::OnRealTimeEventLoadingFinished() {
  InRescueBase = false;
  FullShop = false;
}

void SelectShopCategoryContext::SetOperationMapOpen(bool isOpen) {
  InRescueBase = !isOpen;
  FullShop = !isOpen;
}

// --- Opening and closing

void SelectShopCategoryContext::OnRealTimeOperationShopButtonClicked() {
  FullShop = false;
  OpenWindow(ModeShop, ShopItemCategory::Consumable);
}

void SelectShopCategoryContext::OnOpenShop(const Ptr<OpenShopData>& data) { OpenShop(data->Category); }

void SelectShopCategoryContext::OpenShop(ShopItemCategory category) {
  FullShop = InRescueBase.Get();
  OpenWindow(ModeShop, category);
}

void SelectShopCategoryContext::OpenWindow(const std::string& mode, ShopItemCategory category) {
  IsSelectionScreenVisible = false;
  SetMode(mode);
  auto data = New<OpenShopData>();
  data->Category = category;
  EventManager->FireImmediately(ShopEvent::Prepare, data);
  ShopWindowContext::Open();
}

void SelectShopCategoryContext::OnCloseShop() {
  FullShop = true;
  IsSelectionScreenVisible = true;
  if (InRescueBase) EventManager->FireImmediately(MenuBarUIEvent::ShowUI);
}

}  // namespace vantor::shop
