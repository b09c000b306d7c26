#include "engine/Widgets/Widgets.h"

#include <ranges>

#include "engine/Binding/ItemsBinding.h"
#include "engine/Graphics/Camera.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/ClickCommand.h"
#include "engine/Widgets/Cover.h"
#include "engine/Widgets/Grid.h"
#include "engine/Widgets/Image.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "engine/Widgets/MessageBox.h"
#include "engine/Widgets/PopupList.h"
#include "engine/Widgets/ProgressBar.h"
#include "engine/Widgets/Ring.h"
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/Slider.h"
#include "engine/Widgets/Stack.h"
#include "engine/Widgets/Styles.h"
#include "engine/Widgets/TextInput.h"
#include "engine/Widgets/Toggle.h"
#include "engine/Widgets/Tween.h"
#include "engine/Widgets/WidgetBindings.h"
#include "engine/Widgets/WorldWidget.h"

namespace vantor::engine {

struct Widgets::State {
  struct Entry {
    Ref<Widget> Shown;
    size_t End;  // the index after its last descendant
  };
  glm::vec2 ScreenSize{1280, 720};
  std::optional<Projection> View;
  bool HasView = false;         // the view is looked up lazily
  std::vector<Widget*> Active;  // in the order of their appearance
  std::vector<Entry> Placed;    // in the order of painting
};

Widgets::State& Widgets::GetState() {
  static State state;
  return state;
}

void Widgets::Register() {
  Types::Register<Widget, Panel, Cover, Label, Image, ProgressBar, Ring, Button, Toggle, Slider, TextInput, PopupList, Stack, Grid,
                  ScrollView, WorldWidget>();
  Types::Register<ContextHolder, ItemsBinding, LazyItemsBinding, ItemPattern, ClickCommand, TextBinding, ActiveBinding, InteractableBinding,
                  ImageBinding, ColourBinding, FillBinding, ValueBinding, ChoicesBinding>();
  Types::Register<MessageBox>();
  Types::Register<MoveTween, ScaleTween, TurnTween, AlphaTween, ColourTween>();
  World::AddSimulation(&Layout);
}

glm::vec2 Widgets::GetScreenSize() { return GetState().ScreenSize; }
void Widgets::SetScreenSize(glm::vec2 size) { GetState().ScreenSize = size; }

const std::optional<Projection>& Widgets::GetView() {
  auto& state = GetState();
  if (!std::exchange(state.HasView, true)) {
    const auto camera = Camera::GetMain();
    state.View = camera ? std::optional(camera->GetProjection()) : std::nullopt;
  }
  return state.View;
}

void Widgets::Show(Widget& widget) {
  static int64_t appearances = 0;
  widget.appearance = ++appearances;
  GetState().Active.push_back(&widget);
}
void Widgets::Hide(Widget& widget) { std::erase(GetState().Active, &widget); }

// --- Layout

void Widgets::Layout() {
  auto& state = GetState();
  state.HasView = false;
  std::vector<Widget*> topmost;
  for (auto* widget : state.Active) {
    const auto above = widget->GetObject().GetParent();
    if (above && above->GetInParents<Widget>()) continue;
    Protect(*widget, [&] {
      if (widget->BeginLayout()) topmost.push_back(widget);
    });
  }
  for (auto* widget : topmost) widget->layer = Styles::Layer(widget->Order);
  std::ranges::stable_sort(topmost, {}, [](const Widget* widget) { return std::pair(widget->layer, -widget->GetDepth()); });
  state.Placed.clear();
  for (auto* widget : topmost) Protect(*widget, [&] { Place(widget->GetObject(), {.Area = {{0, 0}, state.ScreenSize}}); });
}

// Rotates and scales around the centre of an area.
static glm::mat3 MatrixOf(const BeginGroup& group) {
  const float angle = glm::radians(group.Angle), c = group.Scale * std::cos(angle), s = group.Scale * std::sin(angle);
  const glm::vec2 moved = group.Pivot + group.Offset - glm::mat2(c, s, -s, c) * group.Pivot;
  return {c, s, 0, -s, c, 0, moved.x, moved.y, 1};
}

void Widgets::Place(const SceneObject& object, const WidgetPlace& around) {
  if (!object.IsActive()) return;
  const auto widget = object.Get<Widget>();
  if (!widget) {  // a plain container object
    auto moved = around;
    moved.Area = around.Area.Moved(object.GetLocalPosition());
    for (const auto& child : object.GetChildren()) Place(*child, moved);
    return;
  }

  auto& place = widget->place;
  place = around;
  const auto room = around.Area.Size(), size = widget->Measure(room);
  place.Area.Min = around.Area.Min + widget->GetPosition() + widget->Anchor * room - widget->Pivot.value_or(widget->Anchor) * size;
  place.Area.Max = place.Area.Min + size;
  place.ToScreen = around.ToScreen * MatrixOf(widget->GetGroup());
  place.IsUsable &= widget->Interactable;
  place.IsTouchable &= widget->Touchable;

  auto& placed = GetState().Placed;
  const auto index = placed.size();
  placed.push_back({widget, index + 1});
  auto inside = place;
  if (widget->Clip) inside.Clipper = widget;
  const auto rooms = widget->Arrange();
  size_t next = 0;
  for (const auto& child : object.GetChildren()) {
    inside.Area = next < rooms.size() && child->IsActive() && child->Get<Widget>() ? rooms[next++] : place.Area;
    Place(*child, inside);
  }
  placed[index].End = placed.size();
}

// What still slides in is not where the player would touch it yet.
static bool IsArriving(const Widget& widget) {
  const auto way = widget.GetObject().GetInParents<MoveTween>();
  return way && way->IsPlaying() && way->Loop == TweenLoop::Once;
}

static bool CanBeTouched(const Widget& widget) { return widget.IsActive() && widget.TakesTouches() && !IsArriving(widget); }

Ptr<Widget> Widgets::Find(glm::vec2 screenPoint, const SceneObject* lookThrough) {
  for (const auto& entry : GetState().Placed | std::views::reverse)
    if (auto widget = entry.Shown.Lock(); widget && widget->Covers(screenPoint) && CanBeTouched(*widget))
      if (!lookThrough || !widget->GetObject().IsBelow(*lookThrough)) return widget;
  return nullptr;
}

int64_t Widgets::GetReceiver(const Ptr<Widget>& touched) {
  if (!touched) return 0;
  const auto button = touched->GetObject().GetInParents<Button>();
  return button ? button->appearance : touched->appearance;
}

std::vector<Widgets::Spot> Widgets::GetSpots() {
  std::vector<Spot> spots;
  for (const auto& entry : GetState().Placed | std::views::reverse)
    if (const auto widget = entry.Shown.Lock(); widget && CanBeTouched(*widget))
      spots.push_back({widget->GetScreenArea(), GetReceiver(widget)});
  return spots;
}

// --- Painting

void Widgets::Paint(DrawList& list) {
  const auto& placed = GetState().Placed;
  size_t index = 0;
  for (const auto& cover : Cover::AllShown) {
    const auto found = std::ranges::find_if(placed, [&](const auto& entry) { return cover && entry.Shown == cover; });
    if (found != placed.end()) index = std::max(index, size_t(found - placed.begin()));
  }
  while (index < placed.size()) index = Paint(index, list);
}

size_t Widgets::Paint(size_t index, DrawList& list) {
  const auto [reference, end] = GetState().Placed[index];
  const auto widget = reference.Lock();
  if (!widget || !widget->GetObject().IsActive() || widget->Alpha <= 0) return end;
  auto group = widget->GetGroup();
  group.Scale *= widget->GetBounce();
  const bool isPlain =
      group.Clip == BeginGroup::Everywhere && group.Opacity == 1 && group.Scale == 1 && group.Angle == 0 && group.Offset == glm::vec2(0);
  if (!isPlain) list.Add(group);
  if (widget->IsEnabled()) Protect(*widget, [&] { widget->Paint(list); });
  for (++index; index < end;) index = Paint(index, list);
  if (widget->IsEnabled()) Protect(*widget, [&] { widget->PaintOver(list); });
  if (!isPlain) list.Add(EndGroup());
  return end;
}

}  // namespace vantor::engine
