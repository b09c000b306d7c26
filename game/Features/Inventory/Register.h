#pragma once

namespace vantor::inventory {

void Register();

}  // namespace vantor::inventory
