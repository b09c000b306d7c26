#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A flat mark under an object. It follows the outline of the object's box, in bands of colour that blend into each other.
struct GroundMark {
  struct Band {
    float Distance;  // from the outline, outwards
    glm::vec4 Colour;
  };

  float Height = 0;      // above the object's foot
  float Lift = 0;        // towards the camera, to cover the slabs that it runs across
  float Raggedness = 0;  // the share by which the bands' distances vary around the object

  // The first band's colour also fills the inside.
  Surface Make(const SceneObject& object, std::initializer_list<Band> bands) const;
};

}  // namespace vantor::realtimeoperations
