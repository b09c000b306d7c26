#pragma once

namespace vantor::conditions {

void Register();

}  // namespace vantor::conditions
