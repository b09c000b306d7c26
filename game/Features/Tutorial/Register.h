#pragma once

namespace vantor::tutorial {

void Register();

}  // namespace vantor::tutorial
