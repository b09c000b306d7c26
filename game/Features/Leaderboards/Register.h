#pragma once

namespace vantor::leaderboards {

void Register();

}  // namespace vantor::leaderboards
