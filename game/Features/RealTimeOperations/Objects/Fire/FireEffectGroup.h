#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// The flames of one burn stage: an object with particle effects below it, or with placeholders for them.
class FireEffectGroup {
 public:
  Ref<SceneObject> Root;

  // Lets the flames burn, or die down. Dying flames are switched off by a later call, once their last particle is gone.
  void Show(bool burning);
  // Shows the flames as if they had been burning for this long.
  void Prewarm(float seconds);
  // Scales each flame where it stands; 1 is the size at which it was placed. Call it once the flames are shown.
  void SetSize(float newSize);

 private:
  enum class State { Off, On, Fading };

  void Activate();
  void Start();
  void Stop();

  State state = State::Off;
  float size = 1;
};

}  // namespace vantor::realtimeoperations
