#pragma once
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Shell/GameContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::engine {
class Widget;
}

namespace vantor::ui {

// One button of a ring menu.
class RingMenuItemContext : public GameContext {
 public:
  Property<std::string> CmdSprite;
  Property<std::string> Name;                  // a text key; may be empty
  Property<std::string> ButtonType{"normal"};  // its look, a style that begins with "ring."
  Property<bool> Enabled, Flash;
  std::string Needs;       // a text that a tap shows while it is disabled; may be empty
  EventWith<> Event;       // what a tap fires; may be empty
  bool KeepsOpen = false;  // the menu, so that the player can choose again
  FIELDS(RingMenuItemContext, BASE(GameContext), CmdSprite, Name, ButtonType, Enabled, Flash)
};

// The buttons around whatever was tapped. Each menu derives from it, and adds its own. Only one is open at a time.
class RingMenuContext : public GameContext {
 public:
  static constexpr const char* WindowId = "ringmenu";
  static inline Ref<shell::Window> RingMenu;  // the open window, or null

  int SelectedEntity = 0;
  bool CloseImmediately = false;  // without its animation

  Property<std::string> EntityName;
  Property<int> EntityLevel;
  Property<bool> EnabledText{true}, EnableTextWithoutLevel;
  Property<std::string> Refusal;    // why nothing came of the last tap: a text key
  Property<bool> IsClosable{true};  // by a tap outside it; otherwise the scene around it stays usable
  Collection<Ptr<RingMenuItemContext>> CmdList;
  Property<int> CmdListCount;

  Property<glm::vec3> ScreenPosition;
  Property<bool> Active, ActiveBackground{true};
  Property<bool> LeftHanded, RightHanded;
  Property<bool> ActiveHintArrow, ShowActiveHintArrow{true};
  Property<float> HintArrowRotation;  // degrees

  // Placing one piece after the other.
  Property<bool> IsConsecutiveDecoration, ShowConsecutiveDecorationData;
  Property<int> InventoryAmount, CreditCosts;

  void OnCommandClicked(int button);
  void Cancel();  // as its own button for that does, or by closing the menu
  void OnTapBeside();
  void OnSwipeBeside();
  virtual void OnClickOutside();
  void Update(float seconds) override;
  FIELDS(RingMenuContext, BASE(GameContext), EntityName, EntityLevel, EnabledText, EnableTextWithoutLevel, Refusal, IsClosable, CmdList,
         CmdListCount, ScreenPosition, Active, ActiveBackground, LeftHanded, RightHanded, ActiveHintArrow, ShowActiveHintArrow,
         HintArrowRotation, IsConsecutiveDecoration, ShowConsecutiveDecorationData, InventoryAmount, CreditCosts, OnCommandClicked,
         OnTapBeside, OnClickOutside)

 protected:
  void SetEventListeners() override;
  virtual void OnCloseRingMenu();
  virtual void OnClick(int button);
  virtual void OnTapScene(glm::vec2) {}                         // by the tap that has closed the menu
  virtual bool IsItsOwn(const Widget&) const { return false; }  // a sign of what the menu is open for: a tap only closes the menu

  Ptr<RingMenuItemContext> AddButton(EventWith<> event, const std::string& sprite, const std::string& name, bool enabled = true);
  void ShowName(const std::string& name, int level);  // a text key; a level of 0 isn't shown
  void Open();
  // Moves the camera until there is room for the menu around this place of the scene, and optionally freezes it there until the menu
  // closes. Then the view is the player's again, with all that was in it.
  void OnSetCameraPosition(glm::vec3 place, bool freezeCamera);
  glm::vec3 anchor{0};  // the menu stays at this place of the scene when the camera moves or the window is resized

 private:
  void FollowAnchor();
  void OnShowHintArrow(hintarrow::RingMenuArrowRotation button);
  void OnHideHintArrow() { ActiveHintArrow = false; }
  void OnFinishBuildServerRequestSent() { ShowActiveHintArrow = false; }
  void OnFinishBuildServerResponseReceived() { ShowActiveHintArrow = true; }
};

}  // namespace vantor::ui
