#pragma once
#include "game/Features/Help/Contexts/HelpWindowContexts.h"

namespace vantor::help {

// One explained thing on a guide's page.
class HelpControlItem : public HelpPageContext {
 public:
  Property<std::string> Title, Text, Image;
  Property<std::string> Letter;  // its mark on a screenshot
  FIELDS(HelpControlItem, BASE(HelpPageContext), Title, Text, Image, Letter)

 protected:
  void Fill() override;
};

// One screenshot of a guide, and what its marks mean.
struct HelpScreenPageContext : Context {
  std::string Name, Image;
  Collection<Ptr<HelpControlItem>> Items;
  FIELDS(HelpScreenPageContext, BASE(Context), Name, Image, Items)
};

// Screenshots with marks, one at a time. It remembers the page between two visits.
class HelpScreenGuideContext : public HelpMenuContext {
 public:
  explicit HelpScreenGuideContext(std::string windowId = "") : HelpMenuContext(nullptr, std::move(windowId)) {}

  Property<int> CurrentPage{1};
  Property<Ptr<HelpScreenPageContext>> Page;
  Property<bool> ShowNextButton, ShowBackButton;

  void TurnTo(int page);  // stays within the guide
  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpScreenGuideContext, BASE(HelpMenuContext), CurrentPage, Page, ShowNextButton, ShowBackButton)

 protected:
  void Fill() override;
};

struct HelpPlayScreenContext : HelpScreenGuideContext {
  HelpPlayScreenContext() : HelpScreenGuideContext("HelpPlayScreen") {}
  FIELDS(HelpPlayScreenContext, BASE(HelpScreenGuideContext))
};

struct HelpMissionScreenContext : HelpScreenGuideContext {
  HelpMissionScreenContext() : HelpScreenGuideContext("HelpMissionScreen") {}
  FIELDS(HelpMissionScreenContext, BASE(HelpScreenGuideContext))
};

struct HelpScreenGuideWindowContext : HelpWindowContext {
  explicit HelpScreenGuideWindowContext(Ptr<HelpScreenGuideContext> guide = nullptr) : Guide(std::move(guide)) {}

  Ptr<HelpScreenGuideContext> Guide;

  void OnNext() { Guide->TurnTo(Guide->CurrentPage + 1); }
  void OnLast() { Guide->TurnTo(Guide->CurrentPage - 1); }
  FIELDS(HelpScreenGuideWindowContext, BASE(HelpWindowContext), Guide, OnNext, OnLast)
};

// Groups of illustrated controls.
struct HelpControlContext : HelpMenuContext {
  HelpControlContext() : HelpMenuContext(nullptr, "HelpControl") {}

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpControlContext, BASE(HelpMenuContext))
};

struct HelpControlWindowContext : HelpWindowContext {
  explicit HelpControlWindowContext(Ptr<HelpControlContext> control = nullptr) : Control(std::move(control)) {}

  Ptr<HelpControlContext> Control;
  FIELDS(HelpControlWindowContext, BASE(HelpWindowContext), Control)
};

}  // namespace vantor::help
