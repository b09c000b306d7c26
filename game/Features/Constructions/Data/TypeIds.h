#pragma once

namespace vantor::constructions {

// The blueprint that all constructions share, and that of street pieces.
inline constexpr const char* ConstructionBlueprintId = "Construction";
inline constexpr const char* StreetTypeId = "D_STREET_01";

}  // namespace vantor::constructions
