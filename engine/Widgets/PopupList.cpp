/*
 * Opens a menu of choices at a button and takes over the one tapped. Click builds the menu and
 * puts a PopupItem on it and on each row, which leads the tap back to Close or Choose. The menu is
 * instantiated apart from the button, so hiding the button has to close it explicitly.
 */
#include "engine/Widgets/PopupList.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/Styles.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

namespace {

// Sits on each button of an open list.
class PopupItem : public Behaviour {
 public:
  Ref<PopupList> List;
  int Index = -1;  // -1 just closes the list

  void OnClick() {
    if (List) Index < 0 ? List->Close() : List->Choose(Index);
  }
  FIELDS(PopupItem, BASE(Behaviour), List, Index, OnClick)
};

}  // namespace

void PopupList::Click() {
  if (!IsUsable()) return;
  Button::Click();
  // Removes a menu that is still open before menu is pointed at the new one.
  Close();
  const auto opened = World::Instantiate("widgets/PopupMenu");
  menu = opened;
  auto connect = [&](const Ptr<SceneObject>& object, int index) {
    auto item = object->Add<PopupItem>();
    item->List = this;
    item->Index = index;
  };
  // A tap on the menu itself rather than on a row closes it.
  connect(opened, -1);
  const auto content = opened->FindBelow("Items");
  for (size_t i = 0; i < Items.size(); ++i) {
    auto row = World::Instantiate("widgets/PopupMenuItem", content);
    row->GetBelow<Label>()->SetText(Items[i]);
    connect(row, static_cast<int>(i));
  }

  // Below the field, or above it where there is more room.
  auto panel = opened->FindBelow("Panel")->Get<Widget>();
  const auto top = ToScreen(GetArea().Min), bottom = ToScreen(GetArea().Max);
  const float below = Widgets::GetScreenSize().y - bottom.y, wanted = content->Get<Widget>()->Measure({}).y + 16;
  // With 300 below, 400 above and 500 wanted, it opens upwards with a height of 384; with only 200
  // wanted it opens downwards.
  const bool opensDown = below > std::min(wanted, top.y);
  panel->Size = {bottom.x - top.x, std::min(wanted, (opensDown ? below : top.y) - 16)};
  // The pivot is the edge next to the field, so the panel grows away from it. Of the 16 kept free,
  // 6 separate it from the field and 10 from the screen's edge.
  panel->Pivot = glm::vec2(0, opensDown ? 0 : 1);
  panel->GetObject().SetLocalPosition({top.x, opensDown ? bottom.y + 6 : top.y - 6, 0});
}

void PopupList::Choose(int index) {
  Close();
  // The exchange gives the old text, which is compared with the new one, so choosing the same item
  // again raises nothing.
  if (std::exchange(Selected, Items.at(static_cast<size_t>(index))) != Selected) Edited();
}

void PopupList::Close() {
  if (menu) menu->DestroyNow();
}

void PopupList::OnHidden() {
  Close();
  Button::OnHidden();
}

void PopupList::Paint(DrawList& list) const {
  Button::Paint(list);
  const auto& style = Styles::Text(TextStyle);
  const auto& area = GetArea();
  list.Add(TextShape{.Area = {area.Min + glm::vec2(18, 0), area.Max - glm::vec2(46, 0)},
                     .Text = Selected,
                     .Size = style.Size,
                     .Colour = style.Colour,
                     .Shrink = true});
  // The arrow spans 19 to 37 from the right edge, clear of the text, which ends at 46.
  const glm::vec2 tip(area.Max.x - 28, area.Centre().y + 5);
  list.Add(LineShape{.Points = {tip + glm::vec2(-9, -9), tip, tip + glm::vec2(9, -9)}, .Width = 4, .Colour = style.Colour});
}

}  // namespace vantor::engine
