#pragma once

namespace vantor::shell {

void Register();

}  // namespace vantor::shell
