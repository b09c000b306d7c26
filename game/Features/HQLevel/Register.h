#pragma once

namespace vantor::hqlevel {

void Register();

}  // namespace vantor::hqlevel
