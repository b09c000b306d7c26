#include "engine/Widgets/Widgets.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/ClickCommand.h"
#include "engine/Widgets/Image.h"
#include "engine/Widgets/WidgetBindings.h"

namespace vantor::engine {

struct Widgets::State {
  struct Entry {
    Ref<Widget> Shown;
    size_t End;  // the index after the last one inside of it
  };
  glm::vec2 ScreenSize{1280, 720};
  std::vector<Widget*> Active;  // in the order of their appearance
  std::vector<Entry> Placed;    // in the order of painting
};

Widgets::State& Widgets::GetState() {
  static State state;
  return state;
}

void Widgets::Register() {
  Types::Register<Widget>();
  Types::Register<Panel>();
  Types::Register<Label>();
  Types::Register<Image>();
  Types::Register<Button>();
  Types::Register<ContextHolder>();
  Types::Register<TextBinding>();
  Types::Register<ActiveBinding>();
  Types::Register<InteractableBinding>();
  Types::Register<ClickCommand>();
  World::AddSimulation(&Layout);
}

glm::vec2 Widgets::GetScreenSize() { return GetState().ScreenSize; }
void Widgets::SetScreenSize(glm::vec2 size) { GetState().ScreenSize = size; }

void Widgets::Show(Widget& widget) { GetState().Active.push_back(&widget); }
void Widgets::Hide(Widget& widget) { std::erase(GetState().Active, &widget); }

// --- Layout

void Widgets::Layout() {
  auto& state = GetState();
  std::vector<Widget*> topmost;
  for (auto* widget : state.Active) {
    const auto above = widget->GetObject().GetParent();
    if (!above || !above->GetInParents<Widget>()) topmost.push_back(widget);
  }
  std::ranges::stable_sort(topmost, {}, &Widget::Order);
  state.Placed.clear();
  for (auto* widget : topmost) Place(widget->GetObject(), {.Area = {{0, 0}, state.ScreenSize}});
}

// Turns and scales around the middle of an area.
static glm::mat3 MatrixOf(const BeginGroup& group) {
  const float angle = glm::radians(group.Angle), c = group.Scale * std::cos(angle), s = group.Scale * std::sin(angle);
  const glm::vec2 moved = group.Pivot + group.Offset - glm::mat2(c, s, -s, c) * group.Pivot;
  return {c, s, 0, -s, c, 0, moved.x, moved.y, 1};
}

void Widgets::Place(const SceneObject& object, const WidgetPlace& around) {
  if (!object.IsActive()) return;
  const auto widget = object.Get<Widget>();
  const glm::vec2 position = object.GetLocalPosition();
  if (!widget) {  // an object that only holds others
    auto moved = around;
    moved.Area = around.Area.Moved(position);
    for (const auto& child : object.GetChildren()) Place(*child, moved);
    return;
  }

  auto& place = widget->place;
  place = around;
  const auto room = around.Area.Size(), size = widget->Measure(room);
  place.Area.Min = around.Area.Min + position + widget->Anchor * room - widget->Pivot.value_or(widget->Anchor) * size;
  place.Area.Max = place.Area.Min + size;
  place.ToScreen = around.ToScreen * MatrixOf(widget->GetGroup());
  place.IsUsable &= widget->Interactable;
  place.IsTouchable &= widget->Touchable;

  auto& placed = GetState().Placed;
  const auto index = placed.size();
  placed.push_back({widget, 0});
  auto inside = place;
  if (widget->Clip) inside.Clipper = widget;
  const auto rooms = widget->Arrange();
  size_t next = 0;
  for (const auto& child : object.GetChildren()) {
    if (next < rooms.size() && child->IsActive() && child->Get<Widget>()) inside.Area = rooms[next++];
    Place(*child, inside);
  }
  placed[index].End = placed.size();
}

Ptr<Widget> Widgets::Find(glm::vec2 screenPoint) {
  const auto& placed = GetState().Placed;
  for (auto entry = placed.rbegin(); entry != placed.rend(); ++entry)
    if (auto widget = entry->Shown.Lock(); widget && widget->IsActive() && widget->TakesTouches() && widget->Covers(screenPoint))
      return widget;
  return nullptr;
}

// --- Painting

void Widgets::Paint(DrawList& list) {
  for (size_t index = 0; index < GetState().Placed.size();) index = Paint(index, list);
}

size_t Widgets::Paint(size_t index, DrawList& list) {
  const auto [reference, end] = GetState().Placed[index];
  const auto widget = reference.Lock();
  if (!widget || !widget->GetObject().IsActive() || widget->Alpha <= 0) return end;
  const auto group = widget->GetGroup();
  const bool isPlain =
      group.Clip == BeginGroup::Everywhere && group.Opacity == 1 && group.Scale == 1 && group.Angle == 0 && group.Offset == glm::vec2(0);
  if (!isPlain) list.Add(group);
  if (widget->IsEnabled()) widget->Paint(list);
  for (++index; index < end;) index = Paint(index, list);
  if (widget->IsEnabled()) widget->PaintOver(list);
  if (!isPlain) list.Add(EndGroup());
  return end;
}

}  // namespace vantor::engine
