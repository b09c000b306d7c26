#pragma once

namespace vantor::constructions {

void Register();

}  // namespace vantor::constructions
