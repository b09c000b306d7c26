#pragma once

namespace vantor::diagnostics {

void Register();

}  // namespace vantor::diagnostics
