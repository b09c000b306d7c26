#pragma once

namespace vantor::backend {

void Register();
void ResetStatics();

}  // namespace vantor::backend
