#include "engine/Presentation/Window.h"

#include <SDL.h>
#include <SDL_syswm.h>

#include "engine/Core/Errors.h"
#include "engine/Core/Owned.h"
#include "engine/Net/Browser.h"

namespace vantor::engine {

Window::Window(const std::string& title, glm::ivec2 size, bool fullscreen, bool hidden) {
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a touch must not also produce mouse events
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw Error(std::string("No display: ") + SDL_GetError());
  Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
  if (fullscreen) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
  if (hidden) flags |= SDL_WINDOW_HIDDEN;
  // On a small desktop, the edges of the window would be out of reach.
  constexpr int titleBar = 50;
  SDL_Rect desktop;
  if (!hidden && SDL_GetDisplayUsableBounds(0, &desktop) == 0 && (size.x > desktop.w || size.y + titleBar > desktop.h)) {
    flags |= SDL_WINDOW_MAXIMIZED;
    size = glm::min(size, {desktop.w, desktop.h});
  }
  window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y, flags);
  if (!window) throw Error(std::string("No window: ") + SDL_GetError());
  Browser::Opener = [](const std::string& address) { SDL_OpenURL(address.c_str()); };
}

Window::~Window() {
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Window::IsMinimised() const { return SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED; }

glm::ivec2 Window::SizeInPixels() const {
  glm::ivec2 size;
  SDL_GL_GetDrawableSize(window, &size.x, &size.y);
  return glm::max(size, 1);
}

void Window::Resize(glm::ivec2 size) { SDL_SetWindowSize(window, size.x, size.y); }

void Window::SetFullscreen(bool fullscreen) { SDL_SetWindowFullscreen(window, fullscreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0); }

std::string Window::Handle() const {
  SDL_SysWMinfo info;
  SDL_VERSION(&info.version);
  if (!SDL_GetWindowWMInfo(window, &info) || info.subsystem != SDL_SYSWM_X11) throw Error("The window needs an X display");
  return std::to_string(info.info.x11.window);
}

RawInput Window::Poll() {
  RawInput input;
  input.ScreenSize = VirtualSize(SizeInPixels());
  SDL_Event event;
  while (SDL_PollEvent(&event)) Read(event, input);
  int x, y;
  SDL_GetMouseState(&x, &y);
  input.MousePosition = FromWindow(x, y);
  return input;
}

void Window::OfferKeyboard(const std::optional<Rect>& field) {
  if (field.has_value() != bool(SDL_IsTextInputActive())) field ? SDL_StartTextInput() : SDL_StopTextInput();
  if (!field) return;
  glm::ivec2 size;
  SDL_GetWindowSize(window, &size.x, &size.y);
  const glm::vec2 scale = glm::vec2(size) / VirtualSize(SizeInPixels());
  const glm::ivec2 corner = field->Min * scale, end = field->Max * scale;
  const SDL_Rect area{corner.x, corner.y, end.x - corner.x, end.y - corner.y};
  SDL_SetTextInputRect(&area);
}

glm::vec2 Window::FromWindow(float x, float y) const {
  glm::ivec2 size;
  SDL_GetWindowSize(window, &size.x, &size.y);
  return glm::vec2(x, y) / glm::vec2(glm::max(size, 1)) * VirtualSize(SizeInPixels());
}

static std::optional<WindowNotice> ToNotice(const SDL_Event& event) {
  if (event.type == SDL_QUIT) return WindowNotice::Quit;  // also sent for termination signals
  if (event.type == SDL_APP_WILLENTERBACKGROUND) return WindowNotice::Paused;
  if (event.type == SDL_APP_DIDENTERFOREGROUND) return WindowNotice::Resumed;
  if (event.type != SDL_WINDOWEVENT) return std::nullopt;
  switch (event.window.event) {
    case SDL_WINDOWEVENT_FOCUS_GAINED:
      return WindowNotice::FocusGained;
    case SDL_WINDOWEVENT_FOCUS_LOST:
      return WindowNotice::FocusLost;
    case SDL_WINDOWEVENT_MINIMIZED:
      return WindowNotice::Paused;
    case SDL_WINDOWEVENT_RESTORED:
      return WindowNotice::Resumed;
    case SDL_WINDOWEVENT_SIZE_CHANGED:
      return WindowNotice::Resized;
    default:
      return std::nullopt;
  }
}

// A pasted text arrives as if it had been typed.
static std::string ReadClipboard() {
  const Owned<char, SDL_free> text(SDL_GetClipboardText());
  return text ? text.get() : "";
}

void Window::Read(const SDL_Event& event, RawInput& input) {
  auto touch = [&](int64_t finger, TouchPhase phase, glm::vec2 position) { input.Touches.push_back({finger, phase, position}); };
  auto finger = [&](TouchPhase phase) {
    touch(event.tfinger.fingerId, phase, glm::vec2(event.tfinger.x, event.tfinger.y) * input.ScreenSize);
  };
  switch (event.type) {
    case SDL_FINGERDOWN:
      return finger(TouchPhase::Began);
    case SDL_FINGERMOTION:
      return finger(TouchPhase::Moved);
    case SDL_FINGERUP:
      return finger(TouchPhase::Ended);
    case SDL_MOUSEMOTION:
      if (mouseDown) touch(MouseFinger, TouchPhase::Moved, FromWindow(event.motion.x, event.motion.y));
      return;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (event.button.button != SDL_BUTTON_LEFT) return;
      mouseDown = event.type == SDL_MOUSEBUTTONDOWN;
      return touch(MouseFinger, mouseDown ? TouchPhase::Began : TouchPhase::Ended, FromWindow(event.button.x, event.button.y));
    case SDL_MOUSEWHEEL:
      input.Wheel += event.wheel.preciseY;
      return;
    case SDL_KEYDOWN:
    case SDL_KEYUP: {
      const bool isDown = event.type == SDL_KEYDOWN;
      std::string key = event.key.keysym.sym == SDLK_AC_BACK ? "Escape" : SDL_GetKeyName(event.key.keysym.sym);
      if (event.key.keysym.mod & KMOD_CTRL) key = "Ctrl+" + key;  // "Ctrl+A" is a key of its own
      if (isDown && key == "Ctrl+V") input.Text += ReadClipboard();
      input.Keys.push_back({std::move(key), isDown, event.key.repeat != 0});
      return;
    }
    case SDL_TEXTINPUT:
      input.Text += event.text.text;
      return;
    default:
      break;
  }
  const auto notice = ToNotice(event);
  if (notice == WindowNotice::Resized) input.ScreenSize = VirtualSize(SizeInPixels());
  if (notice) input.Notices.push_back(*notice);
}

}  // namespace vantor::engine
