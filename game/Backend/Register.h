#pragma once

namespace vantor::backend {

void Register();

}  // namespace vantor::backend
