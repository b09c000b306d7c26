#pragma once
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/BuiltDepots.h"
#include "game/Features/Tutorial/Steps/TutorialStep.h"

namespace vantor::tutorial {

// A tutorial step that plays in the HQ: it locks the screen, points at one control at a time, and leads to the next operation.
class HqLesson : public TutorialStep {
 public:
  void Update() override;

 protected:
  using Hud = operations::RealTimeOperationEvent;
  static constexpr const char* Hq = "B_HQ";
  static constexpr const char* TutorialErrand = "TITLE_AE_001";
  static constexpr const char* Buildings[] = {Hq, BuiltDepots::FireRescue, BuiltDepots::Doctor, BuiltDepots::Ambulance,
                                              BuiltDepots::TowCar};

  // The two sub-steps that end a lesson.
  struct MapVisit {
    TutorialStepEvent Open, Choose;
    HintId OpenHint = HintId::TutorialStep04_TUT_026, ChooseHint = HintId::TutorialStep02_TUT_016;
    bool IsFree = false;  // the shop stays usable, the map can be closed, and an empty map ends the tutorial
  };

  void SetEventListeners() override;
  void OnEnded() override { PointAt({}); }

  void AddMapVisit(const MapVisit& visit);
  void ReplaceEvent(const std::string& eventId);  // puts it on the operation map again
  void RemoveEvents(std::initializer_list<const char*> eventIds);

  // Locks the buildings and all buttons, except for those that the given events switch.
  void LockHq(std::initializer_list<EventWith<bool>> usableButtons = {});
  void LockHqExceptShop();
  void MakeDepotsNotSelectable();
  void PointAt(EventWith<bool> arrow);  // replaces the previous arrow
  bool IsInRange(TutorialStepEvent first, TutorialStepEvent last) const;
  virtual void OnShopWindowOpened();
  virtual void OnShopWindowClosed();

 private:
  void PointAtMapButton();
  void PointAtOperations();
  void OnSelectOperation();
  void OnMapIsClosed();

  std::optional<MapVisit> mapVisit;
  EventWith<bool> shownArrow;
};

}  // namespace vantor::tutorial
