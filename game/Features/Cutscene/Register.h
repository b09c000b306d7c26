#pragma once

namespace vantor::cutscene {

// The steps of the cutscenes that open operations.
void Register();

}  // namespace vantor::cutscene
