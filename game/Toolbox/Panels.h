#pragma once
#include "engine/Widgets/Button.h"

namespace vantor::toolbox {

// Behaviours that switch the panels of a screen without a context.

struct TabMenuStruct : Object {
  bool Active = false;
  Ref<SceneObject> TabMenuPanel;
  Ref<Button> TabMenuButton;
  FIELDS(TabMenuStruct, Active, TabMenuPanel, TabMenuButton)
};

// Each button shows its own panel and hides the others. The open tab's button can't be pressed.
class TabMenu : public Behaviour {
 public:
  std::vector<TabMenuStruct> TabMenuContent;

  void OnClickTab(const Ptr<Button>& caller);
  void OnWake() override;
  FIELDS(TabMenu, BASE(Behaviour), TabMenuContent)

 private:
  struct Listener;
  void Show();

  std::vector<Ptr<Object>> listeners;  // one per tab, since a click does not say which button it was
};

// A panel that starts faded out.
class Menu : public Behaviour {
 public:
  void OnWake() override;
  FIELDS(Menu, BASE(Behaviour))
};

// A panel that starts faded in.
class Loading : public Behaviour {
 public:
  void OnWake() override;
  FIELDS(Loading, BASE(Behaviour))
};

// Folds a group of buttons in and out.
class MenuButton : public Behaviour {
 public:
  std::vector<Ref<Widget>> Button;
  bool MenuOpen = false;

  void ResetButtonMenu() { SetOpen(false); }
  void OnClickMenuButton() { SetOpen(!MenuOpen); }
  void OnWake() override { ResetButtonMenu(); }
  FIELDS(MenuButton, BASE(Behaviour), Button, ResetButtonMenu, OnClickMenuButton)

 private:
  void SetOpen(bool isOpen);
};

// Swaps between the panels of a mission and of the headquarters, with a loading panel in between.
class HUD : public Behaviour {
 public:
  Ref<SceneObject> MissionPanel, HeadquarterPanel, LoadingPanel, MissionButton, HeadquarterButton, Chat;

  void OnClickButtonMission() { ShowLoading(true); }
  void OnClickButtonHeadquarter() { ShowLoading(false); }
  void OnLoadMissionHUD() { FinishLoading(true); }
  void OnLoadHeadquarterHUD() { FinishLoading(false); }
  void OnOpenMenu(const Ptr<SceneObject>& menu) { menu->SetActive(true); }
  void OnCloseMenu(const Ptr<SceneObject>& menu) { menu->SetActive(false); }
  void OnWake() override { Chat->SetActive(false); }
  FIELDS(HUD, BASE(Behaviour), MissionPanel, HeadquarterPanel, LoadingPanel, MissionButton, HeadquarterButton, Chat, OnClickButtonMission,
         OnClickButtonHeadquarter, OnLoadMissionHUD, OnLoadHeadquarterHUD, OnOpenMenu, OnCloseMenu)

 private:
  void ShowLoading(bool ofMission);
  void FinishLoading(bool ofMission);
};

}  // namespace vantor::toolbox
