#pragma once

namespace vantor::accounts {

void Register();

}  // namespace vantor::accounts
