#include "game/Features/RealTimeOperations/Objects/Fire/FireParticleActivation.h"

#include "game/Shell/Quality/QualityManager.h"

namespace vantor::realtimeoperations {

bool FireParticleActivation::NeedsActivation(const SceneObject& placeholder) {
  using enum shell::QualityLevel;
  static constexpr std::pair<std::string_view, shell::QualityLevel> LowestLevels[] = {
      {"Vantor_512", Low}, {"Vantor_1024", Medium}, {"Vantor_2048", High}};
  for (const auto& [tag, lowestLevel] : LowestLevels)
    if (placeholder.Tag == tag) return shell::QualityManager::GetLevel() >= lowestLevel;
  return true;
}

}  // namespace vantor::realtimeoperations
