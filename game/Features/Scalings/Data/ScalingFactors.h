#pragma once
#include "engine/Core/Core.h"

namespace vantor::scalings {

// Balancing factors: the first four by difficulty, the others by the level of a decoration. Each is read by its key.
struct ScalingFactors : Object {
  std::vector<float> MainScalingFactor;
  std::vector<float> EconomyScalingFactor;
  std::vector<float> ParamedicsScalingFactor;
  std::vector<float> PoliceScalingFactor;
  std::vector<float> RadioMastScalingFactor;
  std::vector<float> LargeRadioMastScalingFactor;
  std::vector<float> RadioTowerScalingFactor;
  std::vector<float> SatelliteDishScalingFactor;
  std::vector<float> BeerTentScalingFactor;
  std::vector<float> IceTrackScalingFactor;
  std::vector<float> FirefighterStatueScalingFactor;
  std::vector<float> PoliceStatueScalingFactor;
  std::vector<float> MedicStatueScalingFactor;
  std::vector<float> TechStatueScalingFactor;
  FIELDS(ScalingFactors, KEY(MainScalingFactor, "scaling_factor_RTE"), KEY(EconomyScalingFactor, "scaling_factor"),
         KEY(ParamedicsScalingFactor, "paramedic_factor"), KEY(PoliceScalingFactor, "policeOfficer_factor"),
         KEY(RadioMastScalingFactor, "D_ANTENNA_01"), KEY(LargeRadioMastScalingFactor, "D_ANTENNA_02"),
         KEY(RadioTowerScalingFactor, "D_ANTENNA_03"), KEY(SatelliteDishScalingFactor, "D_SAT_ANTENNA_01"),
         KEY(BeerTentScalingFactor, "D_BEER_TENT"), KEY(IceTrackScalingFactor, "D_XMAS_MARKET_ICETRACK"),
         KEY(FirefighterStatueScalingFactor, "D_STATUE_FIREFIGHTER_01"), KEY(PoliceStatueScalingFactor, "D_STATUE_POLICE_01"),
         KEY(MedicStatueScalingFactor, "D_STATUE_MEDIC_01"), KEY(TechStatueScalingFactor, "D_STATUE_TECH_01"))
};

}  // namespace vantor::scalings
