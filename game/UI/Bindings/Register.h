#pragma once

namespace vantor::ui {

void RegisterBindings();

}  // namespace vantor::ui
