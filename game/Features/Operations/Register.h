#pragma once

namespace vantor::operations {

void Register();

}  // namespace vantor::operations
