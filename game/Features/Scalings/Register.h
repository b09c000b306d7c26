#pragma once

namespace vantor::scalings {

void Register();

}  // namespace vantor::scalings
