#pragma once
#include "game/Features/Tutorial/Lessons/DepotLesson.h"

namespace vantor::tutorial {

// The first HQ lesson: three depots, the street that connects them, and the operation map.
class TutorialStep02 : public DepotLesson {
 public:
  using DepotLesson::DepotLesson;
  void Update() override;

 protected:
  void CreateSubSteps() override;
  TutorialStepEvent GetResumePoint(TutorialStepEvent stored) const override;
  std::span<const Purchase> GetPurchases() const override;
  void SetEventListeners() override;
  void OnFallBackToStep() override;
  void OnEnded() override;

 private:
  static constexpr glm::vec3 StreetView{5, 60, 28};  // the camera position

  void Welcome();
  void BuyFireDepot();
  void BuyDoctorDepot();
  void BuyAmbulanceDepot();
  void OnConstructionAdded();

  // The street: see TutorialStep02Street.cpp.
  void AddStreetSubSteps();
  void SetStreetListeners();
  void SetStreetBuildingMode(bool isActive);
  void AskForStreetMode();
  void AskForHandle();
  void AskForDrag();
  void CompleteStreet();
  void CheckStreet();
  void OnHQConnectedToStreet();
  void OnMoveSelectedHandel(const Ptr<positioning::MovePositionData>& data);
  void OnStreetHandleDeselected();
  void OnBuildStreetsAbort();
  void DiscardDrawing();

  Vector2I StreetbuildingMotion;  // how far the handle was dragged, in tiles
  bool wasTouchTooShort = false;  // to pick up the flag, or to draw the whole street
};

}  // namespace vantor::tutorial
