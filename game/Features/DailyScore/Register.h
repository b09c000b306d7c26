#pragma once

namespace vantor::dailyscore {

void Register();

}  // namespace vantor::dailyscore
