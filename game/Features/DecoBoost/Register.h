#pragma once

namespace vantor::decoboost {

void Register();

}  // namespace vantor::decoboost
