#pragma once
#include "engine/Navigation/WalkableMesh.h"

namespace vantor::realtimeoperations {

// The rectangle of ground that something covers. The y of its vectors is the world's z.
struct Footprint {
  glm::vec2 Centre{0};
  glm::vec2 Forward{0, 1};  // normalised
  float HalfWidth = 0, HalfLength = 0;

  static glm::vec2 OnGround(glm::vec3 vector) { return {vector.x, vector.z}; }
  static Footprint OfBox(glm::vec3 centre, glm::vec3 forward, glm::vec3 size);
  static Footprint OfBox(const engine::ObstacleBox& box) {
    return OfBox(box.Place.Position, box.Place.Rotation * glm::vec3(0, 0, 1), box.Size);
  }

  glm::vec2 GetRight() const { return {Forward.y, -Forward.x}; }
  float GetOverlap(const Footprint& other) const;  // the penetration depth; 0 if they do not touch
  float GetReachAlong(glm::vec2 axis) const;       // from the centre
};

}  // namespace vantor::realtimeoperations
