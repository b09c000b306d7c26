#include "game/Shell/WindowManager.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/ScrollView.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/WindowContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::shell {

// These are never kept: their scenes are large and must show the latest state.
static bool IsAlwaysDiscarded(std::string_view windowId) { return windowId == "Leaderboards" || windowId == "OperationMap"; }

void WindowManager::OnWake() {
  if (Instance) return Logger(this).LogWarning("Multiple window manager found, please use only one.");
  Instance = this;
  for (const auto& root : World::FindAll<WindowRoot>()) keptRoots.push_back(root);  // the loading screen covers a restart
}

Ptr<Window> WindowManager::GetWindow(std::string_view windowId) const {
  auto found = std::ranges::find(windows, windowId, &Window::WindowId);
  return found == windows.end() ? nullptr : *found;
}

// --- Opening

Ptr<Window> WindowManager::OpenWindow(const std::string& windowId, const Ptr<Context>& context, const Ptr<Window>& parentWindow,
                                      CloseCallback onClose) {
  std::function<void()> onOpen;
  if (auto model = As<ui::GameWindowContext>(context)) onOpen = [model] { model->OnOpenCallback(); };
  return Open(windowId, context, parentWindow, std::move(onClose), std::move(onOpen));
}

Ptr<Window> WindowManager::OpenWindow(const std::string& windowId, const Ptr<Context>& context, std::function<void()> onOpen) {
  return Open(windowId, context, nullptr, nullptr, std::move(onOpen));
}

Ptr<Window> WindowManager::Open(const std::string& windowId, const Ptr<Context>& context, const Ptr<Window>& parentWindow,
                                CloseCallback onClose, std::function<void()> onOpen) {
  if (auto open = GetWindow(windowId)) {
    Logger(this).LogDebug("This window already exists {0}", windowId);
    return open;
  }
  auto window = New<Window>();
  window->WindowId = windowId;
  window->Context = context;
  window->ParentWindow = parentWindow;
  window->OnClose = std::move(onClose);
  if (auto model = As<WindowContext>(context)) model->Window = window;
  if (const auto model = As<ui::GameWindowContext>(context); model && model->PausesPlay()) window->PausePlay();
  StartRoutine(DoOpen(window, std::move(onOpen)));
  return window;
}

Routine WindowManager::DoOpen(Ptr<Window> window, std::function<void()> onOpen) {
  SetupWindow(window);
  windows.push_back(window);
  window->Root = TakeKeptRoot(window->WindowId);
  if (!window->Root) {
    co_await World::Load(window->WindowId, LoadMode::Additive);
    window->Root = FindNewRoot(window->WindowId);
  }
  if (!window->Root) {
    Logger(this).LogError(
        "No window found for loaded window root {0}. Make sure that scene name and window id in WindowRoot behaviour match.",
        window->WindowId);
    window->pause.reset();
    std::erase(windows, window);  // so that it can be retried and nothing keeps waiting for it
    co_return;
  }
  if (window->ParentWindow) window->ParentWindow->Hide();
  Attach(window);
  if (window->IsClosing) co_return void(CloseWindow(window, window->returnValue));
  WindowOpened(window);
  if (onOpen) onOpen();
}

// Searches everywhere, because a window may have left its scene in order to outlive the main scene.
Ptr<WindowRoot> WindowManager::FindNewRoot(std::string_view windowId) const {
  for (const auto& root : World::FindAll<WindowRoot>())
    if (root->WindowId == windowId) return root;
  return nullptr;
}

Ptr<WindowRoot> WindowManager::TakeKeptRoot(std::string_view windowId) {
  std::erase_if(keptRoots, [](const auto& root) { return !root; });
  auto found = std::ranges::find_if(keptRoots, [&](const auto& root) { return root->WindowId == windowId; });
  if (found == keptRoots.end()) return nullptr;
  const auto root = found->Lock();
  keptRoots.erase(found);
  return root;
}

// A kept window gets its context before it is shown again, and tells everything from the beginning.
void WindowManager::Attach(const Ptr<Window>& window) {
  auto& object = window->Root->GetObject();
  const auto& context = window->Context ? window->Context : RootContext;
  if (!context) Logger(this).LogWarning("No root context set to init root");
  object.GetOrAdd<ContextHolder>()->SetContext(context);
  for (const auto& list : object.GetAllBelow<ScrollView>(true)) list->SetOffset({0, 0});
  object.SetActive(true);
  window->Root->WindowDestroyed.Add(this, &WindowManager::OnWindowDestroyed);
  window->Loaded = true;
  Logger(this).LogDebug("Loaded window '{0}'.", window->WindowId);
}

// --- Closing

bool WindowManager::CloseWindow(const Ptr<Window>& window, const Value& returnValue) {
  if (!window || std::ranges::find(windows, window) == windows.end()) return false;
  if (!window->Loaded) {
    window->IsClosing = true;
    window->returnValue = returnValue;
    return true;
  }
  ErrorCollector errors;
  errors.Run([&] { DestroyWindow(window, returnValue); });
  for (auto parent = window->ParentWindow; parent; parent = parent->ParentWindow) errors.Run([&] { DestroyWindow(parent, {}); });
  errors.Finish();
  return true;
}

void WindowManager::GoBack(const Ptr<Window>& window, const Value& returnValue) {
  if (!window || !IsWindowAlreadyOpen(window->WindowId))
    return Logger(this).LogWarning("No window found with id {0}", window ? window->WindowId : "");
  const auto parent = window->ParentWindow;
  if (!parent) return Logger(this).LogWarning("No parent window for window {0}, can't go back.", window->WindowId);
  DestroyWindow(window, returnValue);
  parent->Show();
}

void WindowManager::DestroyWindow(const Ptr<Window>& window, const Value& returnValue) {
  if (!window->Root) return Logger(this).LogError("window.Root == null for {0}", window->WindowId);
  window->IsClosing = true;
  window->pause.reset();
  if (const auto model = As<ui::GameWindowContext>(window->Context)) model->OnCloseCallback();
  if (IsAlwaysDiscarded(window->WindowId)) return Discard(window);
  auto handler = window->Root->GetObject().Get<WindowCloseHandler>();
  if (!handler) return Keep(window, returnValue);
  handler->WindowCloseFinished = Guarded(this, [this, window, returnValue] { Keep(window, returnValue); });
  handler->OnClose();
}

void WindowManager::Discard(const Ptr<Window>& window) {
  if (auto model = As<WindowContext>(window->Context)) model->Window = nullptr;
  window->Context = nullptr;
  const auto scene = window->Root->GetObject().GetScene();
  window->Root->GetObject().DestroyNow();
  if (scene && scene->Name == window->WindowId) World::Unload(scene);
}

void WindowManager::Keep(const Ptr<Window>& window, const Value& returnValue) {
  if (window->Root) window->Root->OnWindowDestroy(false);
  if (auto onClose = std::exchange(window->OnClose, nullptr)) onClose(returnValue);
}

void WindowManager::OnWindowDestroyed(const Ptr<WindowRoot>& root, bool isDestroyed) {
  root->WindowDestroyed.Remove(this, &WindowManager::OnWindowDestroyed);
  auto found = std::ranges::find_if(windows, [&](const auto& window) { return window->Root == root.Get(); });
  if (found == windows.end()) return Logger(this).LogError("No window found for destroyed window root {0}", root->WindowId);
  const auto window = *found;
  Logger(this).LogDebug("Window root {0} is being destroyed, closing window.", window->WindowId);
  windows.erase(found);
  window->Root = nullptr;
  window->pause.reset();  // others may still hold the window
  if (isDestroyed) return;
  keptRoots.push_back(root);
  root->GetObject().SetActive(false);
}

void WindowManager::RemoveDisableUIScene(std::string_view windowId) {
  while (auto root = TakeKeptRoot(windowId)) root->GetObject().Destroy();
}

void WindowManager::OnUpdate() {
  for (size_t i = 0; i < windows.size(); ++i) {
    const auto model = As<ui::GameWindowContext>(windows[i]->Context);
    if (model && model->HasUpdate) Protect(*model, [&] { model->Update(Time::FrameTime()); });
  }
}

}  // namespace vantor::shell
