#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

ENUM(LadderAnimationState, L_AM_NONE, L_AM_MOVE_LADDER_OUT, L_AM_MOVE_LADDER_UP, L_AM_ROTATE_LADDER_TO_TARGET, L_AM_CAGE_DOWN, L_AM_CAGE_UP,
     L_AM_MOVE_LADDER_1_IN, L_AM_MOVE_LADDER_2_IN, L_AM_ROTATE_LADDER_BACK, L_AM_ROTATE_LADDER_DOWN, L_AM_MOVE_LAST_PICE_IN)

// Moves a turntable ladder, one movement at a time; a new one replaces the running one. Times are in seconds.
class LadderAnimationBehaviour : public Behaviour {
 public:
  static constexpr float ElementTravel = 3.35f;
  static constexpr float FirstPiece = 0.75f;  // comes out before the ladder rises, and goes in last

  Ref<SceneObject> ladderBase, wholeladderElements;
  Ref<SceneObject> ladderElement1, ladderElement2;  // slide along z; the second sits in the first and comes out before it
  Ref<SceneObject> cageObject;                      // stays level
  Ref<SceneObject> cage, personHolder;
  LadderAnimationState State = LadderAnimationState::L_AM_NONE;

  void Init(const Ptr<SceneObject>& target);
  void MoveLadderOut(float distance, float time);
  void MoveLadderOutToTarget(float time);
  void MoveLadderUp(float time);
  void RotateLadder(float time);
  void MoveCageDown(float time);
  void MoveCageUp(float time);
  void CleanUpAnimation(float time);  // retracts, turns back and lowers, each in a third of the time
  bool IsNoAnimationRunning() const { return State == LadderAnimationState::L_AM_NONE; }
  void UpdateAnimation(float deltaTime);

  FIELDS(LadderAnimationBehaviour, BASE(Behaviour), ladderBase, wholeladderElements, ladderElement1, ladderElement2, cageObject, cage,
         personHolder)

 private:
  // One way in which the ladder can move.
  struct Axis {
    float Value = 0, Aim = 0, Speed = 0;

    void Start(float aim, float time);
    bool MoveTo(float aim, float deltaTime);  // true once it has arrived
  };

  float CalculateCageTargetDistance() const;
  bool Retract(float& element, float rest, float deltaTime);
  void Pose() const;

  Ref<SceneObject> target;
  Axis extension, elevation, turn, cageDrop;  // the angles are in degrees
  float element1 = 0, element2 = 0;           // their shares of the extension
};

}  // namespace vantor::realtimeoperations
