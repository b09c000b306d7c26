#pragma once

namespace vantor::options {

void Register();

}  // namespace vantor::options
