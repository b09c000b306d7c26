#pragma once

namespace vantor::flags {

void Register();

}  // namespace vantor::flags
