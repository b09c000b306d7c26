#pragma once

namespace vantor::dressing {

void Register();

}  // namespace vantor::dressing
