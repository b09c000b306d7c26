#pragma once

namespace vantor::compensation {

void Register();

}  // namespace vantor::compensation
