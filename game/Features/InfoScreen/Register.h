#pragma once

namespace vantor::infoscreen {

void Register();

}  // namespace vantor::infoscreen
