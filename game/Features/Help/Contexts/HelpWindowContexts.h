#pragma once
#include "game/Features/Help/Contexts/HelpPageContext.h"

namespace vantor::help {

// The base of the help's windows. Closing one closes all from which it was reached.
class HelpWindowContext : public GameWindowContext {
 public:
  HelpWindowContext() { IsFullscreen = true; }

  void OnBack() { HasParentWindow() ? GoBack() : Close(); }
  FIELDS(HelpWindowContext, BASE(GameWindowContext), OnBack)

 protected:
  void ReplaceWith(const Ptr<HelpPageContext>& page);  // under the same parent; null changes nothing
};

// A window that lists further pages.
struct HelpParentWindowContext : HelpWindowContext {
  void OnSelect(const Ptr<HelpPageContext>& selectedHelp);
  FIELDS(HelpParentWindowContext, BASE(HelpWindowContext), OnSelect)
};

struct HelpMenuWindowContext : HelpParentWindowContext {
  explicit HelpMenuWindowContext(Ptr<HelpMenuContext> menu = nullptr) : Menu(std::move(menu)) {}

  Ptr<HelpMenuContext> Menu;
  FIELDS(HelpMenuWindowContext, BASE(HelpParentWindowContext), Menu)
};

struct HelpMainMenuWindowContext : HelpMenuWindowContext {
  using HelpMenuWindowContext::HelpMenuWindowContext;
  FIELDS(HelpMainMenuWindowContext, BASE(HelpMenuWindowContext))
};

// For a page of fixed text that is opened from outside the help. Its screen finds the support at the same path as in a menu's window.
struct HelpSupportWindowContext : HelpWindowContext {
  HelpSupportWindowContext();

  Ptr<HelpPageContext> Menu;
  FIELDS(HelpSupportWindowContext, BASE(HelpWindowContext), Menu)
};

// A page that is not part of the help's tree.
struct HelpGenericWindowContext : HelpWindowContext {
  Property<std::string> Title, Text;  // keys
  Property<std::string> Image;
  FIELDS(HelpGenericWindowContext, BASE(HelpWindowContext), Title, Text, Image)
};

// A link from the help to a web page.
struct HelpButtonContext : GameWindowContext {
  Property<std::string> RequestedURL;
  void OnOpenURLClicked(const std::string& url);
  FIELDS(HelpButtonContext, BASE(GameWindowContext), RequestedURL, OnOpenURLClicked)
};

}  // namespace vantor::help
