#pragma once

namespace vantor::visiting {

void Register();

}  // namespace vantor::visiting
