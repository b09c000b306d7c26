#include "game/Features/Help/Contexts/HelpWindowContexts.h"

#include "engine/Net/Browser.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/WindowManager.h"

namespace vantor::help {

void HelpWindowContext::ReplaceWith(const Ptr<HelpPageContext>& page) {
  if (!page) return;
  const Ptr<HelpWindowContext> self = this;
  const auto parent = Window->ParentWindow;
  if (parent)
    GoBack();
  else
    shell::WindowManager::Instance->CloseWindow(Window);
  page->Open(parent);
}

void HelpParentWindowContext::OnSelect(const Ptr<HelpPageContext>& selectedHelp) {
  if (!selectedHelp) return Logger(this).LogWarning("Invalid menu item selected.");
  selectedHelp->Open(Window);
}

HelpSupportWindowContext::HelpSupportWindowContext() : Menu(New<HelpPageContext>()) {}

void HelpButtonContext::OnOpenURLClicked(const std::string& url) { Browser::Open(url); }

}  // namespace vantor::help
