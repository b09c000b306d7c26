#pragma once

namespace vantor::units {

void Register();

}  // namespace vantor::units
