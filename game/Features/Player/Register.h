#pragma once

namespace vantor::player {

// The player with all that belongs to them: balance, HQ level, conditions, news.
void Register();

}  // namespace vantor::player
