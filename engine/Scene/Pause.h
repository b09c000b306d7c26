#pragma once

namespace vantor::engine {

// Play rests while one of these exists. Whoever stops it holds one, and cannot resume it for anybody else.
class Pause {
 public:
  Pause();
  ~Pause();
  Pause(const Pause&) = delete;
  Pause& operator=(const Pause&) = delete;

  static void EndAll();  // when the world is cleared
};

}  // namespace vantor::engine

namespace vantor {
using engine::Pause;
}
