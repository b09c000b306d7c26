#pragma once

namespace vantor::constructions {

// The HQ map: constructions, their grid, what boosts them, and how they are chosen.
void Register();

}  // namespace vantor::constructions
