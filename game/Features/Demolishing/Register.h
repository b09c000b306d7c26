#pragma once

namespace vantor::demolishing {

void Register();

}  // namespace vantor::demolishing
