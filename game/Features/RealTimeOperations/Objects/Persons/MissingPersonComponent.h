#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

class MissingPersonArea;

// A spot that the rescue dog can search. One spot of an area hides a person, or debris with buried persons; the others are false leads.
class MissingPersonComponent : public VantorGameObject {
 public:
  static constexpr float TrackingValueDefault = 200;

  Ref<MissingPersonArea> CorrespondingArea;                // set only for the real spot
  Ref<VantorGameObject> MissingObject;                     // the hidden person or debris
  std::vector<Ref<VantorGameObject>> OtherMissingObjects;  // that object and all below it
  Ref<SceneObject> SearchingPosition;                      // where the dog sniffs
  float TrackingDuration = TrackingValueDefault;           // the work of the search

  bool IsFakeArea() const { return isFakeArea; }
  void SetFakeArea(bool isFake);
  bool IsMissing() const { return isMissing; }
  void SetMissing(bool missing);
  bool HidesSomebody() const { return isMissing && !isFakeArea; }  // who has yet to be found
  bool IsSearchInProgress() const { return searchInProgress; }
  void SetSearchInProgress(bool inProgress);
  bool GetHideBuriedPersons() const { return hideBuriedPersons; }
  void SetHideBuriedPersons(bool hide);  // the debris stays in view, and only its persons are hidden

  void MissingFound();
  void UpdateState();

  void OnWake() override;
  void OnLateUpdate() override;

 private:
  void ShowMissingObject(bool show);
  void UpdateHiddenPersons();

  bool isFakeArea = true, isMissing = false, searchInProgress = false, hideBuriedPersons = false;

  FIELDS_IN_SOURCE(MissingPersonComponent)
};

}  // namespace vantor::realtimeoperations
