#pragma once

namespace vantor::analytics {

void Register();

}  // namespace vantor::analytics
