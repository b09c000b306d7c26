#pragma once

namespace vantor::selection {

void Register();

}  // namespace vantor::selection
