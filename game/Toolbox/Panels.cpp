/*
 * Panels are switched here in two ways: by activating their objects, or by fading widgets that
 * stay active. A tab menu keeps one flag per tab and derives panels and buttons from these flags,
 * at wake and after each click. The HUD changes in two steps, first to the loading panel and then
 * to the panel that was loaded.
 */
#include "game/Toolbox/Panels.h"

namespace vantor::toolbox {

static void Fade(Widget& widget, bool isShown) {
  widget.Alpha = isShown ? 1 : 0;
  widget.Interactable = widget.Touchable = isShown;
}

static Widget& FillParent(const Behaviour& behaviour) {
  auto& widget = *behaviour.GetObject().GetOrAdd<Widget>();
  widget.Stretch = {1, 1};
  widget.Size = {0, 0};
  return widget;
}

// Ties a button to its menu, so that the click handler can pass on which one was pressed.
struct TabMenu::Listener : Object {
  Listener(TabMenu* menu, Ref<Button> button) : menu(menu), button(std::move(button)) {}
  void OnClicked() { menu->OnClickTab(button); }

  Ref<TabMenu> menu;
  Ref<Button> button;
};

void TabMenu::OnWake() {
  FillParent(*this);
  for (const auto& tab : TabMenuContent) {
    const auto listener = New<Listener>(this, tab.TabMenuButton);
    tab.TabMenuButton->Clicked.Add(listener.Get(), &Listener::OnClicked);
    listeners.push_back(listener);
  }
  Show();
}

void TabMenu::OnClickTab(const Ptr<Button>& caller) {
  for (auto& tab : TabMenuContent) tab.Active = tab.TabMenuButton == caller.Get();
  Show();
}

void TabMenu::Show() {
  for (const auto& tab : TabMenuContent) {
    tab.TabMenuPanel->SetActive(tab.Active);
    tab.TabMenuButton->Interactable = !tab.Active;
  }
}

void Menu::OnWake() { Fade(FillParent(*this), false); }

void Loading::OnWake() { Fade(FillParent(*this), true); }

void MenuButton::SetOpen(bool isOpen) {
  MenuOpen = isOpen;
  for (const auto& button : Button)
    if (button) Fade(*button, isOpen);
}

// The mission and headquarters panels stay as they are until FinishLoading swaps them.
void HUD::ShowLoading(bool ofMission) {
  LoadingPanel->SetActive(true);
  MissionButton->SetActive(ofMission);
  HeadquarterButton->SetActive(!ofMission);
}

void HUD::FinishLoading(bool ofMission) {
  MissionPanel->SetActive(ofMission);
  HeadquarterPanel->SetActive(!ofMission);
  LoadingPanel->SetActive(false);
}

}  // namespace vantor::toolbox
