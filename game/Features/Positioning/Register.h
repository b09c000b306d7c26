#pragma once

namespace vantor::positioning {

void Register();

}  // namespace vantor::positioning
