#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// An operation admits a number of units of each category.
ENUM(UnitCategory, NONE, VEHICLE, SHIP, HELICOPTER, SPECIAL, AIRPLANE)

// The lists of the alerting panel, by department.
ENUM(OrderListCategories, Closed, FW, AMB, POL, THW)

}  // namespace vantor::realtimeoperations
