#pragma once
#include <optional>

#include "engine/Binding/Context.h"
#include "engine/Scene/Pause.h"
#include "engine/Scene/SceneObject.h"
#include "game/Shell/WindowRoot.h"

namespace vantor::shell {

// An open window: a scene with a context.
class Window : public Object {
 public:
  std::string WindowId;
  Ptr<engine::Context> Context;
  Ptr<Window> ParentWindow;
  Ref<WindowRoot> Root;  // null until its scene is loaded
  bool Loaded = false;
  bool IsClosing = false;  // loading or an animation may come first

  bool IsLoaded() const { return Loaded; }
  // A hidden window stays open.
  void Hide() { SetShown(false); }
  void Show() { SetShown(true); }
  void PausePlay() { pause.emplace(); }  // until it closes; see also GameWindowContext::PausesPlay

 private:
  friend class WindowManager;
  void SetShown(bool isShown) {
    if (Root) Root->GetObject().SetActive(isShown);
  }

  std::function<void(const Value&)> OnClose;
  Value returnValue;  // for OnClose, if it was closed before it was loaded
  std::optional<Pause> pause;
};

// Opens and closes windows by their id, which is also the name of their scene. A closed window's objects are kept
// and shown again at its next opening, which then completes within the call.
class WindowManager : public Behaviour {
 public:
  using CloseCallback = std::function<void(const Value& returnValue)>;
  static inline Ref<WindowManager> Instance;

  Event<const Ptr<Window>&> SetupWindow;   // raised before a window's scene is loaded
  Event<const Ptr<Window>&> WindowOpened;  // raised after it is shown
  Ptr<Context> RootContext;                // the context for windows that have none of their own

  // If the window is already open, it is returned unchanged.
  Ptr<Window> OpenWindow(const std::string& windowId, const Ptr<Context>& context = nullptr, const Ptr<Window>& parentWindow = nullptr,
                         CloseCallback onClose = nullptr);
  // The same, with the caller's own open callback instead of the context's.
  Ptr<Window> OpenWindow(const std::string& windowId, const Ptr<Context>& context, std::function<void()> onOpen);
  // Closes it with all its parents, once it is loaded; its close callback gets the value. False if it is not open.
  bool CloseWindow(const Ptr<Window>& window, const Value& returnValue = {});
  void GoBack(const Ptr<Window>& window, const Value& returnValue);  // closes it and shows its parent
  bool IsWindowAlreadyOpen(std::string_view windowId) const { return bool(GetWindow(windowId)); }
  Ptr<Window> GetWindow(std::string_view windowId) const;
  const std::vector<Ptr<Window>>& GetWindows() const { return windows; }
  void RemoveDisableUIScene(std::string_view windowId);  // discards a closed window's cached objects

  void OnWake() override;
  void OnUpdate() override;
  int GetExecutionOrder() const override { return -70; }
  FIELDS(WindowManager, BASE(Behaviour))

 private:
  Ptr<Window> Open(const std::string& windowId, const Ptr<Context>& context, const Ptr<Window>& parentWindow, CloseCallback onClose,
                   std::function<void()> onOpen);
  Routine DoOpen(Ptr<Window> window, std::function<void()> onOpen);
  Ptr<WindowRoot> FindNewRoot(std::string_view windowId) const;
  Ptr<WindowRoot> TakeKeptRoot(std::string_view windowId);
  void Attach(const Ptr<Window>& window);
  void DestroyWindow(const Ptr<Window>& window, const Value& returnValue);
  void Discard(const Ptr<Window>& window);
  void Keep(const Ptr<Window>& window, const Value& returnValue);
  void OnWindowDestroyed(const Ptr<WindowRoot>& root, bool isDestroyed);

  std::vector<Ptr<Window>> windows;
  std::vector<Ref<WindowRoot>> keptRoots;
};

}  // namespace vantor::shell
