#pragma once

namespace vantor::streetbuilder {

void Register();

}  // namespace vantor::streetbuilder
