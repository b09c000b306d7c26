#pragma once

namespace vantor::hintarrow {

void Register();

}  // namespace vantor::hintarrow
