#pragma once

namespace vantor::educationcenter {

void Register();

}  // namespace vantor::educationcenter
