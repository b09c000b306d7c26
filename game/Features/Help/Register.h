#pragma once

namespace vantor::help {

void Register();

}  // namespace vantor::help
