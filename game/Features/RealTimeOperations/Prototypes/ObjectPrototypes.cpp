/*
 * Scales an int prototype value by the main scaling factor and drops the fraction: 1 at 1.5 stays
 * 1.
 */
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

int BurnableType::Scale(int value) { return static_cast<int>(static_cast<float>(value) * ScalingFactorDatas::GetMain()); }

}  // namespace vantor::realtimeoperations
