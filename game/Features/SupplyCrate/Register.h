#pragma once

namespace vantor::supplycrate {

void Register();

}  // namespace vantor::supplycrate
