#pragma once

namespace vantor::hourglass {

void Register();

}  // namespace vantor::hourglass
