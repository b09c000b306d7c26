#pragma once

namespace vantor::hints {

void Register();

}  // namespace vantor::hints
