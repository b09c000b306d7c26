#pragma once

namespace vantor::harbor {

void Register();

}  // namespace vantor::harbor
