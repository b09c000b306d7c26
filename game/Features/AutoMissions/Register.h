#pragma once

namespace vantor::automissions {

void Register();

}  // namespace vantor::automissions
