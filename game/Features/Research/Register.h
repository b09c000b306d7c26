#pragma once

namespace vantor::research {

void Register();

}  // namespace vantor::research
