#include "game/UI/RingMenu/RingMenuContext.h"

#include "engine/Input/Input.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/CameraUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/UI/OpenCloseAnimations.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::ui {

using building::BuildEvent;
using hintarrow::HintArrowEvents;
using operations::RealTimeOperationEvent;
using selection::SelectionAction;
using shell::WindowManager;

void RingMenuContext::SetEventListeners() {
  Listen(RealTimeOperationEvent::CloseRingMenu, &RingMenuContext::OnCloseRingMenu);
  Listen(HintArrowEvents::ShowRingMenuArrow, &RingMenuContext::OnShowHintArrow);
  Listen(HintArrowEvents::HideRingMenuArrow, &RingMenuContext::OnHideHintArrow);
  Listen(HintArrowEvents::HideAllHintArrows, &RingMenuContext::OnHideHintArrow);
  Listen(BuildEvent::FinishBuildServerRequestSent, &RingMenuContext::OnFinishBuildServerRequestSent);
  Listen(BuildEvent::FinishBuildServerResponseReceived, &RingMenuContext::OnFinishBuildServerResponseReceived);
}

// --- Opening

Ptr<RingMenuItemContext> RingMenuContext::AddButton(EventWith<> event, const std::string& sprite, const std::string& name, bool enabled) {
  auto item = New<RingMenuItemContext>();
  item->Event = event;
  item->CmdSprite = "Icons/CommandSprites/" + sprite;
  item->Name = name;
  item->Enabled = enabled;
  CmdList.Add(item);
  CmdListCount = CmdList.GetCount();
  return item;
}

void RingMenuContext::ShowName(const std::string& name, int level) {
  EntityName = name;
  EntityLevel = level;
  EnabledText = level > 0;
  EnableTextWithoutLevel = level == 0;
}

void RingMenuContext::Open() {
  Refusal = "";
  if (const auto other = RingMenu ? As<RingMenuContext>(RingMenu->Context) : nullptr; other && other != this) other->OnCloseRingMenu();
  auto& windows = *WindowManager::Instance;
  const auto last = windows.GetWindow(WindowId);
  const auto root = last ? last->Root.Lock() : nullptr;
  if (root) root->GetObject().Get<OpenCloseAnimations>()->Skip();
  RingMenu = windows.OpenWindow(WindowId, this);
  if (!root || RingMenu != last.Get()) return;
  root->GetObject().SetActive(false);  // it was open for something else: the new buttons fly in as well
  root->GetObject().SetActive(true);
}

// The title is above the buttons.
static glm::vec2 FindRoom(glm::vec2 centre) {
  constexpr glm::vec2 above(150, 190), below(150, 140);
  return ScreenPlan::Get().FindRoom({centre - above, centre + below}, ScreenRank::RingMenu).Min + above;
}

void RingMenuContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (RingMenu && RingMenu->Context == this) FollowAnchor();
}

// What is being placed can be dragged, and the map under a street moved, until the buttons would be cut or covered.
void RingMenuContext::FollowAnchor() {
  const auto camera = Camera::GetMain();
  const auto point = camera ? camera->ToScreen(anchor) : std::nullopt;
  if (point) ScreenPosition = glm::vec3(FindRoom(*point), point->z);
}

void RingMenuContext::OnSetCameraPosition(glm::vec3 place, bool freezeCamera) {
  anchor = place;
  const auto camera = Camera::GetMain();
  const auto mover = camera ? camera->GetObject().Get<camera::EasedMovementBehaviour>() : nullptr;
  if (!mover) return;
  const auto screen = Widgets::GetScreenSize();
  const glm::vec2 point = camera->ToScreen(anchor).value_or(glm::vec3(screen / 2.f, 0));
  const auto room = FindRoom(glm::clamp(point, screen * glm::vec2(.25f, .35f), screen * .65f));
  const auto position = camera::CameraUtils::GetCameraPositionToShow(*mover, anchor, room);
  freezeCamera ? mover->SetCurrentPosition(position) : mover->SetPosition(position);  // a frozen view eases back once it is released
  FollowAnchor();
  mover->Static = freezeCamera;
}

// --- The player's choice

void RingMenuContext::OnCommandClicked(int button) {
  if (!RingMenu || RingMenu->Context != this) return;  // another finger has closed it meanwhile
  static constexpr const char* names[] = {"one", "two", "three", "four", "five", "six"};
  const auto command = std::string("Ringmenu: Command ") + names[button];
  Logger<RingMenuContext>().LogDebug("{0} clicked", command);
  CloseImmediately = false;
  if (button >= CmdList.GetCount()) return Logger<RingMenuContext>().LogError("{0} is not existing!", command);
  const bool isEnabled = CmdList[button]->Enabled;
  Refusal = isEnabled ? "" : CmdList[button]->Needs;
  if (isEnabled) OnClick(button);
}

void RingMenuContext::Cancel() {
  for (int button = 0; button < CmdList.GetCount(); ++button)
    if (CmdList[button]->ButtonType.Get() == "cancel") return OnCommandClicked(button);
  OnClickOutside();
}

// It closes at once, so that nothing comes of a second finger. What was chosen may have closed it already, and ended its model.
void RingMenuContext::OnClick(int button) {
  const auto item = Ptr(CmdList[button]);
  EventManager->FireImmediately(item->Event);
  if (!item->KeepsOpen && RingMenu && RingMenu->Context == this) OnCloseRingMenu();
}

// Buttons and whatever stands in the scene would take two taps if the first one only closed the menu.
void RingMenuContext::OnTapBeside() {
  const auto root = RingMenu ? RingMenu->Root.Lock() : nullptr;
  const auto& touches = Input::GetFrame().Touches;
  if (!root || touches.empty()) return OnClickOutside();
  const auto point = touches.back().Position;
  const auto touched = Widgets::Find(point, &root->GetObject());
  OnClickOutside();
  if (RingMenu) return;
  if (!touched) return OnTapScene(point);
  const auto button = touched->GetObject().GetInParents<Button>();
  if (button && !IsItsOwn(*touched)) button->Click();
}

void RingMenuContext::OnSwipeBeside() {
  OnClickOutside();
  if (const auto mover = camera::EasedMovementBehaviour::FindMain()) mover->Static = false;
}

void RingMenuContext::OnClickOutside() {
  Logger<RingMenuContext>().LogDebug("[RingMenuContext.OnClickOutside] close ring menu");
  OnCloseRingMenu();
  EventManager->QueueEvent(SelectionAction::DismissSelection);
}

void RingMenuContext::OnCloseRingMenu() {
  const auto own = RingMenu.Lock();
  if (own && own->Context != this) return;  // another one has taken its place
  WindowManager::Instance->CloseWindow(own);
  if (const auto mover = camera::EasedMovementBehaviour::FindMain()) mover->Static = false;
  if (own && own->Loaded) RingMenu = nullptr;  // one that still loads closes later
}

// The buttons are arranged clockwise around the ring.
void RingMenuContext::OnShowHintArrow(hintarrow::RingMenuArrowRotation button) {
  ActiveHintArrow = true;
  HintArrowRotation = -60.f * static_cast<float>(button);
}

}  // namespace vantor::ui
