#pragma once

namespace vantor::shell {

void Register();
void ResetStatics();

}  // namespace vantor::shell
