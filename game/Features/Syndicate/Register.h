#pragma once

namespace vantor::syndicate {

void Register();

}  // namespace vantor::syndicate
