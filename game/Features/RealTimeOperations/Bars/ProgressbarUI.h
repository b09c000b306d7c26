#pragma once
#include <glm/vec3.hpp>

#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"

namespace vantor::realtimeoperations {

class ProgressBarBehaviour;
class VantorGameObject;

// A bar over an object of the scene, with arrows that show where its value is going. It places itself and follows its owner.
class ProgressbarUI : public Object {
 public:
  bool NoArrowWithNoChange = false;  // otherwise the arrows of the last change keep moving

  void Init(const Ptr<SceneObject>& parent);
  Ptr<VantorGameObject> GetOwner() const;
  void SetOwner(const Ptr<VantorGameObject>& newOwner, int newRow);  // an owner's second bar goes in the row below its first
  int GetRow() const { return row; }
  ProgressType GetProgressType() const { return type; }
  void SetProgressType(ProgressType newType);
  bool IsVisible() const;
  void SetVisible(bool visible);
  float GetAmount() const { return amount; }
  void SetAmount(float newAmount);  // from 0 to 1
  ProgressbarDirection GetDirection() const { return direction; }

 private:
  const char* GetFillStyle() const;

  Ref<VantorGameObject> owner;
  Ref<ProgressBarBehaviour> display;
  ProgressType type = ProgressType::PB_Shield;
  ProgressbarDirection direction = ProgressbarDirection::NONE;
  glm::vec3 placeOverOwner{0};
  float amount = 0;
  bool hasAmount = false;  // since the last change of owner or type
  int row = 0;
};

}  // namespace vantor::realtimeoperations
