#pragma once

namespace vantor::locking {

void Register();

}  // namespace vantor::locking
