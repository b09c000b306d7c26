#pragma once
#include "game/Features/RealTimeOperations/Objects/Police/GangsterBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"

namespace vantor::realtimeoperations {

struct TerroristType;

// Makes a gangster fire volleys: at the nearest unit in his cover spots, and at everyone else who stands within his range.
class TerroristBehaviour : public GangsterBehaviour {
 public:
  bool ShootingCovered(const Ptr<Human>& person) const;
  bool ShootingUncovered(const Ptr<Human>& person) const;

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(TerroristBehaviour, BASE(GangsterBehaviour))

 private:
  Ptr<TerroristType> GetTerroristType() const;
  void TakeWeapon();
  void FireVolley();
  Ptr<Human> FindCoveredTarget() const;
  bool IsExposed(const Human& person) const;
  bool Hit(const Ptr<Human>& person, float share) const;

  double lastShotTime = 0;
};

}  // namespace vantor::realtimeoperations
