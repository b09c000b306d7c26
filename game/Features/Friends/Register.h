#pragma once

namespace vantor::friends {

void Register();

}  // namespace vantor::friends
