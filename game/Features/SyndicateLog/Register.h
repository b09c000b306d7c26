#pragma once

namespace vantor::syndicatelog {

void Register();

}  // namespace vantor::syndicatelog
