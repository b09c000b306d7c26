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

  // How the scene lies on the screen, if there is a camera. Widgets over the scene follow it, and touches reach through it.
  static const std::optional<Projection>& GetView();
  static void SetViewSource(std::optional<Projection> (*find)());

  // Every frame does this by itself; who needs areas right after a change may ask for it.
  static void Layout();
  static void Paint(DrawList& list);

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
