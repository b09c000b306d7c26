#pragma once
#include "engine/Binding/Context.h"
#include "game/Core/Vectors.h"

namespace vantor::upgrading {

// One thing that an upgrade unlocks, as the upgrade window shows it.
struct UnlockedFeatureContext : Context {
  Property<std::string> FeatureIcon;
  Property<std::string> FeatureName;        // a text key
  Property<std::string> FeatureNameHeader;  // the same, with a place for the number
  Property<int> HeaderNumber;
  Property<int> FeatureLevel;
  Property<bool> ShowLevel;
  Property<bool> FullScaleIcon;

  // What a depot gives before the upgrade, and what it gains. The percentages are shares of the last level's buffer.
  Property<int> UnitCount, FeatureUnitCount;
  Property<int> CurrentCreditsBuffer, AdditionalCredits;
  Property<int> CurrentCreditsPerHour, AdditionalCreditsPerHour;
  Property<float> CreditsBufferPercent, AdditionalCreditsBufferPercent;
  FIELDS(UnlockedFeatureContext, BASE(Context), FeatureIcon, FeatureName, FeatureNameHeader, HeaderNumber, FeatureLevel, ShowLevel,
         FullScaleIcon, UnitCount, FeatureUnitCount, CurrentCreditsBuffer, AdditionalCredits, CurrentCreditsPerHour,
         AdditionalCreditsPerHour, CreditsBufferPercent, AdditionalCreditsBufferPercent)
};

}  // namespace vantor::upgrading
