#pragma once
#include "engine/Input/GestureRecognizer.h"

namespace vantor::engine {

// Passes the fingers over the scene to all recognisers, in the order in which they were enabled.
class Gestures {
 public:
  static void Register();
  static void Follow(const std::vector<Finger>& fingers);
  static void Cancel();
  static void TurnWheel(glm::vec2 position, float notches);

  // What the main camera shows there, if it has a collider.
  static Ptr<SceneObject> FindObject(glm::vec2 screenPoint);

 private:
  friend class GestureRecognizer;
  static void Add(GestureRecognizer* recognizer);
  static void Remove(const GestureRecognizer* recognizer);
};

}  // namespace vantor::engine
