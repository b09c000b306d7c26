#pragma once

namespace vantor::core {

void Register();

}  // namespace vantor::core
