#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Layout, hit testing and painting for all widgets on the screen. None of it needs a window.
class Widgets {
 public:
  static void Register();

  static glm::vec2 GetScreenSize();  // in virtual pixels; 1280 × 720 without a window
  static void SetScreenSize(glm::vec2 size);

  // Runs every frame; call it directly if you need up-to-date areas right after a change.
  static void Layout();
  static void Paint(DrawList& list);
  // The main camera's projection for this layout; nullopt without a camera.
  static const std::optional<Projection>& GetView();

  // The topmost widget that takes touches at this point, looking through one object if it is given.
  static Ptr<Widget> Find(glm::vec2 screenPoint, const SceneObject* lookThrough = nullptr);

  // What takes the touches of a widget: the button around it, or itself. Whatever is shown again gets a new number; 0 is the scene.
  static int64_t GetReceiver(const Ptr<Widget>& touched);
  struct Spot {
    Rect Area;
    int64_t Receiver;
  };
  static std::vector<Spot> GetSpots();  // all that takes touches now, the topmost first

 private:
  friend class Widget;
  struct State;
  static State& GetState();
  static void Show(Widget& widget);
  static void Hide(Widget& widget);
  static void Place(const SceneObject& object, const WidgetPlace& around);
  static size_t Paint(size_t index, DrawList& list);
};

}  // namespace vantor::engine
