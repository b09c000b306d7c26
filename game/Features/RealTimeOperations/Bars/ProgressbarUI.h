#pragma once
#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// A bar over an object of the scene, with arrows that show where its value is going. It places itself and follows its owner.
class ProgressbarUI : public Context {
 public:
  Property<ProgressType> Type{ProgressType::PB_Shield};
  Property<float> Amount;  // from 0 to 1
  Property<ProgressbarDirection> Direction{ProgressbarDirection::NONE};
  Property<std::string> FillStyle;
  bool NoArrowWithNoChange = false;  // otherwise the arrows of the last change keep moving

  void Init(const Ptr<SceneObject>& parent);
  Ptr<VantorGameObject> GetOwner() const;
  void SetOwner(const Ptr<VantorGameObject>& newOwner, int row);  // an owner's second bar stands in the row above its first
  int GetRow() const { return row; }
  void SetType(ProgressType type);
  void SetVisible(bool visible);
  bool IsVisible() const;
  void SetAmount(float amount);
  FIELDS(ProgressbarUI, BASE(Context), Type, Amount, Direction, FillStyle)

 private:
  Ref<VantorGameObject> owner;
  Ref<SceneObject> display;
  int row = 0;
  bool hasAmount = false;  // since the last change of owner or type
};

}  // namespace vantor::realtimeoperations
