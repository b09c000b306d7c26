#pragma once

namespace vantor::locking {

// What is locked, and how constructions are upgraded and torn down.
void Register();

}  // namespace vantor::locking
