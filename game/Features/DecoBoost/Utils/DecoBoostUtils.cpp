#include "game/Features/DecoBoost/Utils/DecoBoostUtils.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::decoboost {

using constructions::PositionComponent;
using constructions::TypeComponent;
using scalings::ScalingFactors;

std::set<int> DecoBoostUtils::GetDecoBoostAffectedConstructions(int entityId, const positioning::GridTileUsage& tileUsage,
                                                                const core::EntityManager& entityManager) {
  const auto boost = entityManager.GetComponent<DecoBoostComponent>(entityId);
  const auto position = entityManager.GetComponent<PositionComponent>(entityId);
  const auto type = entityManager.GetComponent<TypeComponent>(entityId);
  if (!boost || !position || !type || !TypeIdComparator::IsAntenna(type->TypeId)) return {};

  std::set<int> affected;
  if (boost->EntireMap) {
    affected = tileUsage.GetAllTileUsages();
  } else {
    positioning::GridRotationUtils::RotateDecoBoostEffectShape(entityId, entityManager);
    for (const auto& tile : boost->Tiles) affected.insert(tileUsage.GetTileUsage(position->Position + tile));
  }
  std::erase_if(affected, [&](int id) { return !IsValidAffectedConstruction(id, entityManager); });
  return affected;
}

bool DecoBoostUtils::IsValidAffectedConstruction(int entityId, const core::EntityManager& entityManager) {
  const auto type = entityId > 0 ? entityManager.GetComponent<TypeComponent>(entityId) : nullptr;
  return type && TypeIdComparator::IsBuilding(type->TypeId) && !TypeIdComparator::IsHQ(type->TypeId) &&
         !TypeIdComparator::IsDevCenter(type->TypeId);
}

float DecoBoostUtils::GetDecoBoostScalingFactor(const std::string& typeId, int level) {
  static constexpr struct {
    bool (*Matches)(TypeIdComparator::Id);
    ScalingFactorDatas::List Factors;
  } kinds[]{{&TypeIdComparator::IsRadioMast, &ScalingFactors::RadioMastScalingFactor},
            {&TypeIdComparator::IsLargeRadioMast, &ScalingFactors::LargeRadioMastScalingFactor},
            {&TypeIdComparator::IsRadioTower, &ScalingFactors::RadioTowerScalingFactor},
            {&TypeIdComparator::IsSatelliteDish, &ScalingFactors::SatelliteDishScalingFactor},
            {&TypeIdComparator::IsFirefighterStatue, &ScalingFactors::FirefighterStatueScalingFactor},
            {&TypeIdComparator::IsPoliceStatue, &ScalingFactors::PoliceStatueScalingFactor},
            {&TypeIdComparator::IsMedicStatue, &ScalingFactors::MedicStatueScalingFactor},
            {&TypeIdComparator::IsTechStatue, &ScalingFactors::TechStatueScalingFactor},
            {&TypeIdComparator::IsBeerTent, &ScalingFactors::BeerTentScalingFactor},
            {&TypeIdComparator::IsIceTrack, &ScalingFactors::IceTrackScalingFactor}};
  for (const auto& kind : kinds)
    if (kind.Matches(typeId)) return ScalingFactorDatas::Get(kind.Factors, level);
  return 1;
}

float DecoBoostUtils::GetDecoBoostScalingFactor(int entityId, const core::EntityManager& entityManager) {
  return GetDecoBoostScalingFactor(constructions::GetTypeId(entityManager, entityId), constructions::GetLevel(entityManager, entityId));
}

}  // namespace vantor::decoboost
