#pragma once

namespace vantor::currency {

void Register();

}  // namespace vantor::currency
