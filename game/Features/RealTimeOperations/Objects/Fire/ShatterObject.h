#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"

namespace vantor::realtimeoperations {

struct ShatterType;

// Debris or a wrecked wagon that a crane lifts off the persons buried under it.
class ShatterObject : public BurnableObject {
 public:
  std::vector<Ref<SceneObject>> BurriedPersons;
  bool IsWagon = false;
  bool HideBurriedPersons = true;
  bool NewLiftable = false;  // the dog has just found its persons

  using VantorBaseObject::GetPrototype;
  Ptr<ShatterType> GetPrototype() const;
  void RevealBurriedPersons();
  void EnableBurriedPersons();  // they no longer count as buried
  void completeObjective();

  void OnStart() override;

 protected:
  void UpdateBars() override;

  FIELDS(ShatterObject, BASE(BurnableObject), BurriedPersons, IsWagon, HideBurriedPersons)
};

}  // namespace vantor::realtimeoperations
