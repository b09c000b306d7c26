#pragma once
#include "engine/Graphics/Projection.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// All widgets on the screen: where they are, which one a finger finds, how they look. None of it needs a window.
class Widgets {
 public:
  static void Register();

  static glm::vec2 GetScreenSize();  // in virtual pixels; 1280 × 720 without a window
  static void SetScreenSize(glm::vec2 size);

  // Every frame does this by itself; who needs areas right after a change may ask for it.
  static void Layout();
  static void Paint(DrawList& list);
  // How the main camera shows the scene in this layout; none without a camera.
  static const std::optional<Projection>& GetView();

  // The topmost widget that takes touches there.
  static Ptr<Widget> Find(glm::vec2 screenPoint);
  static bool IsPointerOverUI(glm::vec2 screenPoint) { return bool(Find(screenPoint)); }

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
