#pragma once

namespace vantor::upgrading {

void Register();

}  // namespace vantor::upgrading
