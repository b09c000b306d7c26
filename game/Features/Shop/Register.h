#pragma once

namespace vantor::shop {

void Register();

}  // namespace vantor::shop
