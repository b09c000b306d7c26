#pragma once

namespace vantor::constructionareas {

void Register();

}  // namespace vantor::constructionareas
