#pragma once

namespace vantor::advertising {

void Register();

}  // namespace vantor::advertising
