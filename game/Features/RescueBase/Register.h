#pragma once

namespace vantor::rescuebase {

void Register();

}  // namespace vantor::rescuebase
