#pragma once

namespace vantor::input {

void Register();

}  // namespace vantor::input
