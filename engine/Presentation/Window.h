#pragma once
#include <optional>
#include <string>

#include "engine/Graphics/Rect.h"
#include "engine/Input/RawInput.h"

struct SDL_Window;
union SDL_Event;

namespace vantor::engine {

// The window on the desktop or the phone's screen, and the input that comes from it.
class Window {
 public:
  Window(const std::string& title, glm::ivec2 size, bool fullscreen, bool hidden);
  ~Window();
  Window(const Window&) = delete;

  RawInput Poll();
  // On a phone, shows the on-screen keyboard and keeps the field in view.
  void OfferKeyboard(const std::optional<Rect>& field);

  bool IsMinimised() const;
  glm::ivec2 SizeInPixels() const;
  void Resize(glm::ivec2 size);
  void SetFullscreen(bool fullscreen);

  // The native handle for the graphics library.
  std::string Handle() const;

 private:
  void Read(const SDL_Event& event, RawInput& input);
  // Mouse positions come in the window's own units.
  glm::vec2 FromWindow(float x, float y) const;

  SDL_Window* window = nullptr;
  bool mouseDown = false;
};

}  // namespace vantor::engine
