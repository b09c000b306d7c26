#pragma once

namespace vantor::building {

void Register();

}  // namespace vantor::building
