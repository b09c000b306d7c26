#include "game/Features/Help/Contexts/HelpGuideContexts.h"

namespace vantor::help {

void HelpControlItem::Fill() {
  Title = HelpComponent->Title;
  Text = HelpComponent->Description;
  Image = HelpComponent->Icon;
  Letter = HelpComponent->Title.substr(HelpComponent->Title.rfind('_') + 1);
}

static Ptr<HelpScreenPageContext> CreateScreenPage(const HelpMenuContext& entry) {
  const auto page = New<HelpScreenPageContext>();
  page->Name = entry.Name;
  page->Image = entry.Icon;
  for (const auto& child : entry.Children)
    if (const auto item = As<HelpControlItem>(child)) page->Items.Add(item);
  return page;
}

void HelpScreenGuideContext::Fill() {
  HelpMenuContext::Fill();
  TurnTo(1);
}

void HelpScreenGuideContext::TurnTo(int page) {
  const int count = Children.GetCount();
  if (page < 1 || page > count) return;
  CurrentPage = page;
  Page = CreateScreenPage(*As<HelpMenuContext>(Children[page - 1]));
  ShowBackButton = page > 1;
  ShowNextButton = page < count;
}

Ptr<GameWindowContext> HelpScreenGuideContext::GetWindowContext() { return New<HelpScreenGuideWindowContext>(this); }
Ptr<GameWindowContext> HelpControlContext::GetWindowContext() { return New<HelpControlWindowContext>(this); }

}  // namespace vantor::help
