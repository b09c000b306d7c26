#pragma once

namespace vantor::player {

void Register();

}  // namespace vantor::player
