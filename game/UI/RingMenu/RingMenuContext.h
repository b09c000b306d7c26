#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::ui {

// One button of a ring menu.
class RingMenuItemContext : public GameContext {
 public:
  Property<std::string> CmdSprite;
  Property<std::string> ButtonType{"normal"};
  Property<bool> Enabled, Flash;
  FIELDS(RingMenuItemContext, BASE(GameContext), CmdSprite, ButtonType, Enabled, Flash)
};

// The buttons around whatever was tapped.
class RingMenuContext : public GameContext {
 public:
  static constexpr const char* WindowId = "ringmenu";

  int SelectedEntity = 0;

  Property<std::string> EntityName, EntityLevelName;
  Property<int> EntityLevel;
  Property<bool> EnabledText, EnableTextWithoutLevel;
  Collection<Ptr<RingMenuItemContext>> CmdList;
  Property<int> CmdListCount;

  Property<glm::vec3> MenuPosition, ScreenPosition;
  Property<bool> Active, ActiveBackground;
  Property<bool> LeftHanded, RightHanded, LeftHandedBase;
  Property<bool> ActiveHintArrow, ShowActiveHintArrow{true};
  Property<float> HintArrowRotation;  // degrees

  // Placing one piece after the other.
  Property<bool> IsConsecutiveDecoration, ShowConsecutiveDecorationData;
  Property<int> InventoryAmount, CreditCosts;
  FIELDS(RingMenuContext, BASE(GameContext), EntityName, EntityLevelName, EntityLevel, EnabledText, EnableTextWithoutLevel, CmdList,
         CmdListCount, MenuPosition, ScreenPosition, Active, ActiveBackground, LeftHanded, RightHanded, LeftHandedBase, ActiveHintArrow,
         ShowActiveHintArrow, HintArrowRotation, IsConsecutiveDecoration, ShowConsecutiveDecorationData, InventoryAmount, CreditCosts)
};

}  // namespace vantor::ui
