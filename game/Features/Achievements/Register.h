#pragma once

namespace vantor::achievements {

void Register();

}  // namespace vantor::achievements
