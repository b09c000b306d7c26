#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"

namespace vantor::realtimeoperations {

class CountdownTimer;

// Counts down and sets off the `ExplosionComponent` on its object, unless an engineer defuses it first.
class Bomb : public SimpleObject {
 public:
  Bomb();
  ~Bomb() override;

  float ExplosionTime = 60;  // seconds
  float DefuseValue = 200;   // the work that defusing needs
  bool IsInvisibleBomb = false;
  Ref<SceneObject> NormalState, DefusedState;  // the models

  bool IsDefused() const { return isDefused; }
  void SetDefused(bool defused);
  bool IsExploded() const;
  bool IsArmed() const { return !isDefused && !IsExploded(); }
  bool CanBeDefused() const { return IsArmed() && !IsInvisibleBomb; }
  float GetSecondsLeft() const { return ExplosionTime - timeSinceStart; }

  void InitObjective();
  void Defuse();
  void Explode();
  void UpdateState();

  void OnStart() override;
  void EntityUpdate() override;
  FIELDS(Bomb, BASE(SimpleObject), ExplosionTime, DefuseValue, IsInvisibleBomb, NormalState, DefusedState)

 protected:
  bool showSatusIcons() const override { return !IsInvisibleBomb; }

 private:
  float timeSinceStart = 0;
  bool isDefused = false;
  Ptr<CountdownTimer> countdownTimer;
};

}  // namespace vantor::realtimeoperations
