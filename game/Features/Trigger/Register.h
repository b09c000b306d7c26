#pragma once

namespace vantor::trigger {

// The trigger scripts of operations, as the server gives them.
void Register();

}  // namespace vantor::trigger
