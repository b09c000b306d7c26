#pragma once

namespace vantor::streetbuilder {

// Drawing and removing streets on the HQ map, and hedges that join.
void Register();

}  // namespace vantor::streetbuilder
