#include "game/Features/Help/Contexts/HelpGuideContexts.h"

namespace vantor::help {

void HelpControlItem::Fill() {
  Title = HelpComponent->Title;
  Text = HelpComponent->Description;
  Image = HelpComponent->Icon;
  Letter = HelpComponent->Title.substr(HelpComponent->Title.rfind('_') + 1);
}

void HelpScreenGuideContext::Fill() {
  HelpMenuContext::Fill();
  TurnTo(1);
}

void HelpScreenGuideContext::TurnTo(int page) {
  const int count = Children.GetCount();
  if (page < 1 || page > count) return;
  CurrentPage = page;
  Page = As<HelpMenuContext>(Children[page - 1]);
  ShowBackButton = page > 1;
  ShowNextButton = page < count;
}

Ptr<GameWindowContext> HelpScreenGuideContext::GetWindowContext() { return New<HelpScreenGuideWindowContext>(this); }
Ptr<GameWindowContext> HelpControlContext::GetWindowContext() { return New<HelpControlWindowContext>(this); }

}  // namespace vantor::help
