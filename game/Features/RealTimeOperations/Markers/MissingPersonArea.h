#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"

namespace vantor::realtimeoperations {

class MissingPersonComponent;
class VantorGameObject;

// Hides a missing person at one of several spots, each of which the rescue dog can search.
class MissingPersonArea : public VantorBaseObject {
 public:
  MissingPersonArea();
  ~MissingPersonArea() override;

  Ref<VantorGameObject> MissingPerson;
  std::vector<Ref<MissingPersonComponent>> missingPersonSpots;

  std::vector<Ptr<MissingPersonComponent>> GetMissingPersonComponents() const;  // those that still exist
  bool CalculateTargetsAndEnable();                                             // false if there is no person or no free spot
  void InitObjective();

  FIELDS_IN_SOURCE(MissingPersonArea)

 private:
  void HideAt(MissingPersonComponent& spot);
};

}  // namespace vantor::realtimeoperations
